using static Zarvel.Engine.GroundPlane;

namespace Zarvel.Engine;

/// <summary>One level triangle of walkable ground, its corners counter-clockwise as seen from above.</summary>
readonly record struct NavTriangle(Vector2 A, Vector2 B, Vector2 C, float Height)
{
    public float Area => Vector2.Cross(B - A, C - A) / 2;

    /// <summary>The ends of edge 0, 1 or 2 as somebody sees them who leaves the triangle over it.</summary>
    public (Vector2 Left, Vector2 Right) Edge(int edge) => edge switch
    {
        0 => (B, A),
        1 => (C, B),
        _ => (A, C),
    };

    public bool Contains(Vector2 point) =>
        Vector2.Cross(B - A, point - A) >= 0 && Vector2.Cross(C - B, point - B) >= 0 && Vector2.Cross(A - C, point - C) >= 0;

    public Vector2 Nearest(Vector2 point)
    {
        if (Contains(point))
            return point;

        return Nearer(Nearer(NearestOnSegment(point, A, B), NearestOnSegment(point, B, C)), NearestOnSegment(point, C, A));

        Vector2 Nearer(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, point) <= Vector2.DistanceSquared(b, point) ? a : b;
    }
}
