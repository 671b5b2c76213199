namespace Zarvel.Engine;

/// <summary>Notes as text. Keys are numbered as on a keyboard, with 69 the A of 440 Hz.</summary>
static class Notation
{
    const string Letters = "C D EF G A B";

    public static float Hertz(float key) => 440 * Decibels.Semitones(key - 69);

    /// <summary>The key of a name with its octave, such as "F4" or "Bb3".</summary>
    public static int Key(string name) => Tone(name, out var octave) + 12 * (int.Parse(octave) + 1);

    /// <summary>Semitones over C of the note that a text begins with.</summary>
    public static int Tone(string text, out string rest)
    {
        var accidental = text.Length < 2 ? 0 : text[1] switch { 'b' => -1, '#' => 1, _ => 0 };
        rest = text[(accidental == 0 ? 1 : 2)..];
        return Letters.IndexOf(text[0]) + accidental;
    }

    /// <summary>One character a step: 0 to 9 and a to z begin a note, - holds it, . rests.</summary>
    public static IEnumerable<(int Step, int Number, int Length)> NotesOf(string line) =>
        Enumerable.Range(0, line.Length).Where(step => Begins(line[step])).Select(step => (step, Number(line[step]), LengthAt(line, step)));

    public static bool Begins(char mark) => mark is not ('-' or '.');

    public static int Number(char mark) => char.IsDigit(mark) ? mark - '0' : mark - 'a' + 10;

    public static int LengthAt(string line, int step)
    {
        var length = 1;
        while (step + length < line.Length && line[step + length] == '-')
            length++;
        return length;
    }
}
