namespace Zarvel.Game.Core;

// Points, lines and angles. Angles are in degrees.
public static partial class Utilities
{
    /// <summary>Cells on the very edge of a range still count as inside it.</summary>
    const float RangeTolerance = 5;

    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Vector3 angles) =>
        pivot + Quaternion.Euler(angles) * (point - pivot);

    /// <summary>The point of a segment that is closest to another point.</summary>
    public static Vector3 ProjectPointLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd)
    {
        var line = lineEnd - lineStart;
        return Vector3.LerpClamped(lineStart, lineEnd, Vector3.Dot(point - lineStart, line) / line.LengthSquared());
    }

    /// <summary>How far a point is from the endless line through two others.</summary>
    public static float DistancePointLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        Vector3.ProjectOnPlane(point - lineStart, lineEnd - lineStart).Length();

    /// <summary>How far who stands at a point would have to turn to face a target.</summary>
    public static float Degrees(Vector3 targetPoint, Vector3 currentPoint, Vector3 currentForward) =>
        Vector3.Angle(currentForward, targetPoint - currentPoint);

    public static float Angle(Vector3 dir1, Vector3 dir2) => Vector3.Angle(dir1, dir2);

    /// <summary>1 for a direction to the right of forward, -1 to the left, 0 in line with it.</summary>
    public static int AngleDir(Vector3 fwd, Vector3 targetDir, Vector3 up) => Math.Sign(Vector3.Dot(up, Vector3.Cross(fwd, targetDir)));

    /// <summary>Whether a direction lies ahead, and within an angle of forward.</summary>
    public static bool IstBetweenTwoVectors(Vector3 forwardNormal, Vector3 dirNormal, float angle) =>
        Vector3.Dot(forwardNormal, dirNormal) >= 0 && Vector3.Angle(forwardNormal, dirNormal) <= angle;

    /// <summary>The cells that are seen from a point within an angle of forward.</summary>
    public static List<Vector3> CheckSpacesInRange(IEnumerable<Vector3> avSpaces, Vector3 centralPoint, Vector3 forward, float angle) =>
        [.. avSpaces.Where(cell => IstBetweenTwoVectors(forward, cell - centralPoint, angle + RangeTolerance))];

    public static (Vector3 Origin, Vector3 Direction) GetRayRotatedBy(
        (Vector3 Origin, Vector3 Direction) referenceRay, float angleOffset, Vector3 axis) =>
        (referenceRay.Origin, Quaternion.AngleAxis(angleOffset, axis) * referenceRay.Direction);

    /// <summary>Moves a line to its right.</summary>
    public static (Vector3 P1, Vector3 P2) ShiftLine(Vector3 p1, Vector3 p2, float distance)
    {
        var shift = Vector3.Cross(Vector3.Up, (p2 - p1).Normalized) * distance;
        return (p1 + shift, p2 + shift);
    }

    /// <summary>How much of the world one pixel covers at a depth.</summary>
    public static float UnitsPerPixel(Camera cam, float z) => 2 * z * Camera.HalfView(cam.Fov, Screen.Size).Y / Screen.Height;

    public static float PixelsPerUnit(Camera cam, float z) => 1 / UnitsPerPixel(cam, z);

    /// <summary>The box in the world around all meshes on an object and below it; an empty one at the object if there are none.</summary>
    public static Box GetBounds(Component src) => src.SceneObject.GetAll<Renderer>(In.Children)
        .Select(renderer => renderer.Bounds)
        .DefaultIfEmpty(new Box(src.SceneObject.Position, Vector3.Zero))
        .Aggregate((all, next) => all.Including(next));
}
