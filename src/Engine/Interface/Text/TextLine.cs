namespace Zarvel.Engine;

/// <summary>The letters of a label that share a baseline; <paramref name="Size"/> is that of the largest.</summary>
readonly record struct TextLine(int First, int End, float Width, float Size)
{
    /// <summary>Layout hands a label back its own width after some arithmetic; that must not break its last word off.</summary>
    public const float Tolerance = 0.05f;

    /// <summary>Breaks at line ends and spaces, and words that are too long by themselves anywhere.</summary>
    public static void Break(ReadOnlySpan<Letter> letters, float room, float emptySize, List<TextLine> lines)
    {
        lines.Clear();
        var first = 0;
        do
        {
            var end = EndOfLine(letters, first, room + Tolerance);
            lines.Add(Measure(letters, first, end, emptySize));
            first = end < letters.Length && letters[end].Code is ' ' or '\n' ? end + 1 : end;
        }
        while (first < letters.Length);
    }

    static int EndOfLine(ReadOnlySpan<Letter> letters, int first, float room)
    {
        float width = 0;
        var lastSpace = -1;
        for (var i = first; i < letters.Length; i++)
        {
            if (letters[i].Code == '\n')
                return i;

            if (letters[i].Code == ' ')
                lastSpace = i;

            width += letters[i].Advance;
            if (width > room && i > first)
                return lastSpace > first ? lastSpace : i;
        }

        return letters.Length;
    }

    static TextLine Measure(ReadOnlySpan<Letter> letters, int first, int end, float emptySize)
    {
        float width = 0, size = 0;
        foreach (ref readonly var letter in letters[first..end])
        {
            width += letter.Advance;
            size = Math.Max(size, letter.Size);
        }

        return new TextLine(first, end, width, size > 0 ? size : emptySize);
    }
}
