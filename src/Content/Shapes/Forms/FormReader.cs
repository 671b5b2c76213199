/*
 * Turns the naming word and the values of a shape line into a Form. `Read` picks the kind by the
 * word's first character or by its name and number of measures, and the private methods check and
 * convert the values for it. Wrong counts end in a mistake thrown through the line. Only a box
 * changes `move`; the other forms leave it as it is.
 */
namespace Zarvel.Content;

/// <summary>Reads the form of a shape line from the word that names it and the values behind it. Without such a word it is a box.</summary>
static class FormReader
{
    const float UsualExponent = 2.5f;

    /// <summary>
    /// The word must not be empty. Numbers don't count as names, nor does a word that begins with a
    /// small x.
    /// </summary>
    public static bool Names(string word) => word[0] is '~' or '&' or '#' || (char.IsAsciiLetter(word[0]) && word[0] != 'x');

    /// <param name="move">A box's centre is added to it.</param>
    public static Form Read(NotationLine line, string word, List<string> values, ref Vector3 move)
    {
        if (word == "")
            return Box(line, values, ref move);
        if (word[0] == '~')
            return Rings(line, word, values);
        // "#12" with the single value 30 gives the digits 12 at a height of 30.
        if (word[0] == '#')
            return new NumberForm(word[1..], Numbers(line, values, 1)[0]);

        var named = word.Split(':');
        var measures = named.Length > 1 ? line.NumbersIn(named[1], 1, 2) : [];
        // The number of measures is part of the match, so "plate" without a width falls through to
        // the mistake. For "rod" and "pot" a missing measure is passed on as 0.
        return (named[0], measures) switch
        {
            ("&", []) => Tube(line, values),
            ("o", []) => new HoopForm(new Vector3(Numbers(line, values, 3))),
            ("plate", [var width]) => new PlateForm(Corners(line, values, 3), width, null),
            ("plate", [var width, var bevel]) => new PlateForm(Corners(line, values, 3), width, bevel),
            ("rod" or "pot", [] or [_]) => new TurnedForm(Corners(line, values, 2), named[0] == "pot", (int)measures.FirstOrDefault()),
            ("band", [var width, var thickness]) => new StripForm(Corners(line, values, 2), new Vector2(width, thickness), Round: false),
            ("wire", [var across]) => new StripForm(Corners(line, values, 2), new Vector2(across), Round: true),
            _ => throw line.Mistake($"expected one of ~ ~~ & o #n plate:w rod pot band:w,t wire:d, found \"{word}\""),
        };
    }

    static BoxForm Box(NotationLine line, List<string> values, ref Vector3 move)
    {
        // Checked before the slice below, which would otherwise fail without pointing at the line.
        if (values.Count is < 6 or > 8)
            throw line.Mistake($"a box takes centre, size and up to two scales, but there are {values.Count} numbers");

        var numbers = Numbers(line, values[..6], 6);
        // The form itself is built about its own origin, so the centre survives only in `move`.
        move += new Vector3(numbers);
        return new BoxForm(new Vector3(numbers.AsSpan(3)), Scale(6), Scale(7));

        Vector2 Scale(int index)
        {
            // "0.5/0.8" scales x by 0.5 and z by 0.8. A lone "0.5" is both first and last part and
            // so scales both, and a missing scale is 1.
            var halves = values.ElementAtOrDefault(index)?.Split('/') ?? ["1"];
            return new Vector2(line.NumberIn(halves[0]), line.NumberIn(halves[^1]));
        }
    }

    static RingsForm Rings(NotationLine line, string word, List<string> values)
    {
        var exponent = word.TrimStart('~');
        // A ring's numbers are its height, its measures in x and z, then optional shifts in z and
        // x, in that order. So 10, 3, 2, 1 lies at (0, 10, 1).
        var rings = Points(line, values, 2, 3, 5).Select(numbers => new RingsForm.Ring(
            new Vector3(numbers.ElementAtOrDefault(4), numbers[0], numbers.ElementAtOrDefault(3)), new Vector2(numbers[1], numbers[2])));
        return new RingsForm([.. rings], exponent == "" ? UsualExponent : line.NumberIn(exponent), Bends: word.StartsWith("~~"));
    }

    static TubeForm Tube(NotationLine line, List<string> values)
    {
        float radius = 1;
        List<Vector4> points = [];
        foreach (var point in Points(line, values, 2, 3, 4))
        {
            // A radius holds until another is given: points with none, 2 and none get 1, 2 and 2.
            radius = point.Length > 3 ? point[3] : radius;
            points.Add(new Vector4(new Vector3(point), radius));
        }

        return new TubeForm([.. points]);
    }

    /// <summary>
    /// A missing radius stays null and doesn't become 0: `Contour` cuts a null corner by the bevel
    /// but leaves one of 0 sharp.
    /// </summary>
    static Corner[] Corners(NotationLine line, List<string> values, int least) =>
        [.. Points(line, values, least, 2, 3).Select(point => new Corner(new Vector2(point), point.Length > 2 ? point[2] : null))];

    static List<float[]> Points(NotationLine line, List<string> values, int leastPoints, int leastNumbers, int mostNumbers) =>
        values.Count >= leastPoints
            ? values.ConvertAll(value => line.NumbersIn(value, leastNumbers, mostNumbers))
            : throw line.Mistake($"expected at least {leastPoints} points, found {values.Count}");

    /// <summary>
    /// The exact count is what lets callers index the result without checking.
    /// </summary>
    static float[] Numbers(NotationLine line, List<string> values, int count) =>
        values.Count == count ? [.. values.Select(line.NumberIn)] : throw line.Mistake($"expected {count} numbers, found {values.Count}");
}
