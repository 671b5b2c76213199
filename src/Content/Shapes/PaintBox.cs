using System.Globalization;

namespace Zarvel.Content;

/// <summary>The paints of a shape file, each known by one letter.</summary>
public sealed class PaintBox
{
    const float UsualGloss = 0.25f;
    const float DarkerShare = 0.36f;

    readonly Dictionary<char, Coat> _coats;

    public PaintBox(PaintBox? start = null) => _coats = start is not null ? new(start._coats) : new()
    {
        ['T'] = Coat.From(PaintSlot.Accent, gloss: 0.35f),
        ['G'] = Coat.From(PaintSlot.AccentGlow, glow: 1),
        ['V'] = Coat.From(PaintSlot.Value, glow: 1),
    };

    /// <summary>Reads "paint", then any number of: letter, colour, [gloss, [own light]]. A paint given anew keeps its gloss.</summary>
    public void Read(NotationLine line)
    {
        for (var at = 1; at < line.Words.Length;)
        {
            var letter = line.Words[at++];
            var colour = line.Word(at++, "a colour");
            if (letter.Length != 1 || colour.Length != 6 || !int.TryParse(colour, NumberStyles.HexNumber, null, out var rgb))
                throw line.Mistake($"expected a letter and a colour like \"S 2C313D\", found \"{letter} {colour}\"");

            var gloss = NumberOr(_coats.TryGetValue(letter[0], out var before) ? before.Gloss : UsualGloss);
            _coats[letter[0]] = new Coat(new Vector3(rgb >> 16, (rgb >> 8) & 0xFF, rgb & 0xFF) / 255, gloss, Glow: NumberOr(0));

            float NumberOr(float otherwise) =>
                at < line.Words.Length && NotationLine.IsNumber(line.Words[at]) ? line.NumberAt(at++) : otherwise;
        }
    }

    /// <summary>A small letter without a paint of its own is its capital, darker.</summary>
    public Coat Get(char letter, NotationLine usedIn)
    {
        if (_coats.TryGetValue(letter, out var coat))
            return coat;
        return _coats.TryGetValue(char.ToUpperInvariant(letter), out coat)
            ? coat.Darker(DarkerShare)
            : throw usedIn.Mistake($"there is no paint \"{letter}\"; add a \"paint\" line for it");
    }
}
