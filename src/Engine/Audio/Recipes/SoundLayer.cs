namespace Zarvel.Engine;

/// <summary>What a sound layer starts from, before its filters.</summary>
public enum Waveform { Sine, Triangle, Saw, Square, Noise, Dust, Modes }

/// <summary>A source through filters and an envelope, played once or as a row of grains. Times are seconds, levels decibels.</summary>
public sealed record SoundLayer
{
    public required Waveform Source { get; init; }

    public float At { get; init; }

    public float Attack { get; init; }

    /// <summary>-1 is as long as the note.</summary>
    public float Hold { get; init; }

    /// <summary>Down to -60 dB. A layer of a loop without one sounds throughout.</summary>
    public float Fall { get; init; }

    public float Level { get; init; }

    /// <summary>For dust, clicks a second.</summary>
    public Glide Pitch { get; init; } = 1;

    public Glide High { get; init; }

    public Glide Band { get; init; }

    public Glide Low { get; init; }

    /// <summary>Of the band filter, or without one of the low one.</summary>
    public float Q { get; init; } = StateFilter.FlatQ;

    public Modulator Fm { get; init; }

    /// <summary>Its depth is semitones.</summary>
    public Wobble Vibrato { get; init; }

    public Wobble Tremolo { get; init; }

    public float Drive { get; init; }

    /// <summary>The partials of a struck body.</summary>
    public Overtone[] Modes { get; init; } = [];

    /// <summary>Formants in hertz.</summary>
    public float[] Vowel { get; init; } = [];

    public int Count { get; init; } = 1;

    /// <summary>Between grains; 0 plays them in unison, evenly detuned and spread.</summary>
    public float Gap { get; init; }

    public float Jitter { get; init; }

    public float Detune { get; init; }

    /// <summary>Decibels from one grain to the next.</summary>
    public float Step { get; init; }

    public float Spread { get; init; }

    public float Pan { get; init; }

    /// <summary>A frequency that stays, or that nears another within so many seconds.</summary>
    public readonly record struct Glide(float From, float To, float Seconds)
    {
        public static implicit operator Glide(float fixedValue) => new(fixedValue, fixedValue, 0);

        public float At(float time) => Seconds == 0 ? To : To * MathF.Pow(From / To, MathF.Exp(-3 * time / Seconds));
    }

    public readonly record struct Modulator(float Ratio, float Index, float Fall = 0);

    public readonly record struct Wobble(float Hertz, float Depth);

    public readonly record struct Overtone(float Ratio, float Level, float Fall);
}

/// <summary>A layer as it is played once: its frequencies times a factor, perhaps as a note of some length.</summary>
readonly record struct Stroke(SoundLayer Layer, float Factor, float At = 0, float NoteSeconds = 0, float Level = 0, float Span = 1)
{
    public float Hold => Layer.Hold < 0 ? NoteSeconds : Layer.Hold;

    public float GrainSeconds => Layer.Attack + Hold + Layer.Fall;

    public float End => StartOf(Layer.Count - 1) + Layer.Jitter + GrainSeconds;

    public float StartOf(int grain) => At + (Layer.At + grain * Layer.Gap) * Span;
}
