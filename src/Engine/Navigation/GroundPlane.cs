namespace Zarvel.Engine;

/// <summary>Geometry as seen from above, where a point is its x and z.</summary>
static class GroundPlane
{
    public static Vector3 AtHeight(this Vector2 point, float height) => new(point.X, height, point.Y);

    public static Vector2 NearestOnSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        var along = to - from;
        var squared = along.LengthSquared();
        return squared == 0 ? from : from + along * Math.Clamp(Vector2.Dot(point - from, along) / squared, 0, 1);
    }
}
