namespace Zarvel.Engine;

/// <summary>A chord by its name, such as "Bbmaj9".</summary>
sealed class Chord
{
    public const int Voices = 4;

    readonly int _root;
    readonly int[] _intervals;

    public Chord(string name)
    {
        _root = Notation.Tone(name, out var kind);
        _intervals = kind switch
        {
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "6" => [0, 4, 7, 9],
            "9sus" => [0, 5, 7, 10, 14],
            "m9" => [0, 3, 7, 10, 14],
            "maj9" => [0, 4, 7, 11, 14],
            "69" => [0, 4, 7, 9, 14],
            _ => throw new FormatException($"\"{name}\" is no chord: write a note and m7, maj7, 6, 9sus, m9, maj9 or 69."),
        };
    }

    /// <summary>The same tone in the octave from a key up.</summary>
    public static int Folded(int tone, int low) => low + ((tone - low) % 12 + 12) % 12;

    public int BassKey(int low, int number) => Folded(_root, low) + (number >= Voices ? 12 : _intervals[number]);

    /// <summary>The top four tones close together, rising.</summary>
    public void Voice(int low, Span<int> keys)
    {
        for (var i = 0; i < Voices; i++)
            keys[i] = Folded(_root + _intervals[^(i + 1)], low);
        keys.Sort();

        // Neighbours a semitone apart sound muddy: the lower one goes up an octave.
        for (var i = 0; i < Voices - 1; i++)
        {
            if (keys[i + 1] - keys[i] == 1)
                keys[i] += 12;
        }
        keys.Sort();
    }
}
