/*
 * Turns started voices and songs into sound in chunks of 256 frames, which Fill hands out in
 * whatever pieces it is asked for. For each chunk the songs first start their notes, then busy
 * voices add themselves to a dry and a hall buffer, and the hall and the limiter finish it. Voices
 * are a fixed pool split between music and the rest, so neither can crowd out the other. One lock
 * guards the pool and the song list. Callers hold a VoiceHandle, which goes dead when its place is
 * reused.
 */
namespace Zarvel.Engine;

/// <summary>
/// Mixes voices and songs into one stereo stream. The game's thread starts and steers; the sound device's thread calls <see cref="Fill"/>.
/// </summary>
public sealed class Mixer(ClipBank bank)
{
    public const int Rate = 48000;
    internal const int Chunk = 256;

    const int EffectVoices = 64;
    const int MusicVoices = 48;
    const float DuckedGain = 0.5f;
    const float DuckingAChunk = 0.1f;
    const float RecoveryAChunk = (1 - DuckedGain) * Chunk / Rate;

    readonly Lock _lock = new();
    readonly Voice[] _voices = [.. Enumerable.Range(0, EffectVoices + MusicVoices).Select(_ => new Voice())];
    readonly List<SongPlayer> _songs = [];
    readonly Vector2[] _chunk = new Vector2[Chunk];
    readonly float[] _sent = new float[Chunk];
    readonly Hall _hall = new();
    readonly Limiter _limiter = new();
    float _backgroundGain = 1;
    /// <summary>
    /// Begins as used up, so that the first Fill mixes a chunk before it copies.
    /// </summary>
    int _given = Chunk;
    long _serial;

    public bool MusicMuted { get; set; }

    public ClipBank Bank => bank;

    /// <summary>Writes the next frames, left and right.</summary>
    public void Fill(Span<Vector2> frames)
    {
        lock (_lock)
        {
            while (!frames.IsEmpty)
            {
                if (_given == Chunk)
                    MixChunk();
                var count = Math.Min(frames.Length, Chunk - _given);
                _chunk.AsSpan(_given, count).CopyTo(frames);
                _given += count;
                frames = frames[count..];
            }
        }
    }

    /// <summary>In a full house the least worthy voice makes room, unless the newcomer is worth less.</summary>
    internal VoiceHandle Start(Playing playing)
    {
        lock (_lock)
        {
            var house = playing.Class.Bus == SoundBus.Music ? _voices.AsSpan(EffectVoices) : _voices.AsSpan(0, EffectVoices);
            KeepLimit(house, playing);

            var place = house[0];
            foreach (var voice in house)
            {
                if (place.Busy && (!voice.Busy || voice.Worth < place.Worth))
                    place = voice;
            }
            // Worth is priority plus the louder side's gain, and the newcomer is reckoned at gain
            // 1: with priority 2 it is refused only if the chosen voice is worth more than 3.
            if (place.Busy && place.Worth > playing.Class.Priority + 1)
                return default;

            place.Start(playing, ++_serial, IsMuted(playing.Class.Bus));
            return new(place, _serial);
        }
    }

    internal void Steer(VoiceHandle handle, Vector2 gains, float clarity)
    {
        lock (_lock)
        {
            if (handle.Sounding is { } voice)
                voice.Playing = voice.Playing with { Gains = gains, Clarity = clarity };
        }
    }

    internal void Stop(VoiceHandle handle)
    {
        lock (_lock)
            handle.Sounding?.Release();
    }

    internal void Start(SongPlayer song)
    {
        lock (_lock)
            _songs.Add(song);
    }

    internal void Stop(SongPlayer song)
    {
        lock (_lock)
        {
            _songs.Remove(song);
            foreach (var voice in _voices)
            {
                if (voice.Playing.Source == song)
                    voice.Release();
            }
        }
    }

    void MixChunk()
    {
        Array.Clear(_chunk);
        Array.Clear(_sent);
        // Songs come before the voices, so that notes falling into this chunk are mixed in it.
        // They call Start, which takes the lock that Fill already holds; Lock lets the same thread
        // in again.
        foreach (var song in _songs)
            song.Advance(this, Chunk);

        var announcing = false;
        foreach (var voice in _voices)
        {
            if (!voice.Busy)
                continue;
            var bus = voice.Playing.Class.Bus;
            announcing |= bus == SoundBus.Voice;
            var gain = bus is SoundBus.Music or SoundBus.Ambience ? _backgroundGain : 1;
            // Muted voices still run, at gain 0, so music that is unmuted comes back in step.
            voice.AddTo(_chunk, _sent, IsMuted(bus) ? 0 : gain);
        }
        // The new gain counts from the next chunk. Going from 1 to 0.5 takes 5 chunks, about 27
        // ms; the way back takes one second.
        _backgroundGain = announcing
            ? Maths.MoveTowards(_backgroundGain, DuckedGain, DuckingAChunk)
            : Maths.MoveTowards(_backgroundGain, 1, RecoveryAChunk);

        _hall.AddTo(_chunk, _sent);
        _limiter.Pass(_chunk);
        _given = 0;
    }

    static void KeepLimit(Span<Voice> house, Playing playing)
    {
        var copies = 0;
        Voice? oldest = null;
        foreach (var voice in house)
        {
            if (!voice.Busy || voice.Released || voice.Playing.Source != playing.Source)
                continue;
            copies++;
            if (oldest is null || voice.Serial < oldest.Serial)
                oldest = voice;
        }
        // With a limit of 3 and three copies sounding, the oldest fades out as the new one starts.
        // Released copies no longer count.
        if (copies >= playing.Class.Limit)
            oldest?.Release();
    }

    bool IsMuted(SoundBus bus) => bus == SoundBus.Music && MusicMuted;
}
