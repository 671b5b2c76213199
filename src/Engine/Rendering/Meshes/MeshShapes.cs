namespace Zarvel.Engine;

/// <summary>The plain shapes from which everything is put together.</summary>
public static class MeshShapes
{
    /// <summary>A box around the origin.</summary>
    /// <remarks>A bevel costs no vertices: its triangles join those of the flat faces, whose normals give it a soft light.</remarks>
    /// <param name="top">Scale of the upper face in x and z.</param>
    /// <param name="bottom">Scale of the lower face in x and z.</param>
    /// <param name="storeys">Into how many the sides are cut, for light that changes with height.</param>
    public static void Box(
        this MeshBuilder mesh, Vector3 size, float bevel = 0, Vector2? top = null, Vector2? bottom = null, int storeys = 1)
    {
        var half = size / 2;
        bevel = MathF.Min(bevel, 0.9f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var box = new BevelledBox(half, bevel, top ?? Vector2.One, bottom ?? Vector2.One);
        box.AddTo(mesh, storeys);
    }

    /// <summary>
    /// A shape turned about the y axis: smooth around, with hard edges between its rings unless <paramref name="smooth"/>.
    /// </summary>
    /// <param name="rings">Radius and height of each ring, from below. A radius of 0 closes an end.</param>
    public static void Lathe(this MeshBuilder mesh, ReadOnlySpan<Vector2> rings, int sides, bool smooth = false)
    {
        var below = 0;
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            var slope = Slope(rings, ring);
            if (!smooth || ring == 0)
                below = Ring(mesh, rings[ring], slope, sides);

            var rounded = smooth && ring + 2 < rings.Length;
            var above = Ring(mesh, rings[ring + 1], rounded ? slope + Slope(rings, ring + 1) : slope, sides);
            for (var side = 0; side < sides; side++)
            {
                var next = (side + 1) % sides;
                mesh.Quad(below + side, below + next, above + next, above + side);
            }

            below = above;
        }
    }

    /// <summary>A smooth ball around the origin that fills a box of this size.</summary>
    public static void Ball(this MeshBuilder mesh, Vector3 size, int sides = 8)
    {
        var bands = Math.Max(3, sides / 2);
        Span<Vector2> rings = stackalloc Vector2[bands + 1];
        for (var ring = 0; ring <= bands; ring++)
        {
            var (sin, cos) = float.SinCosPi((float)ring / bands);
            rings[ring] = new Vector2(sin, -cos) / 2;
        }

        var place = mesh.Place;
        mesh.Place = Matrix4x4.CreateScale(size) * place;
        mesh.Lathe(rings, sides, smooth: true);
        mesh.Place = place;
    }

    /// <summary>A flat rectangle that reaches from its middle by both half edges to either side.</summary>
    public static void Sheet(this MeshBuilder mesh, Vector3 middle, Vector3 across, Vector3 along, Vector3 normal) =>
        mesh.Quad(
            mesh.Add(middle - across - along, normal),
            mesh.Add(middle + across - along, normal),
            mesh.Add(middle + across + along, normal),
            mesh.Add(middle - across + along, normal));

    static Vector2 Slope(ReadOnlySpan<Vector2> rings, int ring)
    {
        var step = rings[ring + 1] - rings[ring];
        return step == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(new Vector2(step.Y, -step.X));
    }

    static int Ring(MeshBuilder mesh, Vector2 ring, Vector2 normal, int sides)
    {
        var first = mesh.Vertices.Length;
        for (var side = 0; side < sides; side++)
        {
            var (sin, cos) = float.SinCosPi(2f * side / sides);
            mesh.Add(new(cos * ring.X, ring.Y, sin * ring.X), new(cos * normal.X, normal.Y, sin * normal.X));
        }

        return first;
    }
}
