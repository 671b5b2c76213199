/*
 * Stacks rings of eight vertices and closes each end with a lid. AddTo works upwards, joining each
 * ring to the one below and each lid to its nearest ring by the cut edges. Rings and lids hand on
 * only the number of their first vertex, so the order in which they add vertices must match the
 * index sums.
 */
namespace Zarvel.Engine;

/// <summary>Makes the triangles of a box with cut edges, which may be narrower at its top or bottom.</summary>
readonly record struct BevelledBox(Vector3 Half, float Bevel, Vector2 Top, Vector2 Bottom)
{
    const int RingVertices = 8;

    // Seen from above, in order round the box.
    static readonly Vector2[] Corners = [new(1, 1), new(1, -1), new(-1, -1), new(-1, 1)];

    public void AddTo(MeshBuilder mesh, int storeys)
    {
        // With Half.Y 1, Bevel 0.2 and two storeys, the rings lie at -0.8, 0 and 0.8.
        var reach = Half.Y - Bevel;
        var below = AddRing(mesh, -reach);
        AddLid(mesh, -1, below);
        for (var storey = 1; storey <= storeys; storey++)
        {
            var above = AddRing(mesh, float.Lerp(-reach, reach, (float)storey / storeys));
            // Even steps make a side's wall, odd ones the cut edge at a corner, which has no area
            // without a bevel and is then dropped by Triangle.
            for (var at = 0; at < RingVertices; at++)
            {
                var next = (at + 1) % RingVertices;
                mesh.Quad(below + at, below + next, above + next, above + at);
            }

            below = above;
        }

        AddLid(mesh, 1, below);
    }

    /// <summary>Two vertices a side: side n runs from corner n to the next one.</summary>
    int AddRing(MeshBuilder mesh, float height)
    {
        var first = mesh.Vertices.Length;
        // The wall's retreat per unit of height, which tilts its normals: halves of 1 narrowing
        // from 1 to 0.5 give 0.25.
        var narrowing = (Bottom - Top) * new Vector2(Half.X, Half.Z) / MathF.Max(2 * Half.Y, 1e-6f);
        for (var side = 0; side < 4; side++)
        {
            var from = Corners[side];
            var to = Corners[(side + 1) % 4];
            var outwards = (from + to) / 2;
            var inset = (to - from) / 2 * Bevel;
            var normal = new Vector3(outwards.X, Vector2.Dot(Vector2.Abs(outwards), narrowing), outwards.Y);
            mesh.Add(Point(from, inset, height), normal);
            mesh.Add(Point(to, -inset, height), normal);
        }

        return first;
    }

    void AddLid(MeshBuilder mesh, float up, int ring)
    {
        var lid = mesh.Vertices.Length;
        foreach (var corner in Corners)
            mesh.Add(Point(corner, -corner * Bevel, up * Half.Y), new(0, up, 0));

        mesh.Quad(lid, lid + 1, lid + 2, lid + 3);
        if (Bevel <= 0)
            return;

        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            mesh.Quad(lid + side, lid + next, ring + 2 * side + 1, ring + 2 * side);
            // Fills the corner between the cut edges of this side and the next.
            mesh.Triangle(lid + next, ring + 2 * side + 1, ring + 2 * next);
        }
    }

    Vector3 Point(Vector2 corner, Vector2 inset, float height)
    {
        // A box without height takes Top, which avoids dividing by zero.
        var scale = Vector2.Lerp(Bottom, Top, Half.Y > 0 ? (height / Half.Y + 1) / 2 : 1);
        var flat = (corner * new Vector2(Half.X, Half.Z) + inset) * scale;
        return new(flat.X, height, flat.Y);
    }
}
