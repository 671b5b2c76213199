namespace Zarvel.Engine;

/// <summary>Plays a sound of the <see cref="SoundLibrary"/> at its object's place. Without a name it is silent.</summary>
public sealed class Emitter(string sound = "") : Component
{
    Dictionary<string, float>? _numbers;
    double? _startedAt;

    public string Sound { get; set; } = sound;

    public bool PlaysWhenEnabled { get; init; }

    /// <summary>Such a sound outlives its object.</summary>
    public bool PlaysWhenDestroyed { get; init; }

    /// <summary>By the sound's length, also where nothing is heard. Loops and songs play until they are stopped.</summary>
    public bool Playing => _startedAt is { } start && Time.RealNow - start < Seconds;

    float Seconds => Sounds.Current.Library?.SecondsOf(Sound) ?? 0;

    /// <summary>A sound that still rings goes on beside the new one; a loop begins anew.</summary>
    public void Play()
    {
        var sounds = Sounds.Current;
        if (sounds.Mixer?.Bank.Library.GoesOn(Sound) == true)
            sounds.Stop(this);
        _startedAt = Time.RealNow;
        sounds.Begin(this);
    }

    public void Stop()
    {
        _startedAt = null;
        Sounds.Current.Stop(this);
    }

    /// <summary>Hides the global number of that name for this emitter.</summary>
    public void Set(string name, float number) => (_numbers ??= [])[name] = number;

    /// <summary>A label adds the cue "name=label" to the sound, right at the ear.</summary>
    public void Set(string name, string label) => Sounds.Current.CueLabel(name, label);

    protected override void OnEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void OnDisabled() => _startedAt = null;

    protected override void OnDestroyed()
    {
        if (PlaysWhenDestroyed)
            Sounds.Play(Sound, SceneObject.Position);
    }

    internal float Number(string name) => _numbers is not null && _numbers.TryGetValue(name, out var own) ? own : Sounds.Global(name);

    internal void Resume()
    {
        if (_startedAt is not null && float.IsInfinity(Seconds))
            Play();
    }
}
