namespace Zarvel.Engine;

/// <summary>One sound as layers in hertz and seconds, and tunes.</summary>
public sealed record ClipRecipe
{
    public required string Class { get; init; }

    /// <summary>Another clip, whose layers come first.</summary>
    public string? Like { get; init; }

    public SoundLayer[] Layers { get; init; } = [];

    public Tune[] Tunes { get; init; } = [];

    /// <summary>The clip that stands in from far away.</summary>
    public string? Distant { get; init; }

    /// <summary>Bends the sum of the layers.</summary>
    public float Drive { get; init; }

    /// <summary>Decibels on top of the class's loudness.</summary>
    public float Trim { get; init; }

    /// <summary>Semitones on all frequencies.</summary>
    public float Shift { get; init; }

    /// <summary>Stretches when the layers begin, not how long they sound.</summary>
    public float Span { get; init; } = 1;

    /// <summary>Its seconds, if it loops.</summary>
    public float Loop { get; init; }

    public bool Wide { get; init; }

    public int Rate { get; init; } = Mixer.Rate;

    public int? Variants { get; init; }
}

/// <summary>Lines of notes that sound together, one character a step, counted in semitones over the root.</summary>
public sealed record Tune(string With, string Root, float Step, string[] Lines, float At = 0, float Level = 0);

/// <summary>Layers whose frequencies are multiples of the note.</summary>
public sealed record Instrument(float Release, SoundLayer[] Layers);
