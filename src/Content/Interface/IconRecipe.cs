using System.Globalization;
using System.Text.RegularExpressions;

namespace Zarvel.Content;

/// <summary>Reads one line of an icon file; the head of icons.txt explains the notation.</summary>
sealed partial class IconRecipe(string line, string file, int number)
{
    readonly Queue<string> _words = new(Word().Matches(line).Select(match => match.Value));

    string Next => _words.TryPeek(out var word) ? word : "";

    public static IEnumerable<IconShape> ReadAll(string file, IEnumerable<string> lines) => lines
        .Select((line, index) => (Text: line.Trim(), Number: index + 1))
        .Where(line => line.Text is not ("" or ['#', ..]))
        .Select(line => new IconRecipe(line.Text, file, line.Number).Read());

    IconShape Read()
    {
        var name = _words.Dequeue();
        var width = NextIsNumber() ? Number() : IconShape.GridHeight;
        var shape = Chain();
        return Next == "" ? new IconShape(name, width, shape) : throw Expected("the end of the line, or the same operator as before");
    }

    Distance Chain()
    {
        var shape = Term();
        var sign = Next;
        while (sign is "|" or "&" or "-" && Take(sign))
            shape = Combine(sign, shape, Term());

        return shape;
    }

    static Distance Combine(string sign, Distance a, Distance b) => sign switch
    {
        "|" => point => Math.Min(a(point), b(point)),
        "&" => point => Math.Max(a(point), b(point)),
        _ => point => Math.Max(a(point), -b(point)),
    };

    Distance Term()
    {
        if (Take("("))
        {
            var inner = Chain();
            return Take(")") ? inner : throw Expected("a closing bracket");
        }

        if (Take("D"))
            return Distances.Disc(Point(), Number());
        if (Take("O"))
            return Distances.Ring(Point(), Number(), Number());
        if (Take("B"))
            return Distances.Box(Point(), Point(), Number());
        if (Take("A"))
            return Distances.Arc(Point(), Number(), Number(), Number(), Number());
        if (Take("P"))
            return Distances.Polygon(Points(least: 3), Take("+") ? Number() : 0);
        if (Take("L"))
            return Distances.Line(width: Number(), points: Points(least: 2));
        throw Expected("a shape: D, O, B, L, P, A or a bracket");
    }

    Vector2[] Points(int least)
    {
        List<Vector2> points = [];
        while (points.Count < least || NextIsNumber())
            points.Add(Point());

        return [.. points];
    }

    Vector2 Point() => new(Number(), Number());

    float Number() => NextIsNumber() ? float.Parse(_words.Dequeue(), CultureInfo.InvariantCulture) : throw Expected("a number");

    bool NextIsNumber() => float.TryParse(Next, CultureInfo.InvariantCulture, out _);

    bool Take(string word) => Next == word && _words.TryDequeue(out _);

    DataException Expected(string what) =>
        new(file, $"line {number}", $"expected {what}, found {(Next == "" ? "nothing" : $"\"{Next}\"")}.");

    [GeneratedRegex(@"[()+]|[^\s,()+]+")]
    private static partial Regex Word();
}
