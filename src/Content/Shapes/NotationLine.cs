using System.Globalization;

namespace Zarvel.Content;

/// <summary>The words of one line of a shape or pose file. It knows where it stands, so that a mistake can be found.</summary>
public sealed record NotationLine(string File, int Number, string[] Words)
{
    /// <summary>The unit of lengths in these files.</summary>
    public const float Centimetre = 0.01f;

    /// <summary>The lines of a file in the data folder.</summary>
    public static IEnumerable<NotationLine> Read(string file) => Split(file, DataFiles.Text(file));

    /// <summary>Leaves out empty lines, lines that begin with #, and what follows //.</summary>
    public static IEnumerable<NotationLine> Split(string file, string text) =>
        text.Split('\n')
            .Select(line => line.Split("//")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            .Select((words, index) => new NotationLine(file, index + 1, words))
            .Where(line => line.Words.Length > 0 && !line.Words[0].StartsWith('#'));

    public static bool IsNumber(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out _) && !word.Contains(',');

    public string Word(int index, string expected) =>
        index < Words.Length ? Words[index] : throw Mistake($"expected {expected} before the line's end");

    public float NumberAt(int index) => NumberIn(Word(index, "a number"));

    public Vector3 VectorAt(int index) => new(NumberAt(index), NumberAt(index + 1), NumberAt(index + 2));

    public float NumberIn(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw Mistake($"expected a number, found \"{word}\"");

    /// <summary>The numbers in a word like "1,2,3".</summary>
    public float[] NumbersIn(string word, int least, int most)
    {
        var numbers = Array.ConvertAll(word.Split(','), NumberIn);
        return numbers.Length >= least && numbers.Length <= most
            ? numbers
            : throw Mistake($"expected {least} to {most} numbers with commas between them, found \"{word}\"");
    }

    /// <summary>Up to three numbers; those left out are 0.</summary>
    public Vector3 VectorIn(string word) => new([.. NumbersIn(word, 1, 3), 0, 0]);

    public DataException Mistake(string what) => new(File, $"line {Number}", what + ".");
}
