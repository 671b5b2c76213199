/*
 * Reads a section into settings, moves and part lines, then makes meshes from the part lines: one
 * set for the whole thing and one for each group. Add does the building and calls itself for lines
 * that refer to other sections, passing down the place, the paints and the depth. The constructor
 * reads all lines before it makes any mesh, because the groups are formed from the complete list.
 */
using static Zarvel.Content.NotationLine;

namespace Zarvel.Content;

/// <summary>A gun or a prop: its groups, which can move by themselves, and the points at which it is held.</summary>
public sealed class ThingShape
{
    /// <summary>
    /// Calls may nest this deep below the thing's own lines; one level more is taken for a circle,
    /// which would otherwise never end.
    /// </summary>
    const int DeepestCall = 8;

    readonly ShapeSheet _sheet;
    readonly List<NotationLine> _lines = [];
    readonly List<GroupMove> _moves = [];
    readonly Mesh[] _whole;

    public ThingShape(ShapeSheet sheet, string name)
    {
        _sheet = sheet;
        Name = name;
        foreach (var line in sheet.Section(name))
            Read(line);

        _whole = MeshesOf(_lines);
        // The mirror marks are trimmed first, so lines for "Grip", "Grip*" and "Grip-" share one
        // group.
        Groups = [.. _lines.GroupBy(line => line.Words[0].TrimEnd('*', '-')).Select(lines => new Group(lines.Key, MeshesOf([.. lines])))];
    }

    public string Name { get; }

    public IReadOnlyList<Group> Groups { get; }

    public IReadOnlyList<GroupMove> Moves => _moves;

    /// <summary>Held like a pistol.</summary>
    public bool OneHanded { get; private set; }

    /// <summary>
    /// Null when the section has no muzzle line; ShapeLibrary tells guns from props by this.
    /// </summary>
    public Vector3? Muzzle { get; private set; }

    public HandHold SecondHand { get; private set; }

    /// <summary>Where the second hand takes the magazine.</summary>
    public HandHold Magazine { get; private set; }

    /// <summary>Its place in the axes of the hand's grip.</summary>
    public Vector3 Held { get; private set; }

    /// <summary>Where a totem's cup stands.</summary>
    public Vector3 Trophy { get; private set; }

    /// <summary>All groups in one mesh, at rest.</summary>
    public Mesh Mesh(Detail detail) => _whole[(int)detail];

    void Read(NotationLine line)
    {
        // These words are taken before parts are considered, so a group cannot bear one of them as
        // its name. If a setting is repeated, the last line counts, while moves add up.
        switch (line.Words[0])
        {
            case "hold":
                OneHanded = line.Word(1, "\"one\"") == "one";
                break;
            case "muzzle":
                Muzzle = line.VectorAt(1) * Centimetre;
                break;
            case "hand":
                SecondHand = new HandHold(line.VectorAt(1) * Centimetre, line.NumberAt(4));
                break;
            case "mag":
                Magazine = new HandHold(line.VectorAt(1) * Centimetre, line.NumberAt(4));
                break;
            case "held":
                Held = line.VectorAt(1) * Centimetre;
                break;
            case "trophy":
                Trophy = line.VectorAt(1) * Centimetre;
                break;
            case "move":
                _moves.Add(GroupMove.Read(line));
                break;
            default:
                _lines.Add(line);
                break;
        }
    }

    /// <summary>
    /// Makes one mesh per detail, in the order of the enum, which is how the lookups by number find
    /// them. The outermost scale turns the file's centimetres into metres.
    /// </summary>
    Mesh[] MeshesOf(List<NotationLine> lines) => Array.ConvertAll(
        Enum.GetValues<Detail>(),
        detail => new Mesh(mesh => Add(mesh, lines, detail, Matrix4x4.CreateScale(Centimetre), paints: "", depth: 0)));

    /// <param name="paints">What the caller hands in as the paints 1, 2 and 3.</param>
    void Add(MeshBuilder mesh, IEnumerable<NotationLine> lines, Detail detail, Matrix4x4 outer, string paints, int depth)
    {
        foreach (var line in lines)
        {
            if (depth > DeepestCall)
                throw line.Mistake("sections call each other in a circle");

            // The target plays no role from here on, so pieces of a called section move with the
            // group of the line that called it.
            var part = new ShapeLine(line);
            foreach (var place in part.Places())
            {
                if (part.Form is null)
                {
                    // Paints are translated through this level's own before they are passed on.
                    // With "ab" handed in, a call with "2S" passes "bS".
                    var handed = string.Concat(part.CallPaints.Select(Handed));
                    Add(mesh, _sheet.Section(part.Calls!, line), detail, place * outer, handed, depth + 1);
                }
                else if (!IsTooSmall(part.Form.Size, place * outer, detail))
                {
                    // The inner place comes first and the caller's after it, so a called section
                    // is scaled, turned and moved as a whole.
                    mesh.Place = place * outer;
                    mesh.Coat = _sheet.Paints.Get(Handed(part.Paint), line);
                    part.Form.AddTo(mesh, detail);
                }
            }

            // '1' picks the first paint handed in. A digit beyond their number stays as it is and
            // is looked up like any other paint.
            char Handed(char paint) => paint is >= '1' and <= '3' && paint - '1' < paints.Length ? paints[paint - '1'] : paint;
        }
    }

    /// <summary>Judged by its largest face, in square centimetres.</summary>
    static bool IsTooSmall(Vector3 size, Matrix4x4 place, Detail detail)
    {
        // The length of the x axis is the scale so far, unit included. Dividing by the unit leaves
        // the size in centimetres: a part at double scale has length 0.02 and counts twice as
        // large. One axis is enough as long as the scale is even.
        size *= place.X.Length() / Centimetre;
        // Compares all three faces. A piece of 2 by 3 by 1 cm has 6 as its largest, so it is kept
        // at Near and left out at Far.
        var face = MathF.Max(size.X * size.Y, size.Z * MathF.Max(size.X, size.Y));
        return face < detail switch { Detail.Close => 0, Detail.Near => 6, Detail.Far => 22, _ => 60 };
    }

    /// <summary>A piece that moves as one.</summary>
    public sealed record Group(string Name, Mesh[] Meshes)
    {
        public Mesh Mesh(Detail detail) => Meshes[(int)detail];
    }
}
