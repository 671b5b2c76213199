namespace Zarvel.Engine;

/// <summary>What the running app has to be heard. Without a <see cref="Mixer"/> all is silent and costs nothing.</summary>
public sealed class Sounds
{
    const string HypeParameter = "CrowdHype";
    const float NearClipUpTo = 12;
    const float DistantClipFrom = 40;

    /// <summary>An ear farther from the camera is not whom the player watches.</summary>
    const float FarthestEar = 7;

    readonly Dictionary<string, float> _globals = [];
    readonly Dictionary<(string Name, string Label), string> _labelCues = [];
    readonly List<Performance> _performances = [];
    readonly Stack<Performance> _spare = new();
    readonly HashSet<string> _missing = [];

    // Not the game's dice: a game must go the same way with sound and without.
    readonly Dice _dice = new(1);

    public Sounds() => App.Current.On(Stage.NetworkOut, HandOver);

    public static Sounds Current => App.Current.One<Sounds>();

    /// <summary>Set by whoever has a sound device. Loops and songs that play already are heard from then on.</summary>
    public Mixer? Mixer
    {
        get;
        set
        {
            field = value;
            foreach (var emitter in Scenes.FindAll<Emitter>(inactive: false))
                emitter.Resume();
        }
    }

    public bool MusicMuted { get; set; }

    /// <summary>Raised with the name of each clip that is handed to the mixer.</summary>
    public event Action<string>? ClipStarted;

    /// <summary>Where the player listens, facing as the camera does; without one, at the camera.</summary>
    public SceneObject? Ear { get; set; }

    /// <summary>None in an app that has no sounds.</summary>
    public SoundLibrary? Library => field ??= Resources.Load<SoundLibrary>(SoundLibrary.ResourcePath);

    /// <summary>Plays a clip once: at a place, or else right at the ear.</summary>
    public static void Play(string clip, Vector3? at = null) => Current.Start(clip, at);

    /// <summary>Plays what the library has for a happening.</summary>
    public static void Cue(string happening, Vector3? at = null, bool good = true)
    {
        if (Current.Mixer?.Bank.Library.Cues.GetValueOrDefault(happening) is { } cue)
            Play(good ? cue.Good : cue.Otherwise, at);
    }

    public static void SetGlobal(string name, float number) => Current._globals[name] = number;

    public static float Global(string name) => Current._globals.GetValueOrDefault(name);

    internal float Hype => _globals.GetValueOrDefault(HypeParameter);

    /// <summary>It begins when the frame ends, since callers play first and set their numbers after.</summary>
    internal void Begin(Emitter emitter)
    {
        if (Mixer is null)
            return;

        var performance = _spare.TryPop(out var used) ? used : new(this);
        performance.Prepare(emitter);
        _performances.Add(performance);
    }

    internal void Stop(Emitter emitter)
    {
        foreach (var performance in _performances)
        {
            if (performance.Emitter == emitter)
                performance.Stop();
        }
    }

    internal void CueLabel(string name, string label)
    {
        if (Mixer is null)
            return;
        if (!_labelCues.TryGetValue((name, label), out var cue))
            _labelCues[(name, label)] = cue = $"{name}={label}";
        Cue(cue);
    }

    internal Hearing Hear(SoundClass kind, Vector3? at)
    {
        if (at is not { } place || Camera.Main?.SceneObject.Pose is not { } view)
            return Hearing.Direct;

        var watched = Ear.Exists() && Vector3.Distance(Ear.Position, view.Position) < FarthestEar;
        return Hearing.Of(kind, place, watched ? view with { Position = Ear!.Position + Vector3.Up } : view);
    }

    /// <summary>A name that the library lacks is silent, and told once.</summary>
    internal ClipRecipe? RecipeOf(string clip)
    {
        if (Mixer?.Bank.Library.Clips.GetValueOrDefault(clip) is { } recipe)
            return recipe;

        if (Mixer is not null && clip.Length > 0 && _missing.Add(clip))
            Log.Error($"There is no sound \"{clip}\": correct the name where the data or the code asks for it, or add its recipe.");
        return null;
    }

    /// <summary>From afar a bang is another sound; in between both are heard.</summary>
    internal VoiceHandle Start(string clip, Vector3? at, float gain = 1)
    {
        if (Mixer is null || RecipeOf(clip) is not { } recipe)
            return default;

        var hearing = Hear(Mixer.Bank.Library.Classes[recipe.Class], at);
        if (hearing.Gains == Vector2.Zero && recipe.Loop == 0)
            return default;

        var far = recipe.Distant is null ? 0 : Maths.InverseLerp(NearClipUpTo, DistantClipFrom, hearing.Distance);
        if (far > 0)
            Start(Mixer, recipe.Distant!, hearing, gain * MathF.Sqrt(far));
        return far < 1 ? Start(Mixer, clip, hearing, gain * MathF.Sqrt(1 - far)) : default;
    }

    VoiceHandle Start(Mixer mixer, string clip, Hearing hearing, float gain)
    {
        var library = mixer.Bank.Library;
        var kind = library.Classes[library.Clips[clip].Class];
        var variants = mixer.Bank.VariantsOf(clip);
        var gains = hearing.Gains * gain * Decibels.Gain(_dice.Range(-kind.Decibels, kind.Decibels));
        var speed = Decibels.Semitones(_dice.Range(-kind.Semitones, kind.Semitones));
        ClipStarted?.Invoke(clip);
        return mixer.Start(new Playing(_dice.Pick(variants), variants, kind, gains, speed, hearing.Clarity));
    }

    void HandOver()
    {
        Mixer?.MusicMuted = MusicMuted;
        for (var i = _performances.Count - 1; i >= 0; i--)
        {
            if (Mixer is not null && _performances[i].GoOn(Mixer))
                continue;
            _spare.Push(_performances[i]);
            _performances.RemoveAt(i);
        }
    }
}
