namespace Zarvel.Engine;

/// <summary>Every sound as a recipe. A sound's name is that of a clip, of an event that chooses among clips, or of a song.</summary>
public sealed record SoundLibrary
{
    public const string ResourcePath = "Sounds";

    public required IReadOnlyDictionary<string, SoundClass> Classes { get; init; }

    public required IReadOnlyDictionary<string, Instrument> Instruments { get; init; }

    public required IReadOnlyDictionary<string, ClipRecipe> Clips { get; init; }

    public required IReadOnlyDictionary<string, SoundEvent> Events { get; init; }

    /// <summary>The sound for each of the game's emitter fields.</summary>
    public required IReadOnlyDictionary<string, string> Emitters { get; init; }

    /// <summary>Sounds for happenings that have no emitter of their own.</summary>
    public required IReadOnlyDictionary<string, Cue> Cues { get; init; }

    public IReadOnlyDictionary<string, Song> Songs { get; init; } = new Dictionary<string, Song>();

    public bool Has(string sound) => Clips.ContainsKey(sound) || Events.ContainsKey(sound) || Songs.ContainsKey(sound);

    /// <summary>How long a sound lasts, reckoned without rendering it: for ever if it loops, 0 if it is unknown.</summary>
    public float SecondsOf(string sound)
    {
        if (Clips.TryGetValue(sound, out var clip))
            return clip.Loop > 0 ? float.PositiveInfinity : RenderedSecondsOf(clip);
        if (Events.TryGetValue(sound, out var chooser))
            return chooser.Play.Concat(chooser.Blend.Keys).Max(SecondsOf);
        return Songs.ContainsKey(sound) ? float.PositiveInfinity : 0;
    }

    /// <summary>Whether a sound goes on, or listens for new numbers, until it is stopped.</summary>
    internal bool GoesOn(string sound) =>
        Clips.GetValueOrDefault(sound) is { Loop: > 0 }
        || Events.GetValueOrDefault(sound) is { Again: true } or { Blend.Count: > 0 }
        || Songs.ContainsKey(sound);

    internal float RenderedSecondsOf(ClipRecipe clip) => clip.Loop > 0 ? clip.Loop : StrokesOf(clip).Max(stroke => stroke.End);

    /// <summary>All that sounds in a clip: the layers of the one it is like, its own, and the notes of its tunes.</summary>
    internal IEnumerable<Stroke> StrokesOf(ClipRecipe clip)
    {
        var shift = Decibels.Semitones(clip.Shift);
        foreach (var layer in LayersOf(clip))
            yield return new Stroke(layer, shift, Span: clip.Span);

        foreach (var tune in clip.Tunes)
        {
            foreach (var (step, semitones, length) in tune.Lines.SelectMany(Notation.NotesOf))
            {
                var hertz = Notation.Hertz(Notation.Key(tune.Root) + semitones) * shift;
                foreach (var layer in Instruments[tune.With].Layers)
                {
                    yield return new Stroke(layer, hertz, tune.At + step * tune.Step, length * tune.Step, tune.Level);
                }
            }
        }
    }

    IEnumerable<SoundLayer> LayersOf(ClipRecipe clip) => clip.Like is null ? clip.Layers : LayersOf(Clips[clip.Like]).Concat(clip.Layers);
}

/// <summary>Chooses clips by a number: one to <see cref="Play"/>, or the decibels of loops that all <see cref="Blend"/>.</summary>
public sealed record SoundEvent
{
    public required string By { get; init; }

    /// <summary>Whether every new number starts its clip.</summary>
    public bool Again { get; init; }

    public string[] Play { get; init; } = [];

    public IReadOnlyDictionary<string, float[]> Blend { get; init; } = new Dictionary<string, float[]>();
}

/// <summary>What is heard when something goes well for the listener or is switched on, and what otherwise.</summary>
public sealed record Cue(string Good, string Otherwise)
{
    public static implicit operator Cue(string sound) => new(sound, sound);
}
