using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>How a clip is to be played.</summary>
/// <param name="Source">What counts as the same sound for its class's limit.</param>
/// <param name="Clarity">The share by which a low-pass follows the signal in each frame; 1 leaves it as it is.</param>
readonly record struct Playing(Clip Clip, object Source, SoundClass Class, Vector2 Gains, float Speed = 1, float Clarity = 1)
{
    public float Send { get; init; } = Decibels.Gain(Class.Send);

    public int DelayFrames { get; init; }

    /// <summary>When a note is let go.</summary>
    public int HoldFrames { get; init; } = int.MaxValue;

    public float ReleaseSeconds { get; init; } = 0.03f;
}

/// <summary>A voice as long as it plays what it was started with.</summary>
readonly record struct VoiceHandle(Voice? Voice, long Serial)
{
    public Voice? Sounding => Voice is { Busy: true } && Voice.Serial == Serial ? Voice : null;
}

/// <summary>One of the mixer's places for a clip that is being played.</summary>
sealed class Voice
{
    double _position;
    Vector2 _gains;
    Vector2 _filtered;
    float _fade;
    int _delay;
    int _hold;

    public Playing Playing { get; set; }

    public bool Busy { get; private set; }

    public bool Released => _hold <= 0;

    public long Serial { get; private set; }

    /// <summary>The lower, the sooner it makes room.</summary>
    public float Worth => Released ? 0 : Playing.Class.Priority + MathF.Max(Playing.Gains.X, Playing.Gains.Y);

    public void Start(Playing playing, long serial, bool muted)
    {
        (Playing, Serial, Busy) = (playing, serial, true);
        (_position, _filtered, _fade) = (0, Vector2.Zero, 1);
        (_delay, _hold) = (playing.DelayFrames, playing.HoldFrames);
        _gains = playing.Clip.Loops || muted ? Vector2.Zero : playing.Gains;
    }

    public void Release() => _hold = 0;

    /// <summary>Adds a chunk, over which the gains glide to their new values.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AddTo(Span<Vector2> dry, Span<float> hall, float busGain)
    {
        var playing = Playing;
        var (left, right, rate, loops) = playing.Clip;
        var first = Math.Min(_delay, dry.Length);
        _delay -= first;
        if (first == dry.Length)
            return;

        if (Released)
            _fade = MathF.Max(_fade - dry.Length / (playing.ReleaseSeconds * Mixer.Rate), 0);
        else
            _hold -= dry.Length - first;

        var gainChange = (playing.Gains * busGain * _fade * _fade - _gains) / (dry.Length - first);
        var speed = (double)playing.Speed * rate / Mixer.Rate;
        for (var i = first; i < dry.Length && Busy; i++)
        {
            var at = (int)_position;
            var next = at + 1 == left.Length ? 0 : at + 1;
            var sample = Vector2.Lerp(new(left[at], right[at]), new(left[next], right[next]), (float)(_position - at)) / short.MaxValue;
            _filtered += (sample - _filtered) * playing.Clarity;
            _gains += gainChange;
            var heard = _filtered * _gains;
            dry[i] += heard;
            hall[i] += (heard.X + heard.Y) / 2 * playing.Send;

            _position += speed;
            if (loops && _position >= left.Length)
                _position -= left.Length;
            Busy = loops || _position < left.Length - 1;
        }
        Busy &= _fade > 0;
    }
}
