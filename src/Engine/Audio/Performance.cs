/*
 * Carries one emitter's sound from start to end: Prepare resets it, GoOn is called repeatedly
 * until it returns false, and Stop cuts it short. The first GoOn looks the name up as a song, then
 * as an event, and otherwise takes it for a clip. Clips become strands, each a voice with its
 * class and level. Looping strands are steered anew on each call, so they follow the emitter and
 * the ear, while clips that play once are left alone.
 */
namespace Zarvel.Engine;

/// <summary>One playing of an emitter's sound: it starts the voices, and keeps loops at their place and level.</summary>
sealed class Performance(Sounds sounds)
{
    /// <summary>Within this a blended loop comes to its new level.</summary>
    const float BlendSeconds = 1;

    readonly List<Strand> _strands = [];
    SoundEvent? _event;
    SongPlayer? _song;
    string _sound = "";
    Vector3 _place;
    int _choice;
    bool _begun;
    bool _stopped;

    public Emitter Emitter { get; private set; } = null!;

    /// <summary>
    /// The strands need no reset here, since GoOn returns false only when their list is empty.
    /// </summary>
    public void Prepare(Emitter emitter)
    {
        (Emitter, _sound, _place) = (emitter, emitter.Sound, emitter.SceneObject.Position);
        (_event, _song, _choice, _begun, _stopped) = (null, null, -1, false, false);
    }

    public void Stop()
    {
        _stopped = true;
        if (_song is not null)
            sounds.Mixer?.Stop(_song);
        foreach (var strand in _strands)
            sounds.Mixer?.Stop(strand.Voice);
        _strands.Clear();
    }

    /// <summary>False once there is nothing more to do for it.</summary>
    public bool GoOn(Mixer mixer)
    {
        if (_stopped)
            return false;
        // Once the emitter is gone its last place is kept, so a sound that begins only now still
        // has one, if need be that from Prepare.
        if (Emitter.IsLive)
            _place = Emitter.SceneObject.Position;
        if (!_begun)
            Begin(mixer);

        _song?.Hype = sounds.Hype;
        // The choice is -1 until the first one is made. An event with Again is looked at anew on
        // each call, so its clip changes with the emitter's number.
        if (_event is { Play.Length: > 0 } && (_choice < 0 || _event.Again))
            Choose(mixer, _event);
        for (var i = 0; i < _strands.Count; i++)
            _strands[i] = Follow(mixer, _strands[i]);
        // A strand goes once its handle is dead, whether its clip ended, faded out or lost its
        // place to another voice.
        _strands.RemoveAll(static strand => strand.Voice.Sounding is null);

        // Loops end with their emitter; a sound that plays once is heard to its end.
        var endless = _song is not null || _event is { Again: true } || _strands.Exists(static strand => strand.Loops);
        if (endless && !Emitter.IsLive)
            Stop();
        return !_stopped && (endless || _strands.Count > 0);
    }

    void Begin(Mixer mixer)
    {
        _begun = true;
        var library = mixer.Bank.Library;
        if (library.Songs.TryGetValue(_sound, out var song))
        {
            mixer.Start(_song = new(song, mixer.Bank));
        }
        else if (library.Events.TryGetValue(_sound, out _event))
        {
            if (_event.Blend.Count > 0)
                BeginBlend(library, _event);
        }
        else
        {
            Add(library, _sound, null);
        }
    }

    void BeginBlend(SoundLibrary library, SoundEvent blended)
    {
        foreach (var (clip, levels) in blended.Blend)
            Add(library, clip, levels);
    }

    void Choose(Mixer mixer, SoundEvent chooser)
    {
        // The number is cut to a whole one and clamped: with three clips, 1.9 picks the second and
        // 7 the third.
        var choice = Math.Clamp((int)Emitter.Number(chooser.By), 0, chooser.Play.Length - 1);
        if (choice == _choice)
            return;

        _choice = choice;
        // Only loops are stopped, as they would sound on under the new clip; others come to their
        // own end.
        foreach (var strand in _strands)
        {
            if (strand.Loops)
                mixer.Stop(strand.Voice);
        }
        Add(mixer.Bank.Library, chooser.Play[choice], null);
    }

    void Add(SoundLibrary library, string clip, float[]? levels)
    {
        if (sounds.RecipeOf(clip) is not { } recipe)
            return;

        // A blended clip starts silent and Follow brings it towards its level by at most 1 a
        // second; a clip without levels stays at 1.
        float gain = levels is null ? 1 : 0;
        _strands.Add(new(sounds.Start(clip, _place, gain), library.Classes[recipe.Class], recipe.Loop > 0, levels, gain));
    }

    Strand Follow(Mixer mixer, Strand strand)
    {
        if (!strand.Loops)
            return strand;
        if (strand.Levels is { } levels)
        {
            var wanted = Decibels.Gain(levels[Math.Clamp((int)Emitter.Number(_event!.By), 0, levels.Length - 1)]);
            strand = strand with { Gain = Maths.MoveTowards(strand.Gain, wanted, Time.RealDelta / BlendSeconds) };
        }

        var hearing = sounds.Hear(strand.Class, _place);
        mixer.Steer(strand.Voice, hearing.Gains * strand.Gain, hearing.Clarity);
        return strand;
    }

    readonly record struct Strand(VoiceHandle Voice, SoundClass Class, bool Loops, float[]? Levels, float Gain);
}
