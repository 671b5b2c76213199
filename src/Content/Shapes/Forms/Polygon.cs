/*
 * Tests whether an outline crosses itself and cuts it into triangles by clipping ears. Both rest
 * on the sign of `Side`, and the triangles are indices into the given list, so a caller can add
 * them to its first vertex.
 */
namespace Zarvel.Content;

/// <summary>What plates need to know of a closed outline of a few dozen points.</summary>
static class Polygon
{
    const float Tiny = 1e-4f;

    public static bool CrossesItself(List<Vector2> points)
    {
        for (var first = 0; first < points.Count; first++)
        {
            // Edges that share a corner don't count: the next one is skipped, and for the first
            // and last edge `Side` gives 0.
            for (var second = first + 2; second < points.Count; second++)
            {
                var (a, b, c, d) = (points[first], points[first + 1], points[second], points[(second + 1) % points.Count]);
                if (Side(a, b, c) * Side(a, b, d) < -Tiny && Side(c, d, a) * Side(c, d, b) < -Tiny)
                    return true;
            }
        }

        return false;
    }

    /// <summary>Cuts off one ear after the other. Points that repeat the one before them are skipped.</summary>
    public static IEnumerable<(int A, int B, int C)> Triangles(List<Vector2> points)
    {
        var left = Enumerable.Range(0, points.Count).ToList();
        left.RemoveAll(at => Vector2.DistanceSquared(points[at], points[(at + 1) % points.Count]) <= Tiny);
        // `IsEar` takes left turns for outward corners, so the points must go round anticlockwise.
        if (Contour.Area(points) < 0)
            left.Reverse();

        while (left.Count >= 3)
        {
            // Without any ear this gives 0, so a point still goes each round and the loop ends.
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar);
            yield return Around(ear);
            left.RemoveAt(ear);
        }

        (int, int, int) Around(int at) => (left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]);

        bool IsEar(int at)
        {
            var (before, tip, after) = Around(at);
            var (a, b, c) = (points[before], points[tip], points[after]);
            return Side(a, b, c) > -Tiny && !left.Any(other => other != before && other != tip && other != after
                && Side(a, b, points[other]) >= 0 && Side(b, c, points[other]) >= 0 && Side(c, a, points[other]) >= 0);
        }
    }

    /// <summary>
    /// Positive when the point lies left of the way: from (0, 0) to (1, 0), the point (0, 1) gives
    /// 1.
    /// </summary>
    static float Side(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from);
}
