/*
 * Lays a skin of quads between neighbouring rings and covers the two ends unless the loft is
 * closed. `BandNormals` first finds a normal for each point of each band; `AddTo` then walks up
 * the bands, sharing a ring's vertices where two bands meet softly and adding the ring twice where
 * they meet at an edge. It needs at least two rings, all with their points in the same order,
 * since point n of one ring is joined to point n of the next.
 */
namespace Zarvel.Content;

/// <summary>Stretches a skin over rings of equally many points. It shades smoothly unless two bands meet at a sharp angle.</summary>
static class Loft
{
    const float SmoothBelowDegrees = 52;

    /// <param name="closed">The last ring repeats the first, so there are no ends to cover.</param>
    public static void AddTo(MeshBuilder mesh, IReadOnlyList<Vector3[]> rings, Detail detail, bool closed = false)
    {
        var normals = BandNormals(rings);
        // The cosine of 52 degrees is about 0.62, and a greater dot product means a flatter joint.
        // With -1 coarse meshes share practically every ring, which saves vertices.
        var smoothAbove = detail >= Detail.Far ? -1 : MathF.Cos(float.DegreesToRadians(SmoothBelowDegrees));
        var sides = rings[0].Length;
        var below = AddRing(mesh, rings[0], normals[0], closed ? normals[^1] : normals[0]);
        var first = below;
        for (var band = 0; band < normals.Length; band++)
        {
            var next = band + 1 < normals.Length ? normals[band + 1] : closed ? normals[0] : normals[band];
            // The first side alone decides for the whole ring.
            var smooth = Vector3.Dot(normals[band][0], next[0]) > smoothAbove;
            var above = AddRing(mesh, rings[band + 1], normals[band], smooth ? next : normals[band]);
            for (var side = 0; side < sides; side++)
                mesh.Quad(below + side, below + ((side + 1) % sides), above + ((side + 1) % sides), above + side);
            // At a sharp edge the next band starts from a second copy of the ring, which has only
            // that band's normals.
            below = smooth ? above : AddRing(mesh, rings[band + 1], next, next);
        }

        if (closed)
            return;

        Cover(mesh, rings[0], Middle(rings[0]) - Middle(rings[1]), detail, first);
        // The last band of an open loft is compared with itself and so counts as smooth, which
        // leaves `below` at the last ring.
        Cover(mesh, rings[^1], Middle(rings[^1]) - Middle(rings[^2]), detail, below);
    }

    static Vector3[][] BandNormals(IReadOnlyList<Vector3[]> rings)
    {
        var sides = rings[0].Length;
        var normals = new Vector3[rings.Count - 1][];
        float outwards = 0;
        for (var band = 0; band < normals.Length; band++)
        {
            var (low, high) = (rings[band], rings[band + 1]);
            var middle = Middle(low);
            normals[band] = new Vector3[sides];
            for (var side = 0; side < sides; side++)
            {
                var (before, after) = ((side + sides - 1) % sides, (side + 1) % sides);
                // Crosses the way up the band with the way around it. The latter is summed over
                // both rings, so a normal still comes out where one ring has shrunk to a point.
                var normal = Vector3.Cross(high[side] - low[side], low[after] + high[after] - low[before] - high[before]);
                outwards += Vector3.Dot(normal, low[side] - middle);
                normals[band][side] = BoneAxes.Unit(normal);
            }
        }

        // The sum over all points decides the direction for the whole skin at once, so a few
        // hollow spots can't turn single normals round.
        return outwards >= 0 ? normals : Array.ConvertAll(normals, band => Array.ConvertAll(band, Vector3.Negate));
    }

    /// <summary>
    /// Adds the two normals without dividing, so what `mesh.Add` receives can be up to 2 long.
    /// </summary>
    static int AddRing(MeshBuilder mesh, Vector3[] ring, Vector3[] normals, Vector3[] neighbours)
    {
        var first = mesh.Vertices.Length;
        for (var side = 0; side < ring.Length; side++)
            mesh.Add(ring[side], normals[side] + neighbours[side]);
        return first;
    }

    /// <summary>Coarse meshes save the vertices of a hard rim and fan out from one in the middle.</summary>
    static void Cover(MeshBuilder mesh, Vector3[] ring, Vector3 away, Detail detail, int rim)
    {
        // `away` points from the neighbouring ring to this end and settles which way the cover
        // faces. Fine meshes get their own rim with the cover's normal, as sharing that of the
        // sides would round off the edge.
        var middle = Middle(ring);
        var normal = BoneAxes.Unit(Vector3.Cross(ring[0] - middle, ring[1] - middle));
        normal *= Vector3.Dot(normal, away) < 0 ? -1 : 1;
        if (detail < Detail.Far)
        {
            rim = mesh.Vertices.Length;
            foreach (var point in ring)
                mesh.Add(point, normal);
        }

        var hub = mesh.Add(middle, normal);
        for (var side = 0; side < ring.Length; side++)
            mesh.Triangle(hub, rim + side, rim + ((side + 1) % ring.Length));
    }

    static Vector3 Middle(Vector3[] ring) => ring.Aggregate(Vector3.Add) / ring.Length;

    /// <summary>Points on the unit circle; with an even count they are alike on the left and the right.</summary>
    public static Vector2[] Circle(int sides) =>
        [.. Enumerable.Range(0, sides).Select(side => new Vector2(float.CosPi(2f * side / sides), float.SinPi(2f * side / sides)))];
}
