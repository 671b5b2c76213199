namespace Zarvel.Content;

/// <summary>Reads a kinds.txt, whose head explains the notation.</summary>
static class KindReader
{
    /// <exception cref="DataException">A line is wrong; the message names it.</exception>
    public static Dictionary<string, Kind> Read(string file, string text, Palette palette)
    {
        var kinds = new Dictionary<string, Kind>();
        var rulesByKind = new Dictionary<string, List<PieceRule>>();
        List<PieceRule>? rules = null;
        foreach (var (index, line) in text.Split('\n').Index())
        {
            try
            {
                ReadLine(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException mistake)
            {
                throw new DataException(file, $"line {index + 1}", $"{mistake.Message}.");
            }
        }

        return kinds;

        void ReadLine(string[] words)
        {
            if (words is [] || words[0].StartsWith(';'))
                return;

            if (words[0].StartsWith('['))
            {
                var kind = ReadHead(words, rules = []);
                if (!kinds.TryAdd(kind.Name, kind))
                    throw new FormatException($"there is a kind {kind.Name} already");
                rulesByKind[kind.Name] = rules;
            }
            else if (rules is null)
                throw new FormatException("expected a [Name] before the first piece");
            else if (words is ["=", var other])
                rules.AddRange(rulesByKind.GetValueOrDefault(other) ?? throw new FormatException($"no kind {other} stands above"));
            else
                rules.Add(ReadRule(new Queue<string>(words), palette));
        }
    }

    static Kind ReadHead(string[] words, List<PieceRule> rules)
    {
        if (words is not ([_, _, _, _, _] or [_, _, _, _, _, "shade"]) || !Enum.TryParse<KindClass>(words[1], out var @class))
            throw new FormatException($"expected [Name], one of {string.Join(", ", Enum.GetNames<KindClass>())}, and a size x y z");

        var size = new Vector3(Measure.Number(words[2]), Measure.Number(words[3]), Measure.Number(words[4]));
        return new Kind(words[0].Trim('[', ']'), @class, size, words.Length == 6, (_, whole) => rules.SelectMany(rule => rule.Lay(whole)));
    }

    static PieceRule ReadRule(Queue<string> words, Palette palette)
    {
        var (shape, role) = ReadColour(words.Dequeue());
        if (!palette.Knows(role))
            throw new FormatException($"expected a colour of colours.json, found \"{role}\"");

        var middle = ReadMeasures(words, "middle");
        var turn = words.TryPeek(out var next) && next.StartsWith('@') ? Numbers(words.Dequeue()[1..], ',') : Vector3.Zero;
        var size = shape == PieceShape.Lathe ? new Measure[3] : ReadMeasures(words, "size");
        return words.Aggregate(new PieceRule(new Piece(shape, role, Piece.Turn(turn), default), middle, size), WithOption);
    }

    static (PieceShape, string Role) ReadColour(string word) => word[^1] switch
    {
        'o' => (PieceShape.Ball, word[..^1]),
        '~' => (PieceShape.Lathe, word[..^1]),
        '#' => (PieceShape.Digits, word[..^1]),
        '&' => (PieceShape.Spectators, word[..^1]),
        _ => (PieceShape.Box, word),
    };

    static Measure[] ReadMeasures(Queue<string> words, string what) => words.Count >= 3
        ? [Measure.Parse(words.Dequeue()), Measure.Parse(words.Dequeue()), Measure.Parse(words.Dequeue())]
        : throw new FormatException($"expected the {what} x y z");

    static PieceRule WithOption(PieceRule rule, string option)
    {
        var piece = rule.Pattern;
        return option switch
        {
            ['!', .. var glow] => rule with { Pattern = piece with { Glow = Measure.Number(glow) } },
            ['r', .. var bevel] => rule with { Pattern = piece with { Bevel = Measure.Number(bevel) } },
            ['^', .. var taper] => rule with { Pattern = piece with { Taper = Numbers(taper, ',').XY } },
            "|x" or "|z" or "|xz" => rule with { MirroredInX = option.Contains('x'), MirroredInZ = option.Contains('z') },
            ['*', 'x', .. var step] => rule with { Step = Vector3.UnitX * Measure.Number(step) },
            ['*', 'y', .. var step] => rule with { Step = Vector3.UnitY * Measure.Number(step) },
            ['*', 'z', .. var step] => rule with { Step = Vector3.UnitZ * Measure.Number(step) },
            _ when piece.Shape == PieceShape.Lathe && option.Contains(':') =>
                rule with { Pattern = piece with { Rings = [.. piece.Rings, Numbers(option, ':').XY] } },
            _ => throw new FormatException($"expected an option (! r ^ | *), found \"{option}\""),
        };
    }

    /// <summary>Up to three numbers; missing ones are 0.</summary>
    static Vector3 Numbers(string text, char separator) => new([.. text.Split(separator).Select(Measure.Number), 0, 0]);
}
