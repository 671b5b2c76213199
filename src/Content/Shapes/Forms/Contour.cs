namespace Zarvel.Content;

/// <summary>A corner of a drawn line. With a radius it becomes an arc, without one it is cut straight.</summary>
public readonly record struct Corner(Vector2 Point, float? Radius);

/// <summary>A point of a rounded line with the normal there.</summary>
/// <param name="Room">How far it can move inwards before it meets its neighbours.</param>
readonly record struct ContourPoint(Vector2 Point, Vector2 Normal, float Room = float.MaxValue);

/// <summary>
/// Rounds the corners of a line. Each new point keeps the arc's normal, so that flat faces stay flat and bevels shade softly.
/// </summary>
static class Contour
{
    public static bool IsRing(Corner[] corners) => corners.Length > 3 && corners[0].Point == corners[^1].Point;

    /// <param name="cut">The radius with which corners without one are cut.</param>
    /// <returns>Normals point away from the area that the line goes round.</returns>
    public static List<ContourPoint> Round(Corner[] corners, bool closed, float cut, Detail detail)
    {
        var count = corners.Length;
        float outwards = Area([.. corners.Select(corner => corner.Point)]) < 0 ? -1 : 1;
        float[] wanted = [.. Enumerable.Range(0, count).Select(at => IsEnd(at) ? 0 : (corners[at].Radius ?? cut) * Tangent(at))];
        var points = new List<ContourPoint>();
        for (var at = 0; at < count; at++)
        {
            if (IsEnd(at))
                points.Add(new ContourPoint(corners[at].Point, Normal(Way(at == 0 ? 0 : at - 1))));
            else
                AddCorner(at);
        }

        return points;

        void AddCorner(int at)
        {
            var turn = Turn(at);
            var taken = wanted[at] * MathF.Min(Share(at - 1), Share(at));
            var radius = taken / MathF.Max(Tangent(at), 1e-4f);
            var hollow = turn * outwards < 0;
            var normal = Normal(Way(at - 1));
            var signed = hollow ? -radius : radius;
            var centre = corners[at].Point - (Way(at - 1) * taken) - (normal * signed);
            var steps = corners[at].Radius is null ? 1 : Math.Max(1, (int)MathF.Ceiling(MathF.Abs(turn) / ArcStep(radius, detail)));
            for (var step = 0; step <= steps; step++)
            {
                var turned = Vector2.Transform(normal, Matrix3x2.CreateRotation(turn * step / steps));
                points.Add(new ContourPoint(centre + (turned * signed), turned, hollow || Tangent(at) < 0.01f ? float.MaxValue : radius));
            }
        }

        bool IsEnd(int at) => !closed && (at == 0 || at == count - 1);
        int Wrapped(int at) => (at + count) % count;
        Vector2 Edge(int from) => corners[Wrapped(from + 1)].Point - corners[Wrapped(from)].Point;
        Vector2 Way(int from) => Edge(from) / MathF.Max(Edge(from).Length(), 1e-6f);
        Vector2 Normal(Vector2 way) => new Vector2(way.Y, -way.X) * outwards;
        float Turn(int at) => MathF.Atan2(Vector2.Cross(Way(at - 1), Way(at)), Vector2.Dot(Way(at - 1), Way(at)));
        float Tangent(int at) => MathF.Tan(MathF.Min(MathF.Abs(Turn(at)), 3.1f) / 2);

        // Where two corners want more of an edge than it has, both shrink in proportion.
        float Share(int from) => MathF.Min(1, Edge(from).Length() / MathF.Max(wanted[Wrapped(from)] + wanted[Wrapped(from + 1)], 1e-6f));
    }

    /// <summary>Positive when the points go round anticlockwise.</summary>
    public static float Area(IReadOnlyList<Vector2> points) =>
        points.Select((point, at) => Vector2.Cross(point, points[(at + 1) % points.Count])).Sum() / 2;

    static float ArcStep(float radius, Detail detail) => float.DegreesToRadians(detail switch
    {
        _ when radius > 50 => 5,
        Detail.Close => 15,
        Detail.Near => radius < 3 ? 46 : 23,
        _ => radius < 5 ? 91 : 46,
    });
}
