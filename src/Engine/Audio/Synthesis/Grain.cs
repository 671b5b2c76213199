using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>One playing of a layer: source, filters, drive and envelope, reckoned in small blocks.</summary>
sealed class Grain
{
    const int Block = 32;
    const float VowelQ = 9;

    /// <summary>Of a loop, over which a layer that sounds throughout fades into its own beginning.</summary>
    const float OverlapShare = 0.25f;

    /// <summary>Of a struck body's fall, in which the envelope leaves the partials to die by themselves.</summary>
    const float ModesHoldShare = 0.8f;

    readonly Stroke _stroke;
    readonly SoundLayer _layer;
    readonly Oscillator _oscillator;
    readonly StateFilter[] _vowel;
    readonly int _rate;
    readonly float _pitchFactor;
    readonly float _loop;
    StateFilter _high;
    StateFilter _band;
    StateFilter _low;

    public Grain(Stroke stroke, float detune, int rate, float loop, Hiss hiss)
    {
        (_stroke, _layer, _rate) = (stroke, stroke.Layer, rate);
        _pitchFactor = stroke.Factor * Decibels.Semitones(detune);
        _loop = _layer.Fall == 0 ? loop : 0;
        _oscillator = new(_layer, _layer.Pitch.To * _pitchFactor, rate, hiss);
        _vowel = new StateFilter[_layer.Vowel.Length];
        for (var i = 0; i < _vowel.Length; i++)
            _vowel[i].Tune(_layer.Vowel[i] * stroke.Factor, VowelQ, rate);
    }

    /// <summary>Softly limits a signal so that 1 stays 1.</summary>
    public static float Driven(float value, float drive) => Bend(value * drive) / Bend(drive);

    /// <summary>Adds the grain to one or two channels. What passes their end goes on at their beginning, so loops have no seam.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AddTo(float[][] channels, int start, Vector2 gains)
    {
        Span<float> buffer = stackalloc float[Block];
        var frames = (int)((_loop > 0 ? _loop * (1 + OverlapShare) : _stroke.GrainSeconds) * _rate);
        var length = channels[0].Length;
        var at = start % length;
        var (hertz, level) = (HertzAt(0), LevelAt(0));
        for (var done = 0; done < frames; done += Block)
        {
            var block = buffer[..Math.Min(Block, frames - done)];
            var (time, end) = ((float)done / _rate, (float)(done + block.Length) / _rate);
            _oscillator.Fill(block, time, hertz, hertz = HertzAt(end));
            Shape(block, time);

            var levelChange = (LevelAt(end) - level) / block.Length;
            foreach (var sample in block)
            {
                channels[0][at] += sample * level * gains.X;
                if (channels.Length > 1)
                    channels[1][at] += sample * level * gains.Y;
                level += levelChange;
                if (++at == length)
                    at = 0;
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Shape(Span<float> block, float time)
    {
        var high = _layer.High.At(time) * _stroke.Factor;
        var band = _layer.Band.At(time) * _stroke.Factor;
        var low = _layer.Low.At(time) * _stroke.Factor;
        if (high > 0)
            _high.Tune(high, StateFilter.FlatQ, _rate);
        if (band > 0)
            _band.Tune(band, _layer.Q, _rate);
        if (low > 0)
            _low.Tune(low, band > 0 ? StateFilter.FlatQ : _layer.Q, _rate);

        // A filter takes most of noise's power away; without making up for it, noise would vanish under the tones.
        var width = band > 0 ? band / _layer.Q : low;
        var makeUp = _layer.Source == Waveform.Noise && width > 0 ? MathF.Max(MathF.Sqrt(_rate / MathF.PI / width), 1) : 1;
        foreach (ref var sample in block)
        {
            if (_vowel.Length > 0)
                sample = Spoken(sample);
            if (high > 0)
                sample = _high.Pass(sample).High;
            if (band > 0)
                sample = _band.Pass(sample).Band;
            if (low > 0)
                sample = _low.Pass(sample).Low;
            sample = _layer.Drive > 0 ? Driven(sample * makeUp, _layer.Drive) : sample * makeUp;
        }
    }

    float Spoken(float sample)
    {
        float sum = 0;
        for (var i = 0; i < _vowel.Length; i++)
            sum += _vowel[i].Pass(sample).Band / (i + 1);
        return sum;
    }

    float HertzAt(float time)
    {
        var hertz = InWholeTurns(_layer.Pitch.At(time) * _pitchFactor);
        var vibrato = _layer.Vibrato;
        if (vibrato.Depth == 0)
            return hertz;
        return hertz * Decibels.Semitones(vibrato.Depth * MathF.Sin(MathF.Tau * InWholeTurns(vibrato.Hertz) * time));
    }

    float LevelAt(float time)
    {
        var tremolo = 1 - _layer.Tremolo.Depth * (1 - MathF.Cos(MathF.Tau * InWholeTurns(_layer.Tremolo.Hertz) * time)) / 2;
        return tremolo * (_loop > 0 ? OverlapAt(time) : EnvelopeAt(time));
    }

    float EnvelopeAt(float time)
    {
        if (time < _layer.Attack)
            return time / _layer.Attack;

        var fall = _layer.Source == Waveform.Modes ? _layer.Fall * (1 - ModesHoldShare) : _layer.Fall;
        var fallen = time - (_stroke.GrainSeconds - fall);
        return fallen <= 0 ? 1 : MathF.Max(MathF.Exp(-Decibels.ToSilence * fallen / fall) - 0.001f, 0) / 0.999f;
    }

    /// <summary>Tones meet themselves in phase and add up straight; noise adds up by power.</summary>
    float OverlapAt(float time)
    {
        var overlap = _loop * OverlapShare;
        var share = Maths.Clamp01(MathF.Min(time, _loop + overlap - time) / overlap);
        return _layer.Source is Waveform.Noise or Waveform.Dust ? MathF.Sin(share * MathF.PI / 2) : share;
    }

    float InWholeTurns(float hertz) => _loop > 0 ? MathF.Round(hertz * _loop) / _loop : hertz;

    static float Bend(float value)
    {
        var x = Math.Clamp(value, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }
}
