using System.Text.RegularExpressions;

namespace Zarvel.Engine;

/// <summary>One line of a tree's text, cut into words, with the lines that are indented below it.</summary>
sealed partial record TreeLine(int Number, string[] Words, List<TreeLine> Below)
{
    /// <summary>The lines at the left margin. A '#' starts a comment.</summary>
    public static List<TreeLine> Read(string text)
    {
        var top = new List<TreeLine>();
        var open = new Stack<(int Indent, List<TreeLine> Below)>([(-1, top)]);
        foreach (var (index, raw) in text.Split('\n').Index())
        {
            string[] words = [.. Word().Matches(raw).Select(match => match.Value).TakeWhile(word => word[0] != '#')];
            if (words.Length == 0)
                continue;

            var indent = raw.Length - raw.TrimStart().Length;
            while (open.Peek().Indent >= indent)
                open.Pop();

            var line = new TreeLine(index + 1, words, []);
            open.Peek().Below.Add(line);
            open.Push((indent, line.Below));
        }
        return top;
    }

    [GeneratedRegex("""(?:[^\s"]|"[^"]*")+""")]
    private static partial Regex Word();
}
