namespace Zarvel.Engine;

/// <summary>
/// Music that is put together while it plays: sections follow each other for ever, each drawing its tracks' patterns by lot.
/// </summary>
public sealed record Song
{
    public required float Bpm { get; init; }

    /// <summary>By this share even sixteenths are longer and odd ones shorter.</summary>
    public float Swing { get; init; }

    public float Level { get; init; }

    public required string Root { get; init; }

    /// <summary>Semitones over the root.</summary>
    public required int[] Scale { get; init; }

    public required IReadOnlyDictionary<string, SongTrack> Tracks { get; init; }

    public required SongSection[] Sections { get; init; }

    internal float SecondsAStep => 15 / Bpm;

    /// <summary>Every key that a track can come to play, with the longest that it holds a note.</summary>
    internal IEnumerable<(string Instrument, int Key, float Seconds)> NotesNeeded() =>
        from track in Tracks.Values
        where track.Notes != TrackNotes.Hit
        let notes = track.Patterns.Values.SelectMany(pattern => Notation.NotesOf(SongTrack.Steps(pattern))).ToArray()
        let highest = track.Notes == TrackNotes.Scale ? ScaleKey(track, notes.Max(note => note.Number)) : track.Low + 23
        from key in Enumerable.Range(track.Low, highest - track.Low + 1)
        select (track.With, key, notes.Max(note => note.Length) * SecondsAStep);

    internal int ScaleKey(SongTrack track, int degree) =>
        Chord.Folded(Notation.Key(Root), track.Low) + Scale[degree % Scale.Length] + 12 * (degree / Scale.Length);
}

/// <summary>What the characters of a track's patterns stand for.</summary>
public enum TrackNotes
{
    /// <summary>A drum: x, X for loud, o for soft.</summary>
    Hit,

    /// <summary>One of the chord's four tones, or x for all.</summary>
    Chord,

    /// <summary>0 the chord's root, 2 its fifth, 4 its octave.</summary>
    Bass,
    Scale,
}

/// <summary>An instrument or drum clip with its patterns, one character a sixteenth. Levels are decibels.</summary>
public sealed record SongTrack
{
    public required string With { get; init; }

    public TrackNotes Notes { get; init; }

    /// <summary>The lowest key that it plays.</summary>
    public int Low { get; init; }

    public float Level { get; init; }

    public float Pan { get; init; }

    /// <summary>To the hall.</summary>
    public float Room { get; init; }

    /// <summary>Spreads the notes from left to right by their pitch.</summary>
    public float Wide { get; init; }

    /// <summary>It rests while the crowd is less excited than this.</summary>
    public float Hype { get; init; }

    public required IReadOnlyDictionary<string, string> Patterns { get; init; }

    /// <summary>Spaces and bars are only for the eye.</summary>
    internal static string Steps(string pattern) => pattern.Replace(" ", "").Replace("|", "");
}

/// <param name="Chords">One a bar.</param>
/// <param name="Play">For each track that plays, the patterns to draw from; "" rests.</param>
public sealed record SongSection(string Chords, IReadOnlyDictionary<string, string[]> Play);
