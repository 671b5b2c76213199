/*
 * Parses one notation line into either a form with a paint or a call to another section, and works
 * out where its copies lie. The constructor settles which of the two it is, sends the remaining
 * words through Read, which sorts modifiers from plain values, and then lets FormReader make the
 * form from those values. Places combines the modifiers when a mesh is built.
 */
namespace Zarvel.Content;

/// <summary>One line that makes a part: "Target paint form modifiers numbers", or "Target :Section modifiers".</summary>
public sealed class ShapeLine
{
    static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    readonly List<string> _values = [];
    readonly string _formWord = "";
    Vector3 _move;
    Vector3 _turn;
    float _scale = 1;
    int _copies = 1;
    Matrix4x4 _step = Matrix4x4.Identity;

    public ShapeLine(NotationLine line)
    {
        Source = line;
        // A trailing "*" or "-" says how the part is mirrored. It is not part of the name, and
        // Places reads it again from the source line.
        Target = line.Words[0].TrimEnd('*', '-');
        var second = line.Word(1, "a paint or a :Section");
        var rest = 2;
        if (second.StartsWith(':'))
        {
            // ":Grip/ab" calls the section Grip and hands it the paints a and b.
            Calls = second[1..].Split('/')[0];
            CallPaints = second.Split('/').ElementAtOrDefault(1) ?? "";
        }
        else
        {
            Paint = second.Length == 1 ? second[0] : throw line.Mistake($"expected a paint's letter, found \"{second}\"");
            // The shape's name may be left out. The word then stays in the rest and is read as a
            // modifier or value.
            if (FormReader.Names(line.Word(2, "a shape")))
                _formWord = line.Words[rest++];
        }

        foreach (var word in line.Words.AsSpan(rest))
            Read(word);

        // This must follow the loop, since it needs all values and the move. The move goes by
        // reference, so the reader can change it.
        if (Calls is null)
            Form = FormReader.Read(line, _formWord, _values, ref _move);
    }

    public NotationLine Source { get; }

    /// <summary>The bone or group that carries the part.</summary>
    public string Target { get; }

    /// <summary>
    /// Stays '\0' when the line calls a section.
    /// </summary>
    public char Paint { get; }

    /// <summary>None when the line calls a section.</summary>
    public Form? Form { get; }

    public string? Calls { get; }

    /// <summary>What the called section knows as the paints 1, 2 and 3.</summary>
    public string CallPaints { get; } = "";

    /// <summary>Where each copy of the part lies: scaled, turned, moved, repeated, mirrored.</summary>
    public IEnumerable<Matrix4x4> Places()
    {
        var side = Source.Words[0][^1];
        var place = Matrix4x4.CreateScale(_scale) * BoneAxes.At(_move, Quaternion.Euler(_turn));
        // The step is applied after the part's own place, so a turning step swings the copies
        // around the origin instead of turning them on the spot.
        for (var copy = 0; copy < _copies; copy++, place *= _step)
        {
            if (side != '-')
                yield return place;
            // "*" yields the part and its mirror image across x = 0, "-" the image alone.
            if (side is '*' or '-')
                yield return place * Mirror;
        }
    }

    void Read(string word)
    {
        switch (word[0])
        {
            case '+':
                _move = Source.VectorIn(word[1..]);
                break;
            case '@':
                _turn = Source.VectorIn(word[1..]);
                break;
            case '%':
                _scale = Source.NumberIn(word[1..]);
                break;
            // "x3,10" makes three copies, the first included, at 0, 10 and 20 along x; "@" in
            // place of the comma makes the step a turn. Without a count before the separator the
            // word is a plain value.
            case 'x' when word.IndexOfAny([',', '@']) is > 1 and var cut:
                _copies = (int)Source.NumberIn(word[1..cut]);
                var step = Source.VectorIn(word[(cut + 1)..]);
                _step = word[cut] == '@' ? BoneAxes.At(Vector3.Zero, Quaternion.Euler(step)) : Matrix4x4.CreateTranslation(step);
                break;
            default:
                _values.Add(word);
                break;
        }
    }
}
