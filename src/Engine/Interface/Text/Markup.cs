using System.Globalization;

namespace Zarvel.Engine;

/// <summary>Reads text with the tags color, size, b, i and sprite. A stray closing tag is swallowed; any other '&lt;' is text.</summary>
ref struct Markup(TextStyle style, List<Letter> letters)
{
    /// <summary>An inline icon's height in ems.</summary>
    public const float IconHeight = 0.95f;

    Letter _pen = new(' ', style.Face, style.Size, null);

    public void Read(ReadOnlySpan<char> text)
    {
        letters.Clear();
        while (!text.IsEmpty)
            text = ReadUntilClosed(text, depth: 0);
    }

    /// <summary>Each opening tag reads on in a call of its own, which gives the pen back as it found it.</summary>
    ReadOnlySpan<char> ReadUntilClosed(ReadOnlySpan<char> text, int depth)
    {
        const int deepest = 16;
        while (!text.IsEmpty)
        {
            var end = text[0] == '<' ? text.IndexOf('>') : -1;
            var tag = end > 0 ? text[1..end] : [];
            var before = _pen;
            if (tag is "/color" or "/size" or "/b" or "/i")
                return text[(end + 1)..];

            if (tag.StartsWith("sprite="))
            {
                AddIcon(tag["sprite=".Length..]);
                text = text[(end + 1)..];
            }
            else if (depth < deepest && Open(tag))
            {
                text = ReadUntilClosed(text[(end + 1)..], depth + 1);
                _pen = before;
            }
            else
            {
                Add(text[0]);
                text = text[1..];
            }
        }

        return text;
    }

    bool Open(ReadOnlySpan<char> tag)
    {
        if (tag is "b")
            _pen.Face = _pen.Face == Face.Body ? Face.Strong : _pen.Face;
        else if (tag is "i")
            _pen.Face = Face.Display;
        else if (tag.StartsWith("color=") && ReadColour(tag["color=".Length..].Trim('"')) is { } colour)
            _pen.Colour = colour;
        else if (tag.StartsWith("size=") && float.TryParse(tag["size=".Length..].TrimEnd('%'), CultureInfo.InvariantCulture, out var size))
            _pen.Size = tag[^1] == '%' ? style.Size * size / 100 : size;
        else
            return false;

        return true;
    }

    readonly void Add(char code)
    {
        if (char.IsLowSurrogate(code) || code == '\r')
            return;

        code = code == LabelText.PlainBracket ? '<' : style.Capitals ? char.ToUpperInvariant(code) : code;
        var advance = code == '\n' ? 0 : (Typeface.Of(_pen.Face).Advance(code) + style.Spacing) * _pen.Size;
        letters.Add(_pen with { Code = code, Advance = advance });
    }

    readonly void AddIcon(ReadOnlySpan<char> arguments)
    {
        var space = arguments.IndexOf(' ');
        if (IconSet.Current.Find((space < 0 ? arguments : arguments[..space]).Trim('"')) is { } icon)
            letters.Add(_pen with { Code = '\uFFFC', Icon = icon, Advance = icon.Aspect * IconHeight * _pen.Size });
    }

    static Colour? ReadColour(ReadOnlySpan<char> text) => text switch
    {
        ['#', ..] when Colour.TryParse(text, out var colour) => colour,
        "white" => Colour.White,
        "black" => Colour.Black,
        "grey" => Colour.Grey,
        "red" => Colour.Red,
        "green" => Colour.Green,
        "blue" => Colour.Blue,
        "yellow" => Colour.Yellow,
        _ => null,
    };
}
