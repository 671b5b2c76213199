/*
 * Gathers the lines of a hero from its section and the groups that section takes, then turns them
 * into one skinned mesh per detail. Take runs first and fills the lines, paints, skeleton and body
 * widths, all of which Build reads, so the meshes are set up after it. Build places each line's
 * form at its bones, and Add spreads bending forms over two bones.
 */
using static Zarvel.Content.NotationLine;

namespace Zarvel.Content;

/// <summary>A hero or one of its skins: its build, and its meshes in the rest pose of that skeleton.</summary>
public sealed class HeroShape
{
    /// <summary>
    /// Metres on either side of a joint over which the weight passes from one bone to the next.
    /// </summary>
    const float BendReach = 0.04f;

    readonly List<(string Group, NotationLine Line)> _lines = [];
    readonly PaintBox _paints;
    readonly Mesh[] _meshes;
    float _trunk = 1;
    float _limbs = 1;

    public HeroShape(ShapeSheet sheet, string name)
    {
        // A copy of the sheet's paints, so a hero's own paint lines do not change those of other
        // heroes.
        _paints = new PaintBox(sheet.Paints);
        Take(sheet, name, askedIn: null, []);
        // Mesh looks these up by the number of the detail, so the values of Detail must run from 0
        // without gaps.
        _meshes = Array.ConvertAll(Enum.GetValues<Detail>(), detail => new Mesh(mesh => Build(mesh, detail)));
    }

    public HumanSkeleton Skeleton { get; private set; } = new(HumanSkeleton.PlainHalfShoulders, 0.1f, 1);

    public Mesh Mesh(Detail detail) => _meshes[(int)detail];

    void Take(ShapeSheet sheet, string group, NotationLine? askedIn, string[] callers)
    {
        // The callers are the chain of groups above this one, not all groups seen so far. A group
        // may thus be taken twice by different routes, but not from within itself. The first call
        // has no callers, so askedIn is set whenever this throws.
        if (callers.Contains(group))
            throw askedIn!.Mistake($"[{group}] takes itself");

        foreach (var line in sheet.Section(group, askedIn))
        {
            switch (line.Words[0])
            {
                case "+":
                    // Taken lines are filed under the group that holds them, not under the taker,
                    // and a later "-" finds them by that name.
                    Array.ForEach(line.Words[1..], taken => Take(sheet, taken, line, [.. callers, group]));
                    break;
                case "-":
                    // This reaches just the lines gathered so far. Groups that the named group
                    // took in its turn are filed under their own names and stay.
                    if (_lines.RemoveAll(taken => line.Words.Contains(taken.Group)) == 0)
                        throw line.Mistake("nothing of that name was taken before this line");
                    break;
                case "paint":
                    _paints.Read(line);
                    break;
                case "size":
                    Skeleton = new HumanSkeleton(line.NumberAt(1) * Centimetre, line.NumberAt(2) * Centimetre, line.NumberAt(3));
                    (_trunk, _limbs) = (line.NumberAt(4), line.NumberAt(5));
                    break;
                default:
                    _lines.Add((group, line));
                    break;
            }
        }
    }

    void Build(MeshBuilder mesh, Detail detail)
    {
        foreach (var (group, line) in _lines)
        {
            var part = new ShapeLine(line);
            var form = part.Form ?? throw line.Mistake("heroes take other groups with \"+\"");

            // Clothes that lie on the body add nothing to its shadow.
            if (IsTooSmall(form.Size, detail) || (detail == Detail.Plain && group.StartsWith("body.")))
                continue;

            mesh.Coat = _paints.Get(part.Paint, line);
            var build = group.StartsWith("body") ? BuildOf(part) : Vector3.One;
            foreach (var (bone, side) in BonesOf(part))
            {
                // Sizes the part in centimetres about its bone, mirrored in x for a right-hand
                // bone, and then moves it to the joint. The translation must come last, or the
                // joint's own position would be scaled too.
                var intoBody = Matrix4x4.CreateScale(build * new Vector3(side, 1, 1) * Centimetre * Skeleton.Scale)
                    * Matrix4x4.CreateTranslation(Skeleton.Rest[bone]);
                foreach (var place in part.Places())
                    Add(mesh, form, detail, bone, place * intoBody);
            }
        }
    }

    void Add(MeshBuilder mesh, Form form, Detail detail, int bone, Matrix4x4 place)
    {
        // Marks where this form's vertices begin, so that parts added earlier keep their weights.
        var first = mesh.Vertices.Length;
        mesh.Bone = bone;
        mesh.Place = place;
        form.AddTo(mesh, detail);
        if (form is not RingsForm { Bends: true })
            return;

        foreach (ref var vertex in mesh.Vertices[first..])
            ShareWithNextBone(ref vertex);
    }

    /// <summary>The bones of spine, arm and leg follow one another, so a skin passes from each to the next at its joint.</summary>
    void ShareWithNextBone(ref Vertex vertex)
    {
        var trunk = vertex.Bone == (int)HumanBone.Hips;
        // Above the reach of the spine's joint the hand-over from the hips is complete, so the
        // vertex starts from the spine and blends into the bone after it.
        if (trunk && vertex.Position.Y > Skeleton.Rest[(int)HumanBone.Spine].Y + BendReach)
            vertex.Bone++;

        // The trunk's bones follow one another upwards and those of the limbs downwards, so the
        // sign makes "past" grow towards the next bone in both.
        var past = (vertex.Position.Y - Skeleton.Rest[vertex.Bone + 1].Y) * (trunk ? 1 : -1);
        vertex.SecondBone = (sbyte)(vertex.Bone + 1);
        // Half the weight passes over at the joint itself. At 2 cm before it the share is 0.02 /
        // 0.08 = 0.25, stored as 31 of 127.
        vertex.SecondWeight = (sbyte)(Math.Clamp((past + BendReach) / (2 * BendReach), 0, 1) * sbyte.MaxValue);
    }

    Vector3 BuildOf(ShapeLine part)
    {
        var width = part.Target switch { "Hips" or "Neck" => _trunk, "Hand" => MathF.Sqrt(_limbs), _ => _limbs };
        // Rings widen equally in x and z; other forms take the root in z. Limbs of 1.21 make an
        // arm's rings 1.21 both ways, but another form on it 1.21 by 1.1.
        return new Vector3(width, 1, part.Form is RingsForm ? width : MathF.Sqrt(width));
    }

    (int Bone, float Side)[] BonesOf(ShapeLine part)
    {
        // A name that is a bone by itself wins; otherwise it stands for a left and right pair, the
        // right one mirrored.
        if (Skeleton.IndexOf(part.Target) is >= 0 and var bone)
            return [(bone, 1)];

        return Skeleton.IndexOf(part.Target + "L") is >= 0 and var left
            ? [(left, 1), (Skeleton.IndexOf(part.Target + "R"), -1)]
            : throw part.Source.Mistake($"there is no bone \"{part.Target}\"");
    }

    static bool IsTooSmall(Vector3 size, Detail detail)
    {
        // Once sorted, the last two sides span the largest face: 2 by 5 by 7 cm has a face of 35
        // and is left out at Far. The hero's build and scale are not counted.
        float[] sides = [size.X, size.Y, size.Z];
        Array.Sort(sides);
        return detail switch
        {
            Detail.Far => sides[1] * sides[2] < 36,
            Detail.Plain => sides[1] * sides[2] < 190 || sides[0] * sides[1] * sides[2] < 1500,
            _ => false,
        };
    }
}
