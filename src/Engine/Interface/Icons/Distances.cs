/*
 * Builds functions that tell how far a point is from a shape's edge, negative inside. Disc, Ring
 * and Box work by formula, while Line, Polygon and Outline run through straight pieces in
 * ToPieces. Arc joins a Ring with two round ends.
 */
namespace Zarvel.Engine;

/// <summary>Signed distances of the plane shapes that icons and letters are made of.</summary>
public static class Distances
{
    public static Distance Disc(Vector2 centre, float radius) => point => Vector2.Distance(point, centre) - radius;

    public static Distance Ring(Vector2 centre, float radius, float width) =>
        point => Math.Abs(Vector2.Distance(point, centre) - radius) - width / 2;

    public static Distance Box(Vector2 min, Vector2 max, float corner) => point =>
    {
        // Measured from a box shrunk by the corner radius, which is taken off again at the end.
        // For a box from (0, 0) to (10, 10) with corner 2, the point (13, 5) gives q = (5, -3) and
        // so 5 - 2 = 3.
        var q = Vector2.Abs(point - (min + max) / 2) - (max - min) / 2 + new Vector2(corner);
        return Math.Min(Math.Max(q.X, q.Y), 0) + Vector2.Max(q, Vector2.Zero).Length() - corner;
    };

    /// <summary>An open line with round ends and joints.</summary>
    public static Distance Line(Vector2[] points, float width)
    {
        var pieces = points.Zip(points.Skip(1)).ToArray();
        // A line that crosses itself can wind around a point and make the distance negative; Abs
        // undoes that.
        return point => Math.Abs(ToPieces(pieces, point)) - width / 2;
    }

    public static Distance Polygon(Vector2[] corners, float grown) =>
        Outline([.. corners.Zip(corners.Skip(1).Append(corners[0]))], grown);

    /// <summary>Closed contours; inside is where they wind around the point.</summary>
    public static Distance Outline((Vector2 From, Vector2 To)[] pieces, float grown = 0) => point => ToPieces(pieces, point) - grown;

    /// <summary>A part of a ring with round ends; degrees run clockwise from the top, with y down.</summary>
    public static Distance Arc(Vector2 centre, float radius, float width, float from, float to)
    {
        Vector2 PointAt(float degrees) => centre + radius * new Vector2(float.SinPi(degrees / 180), -float.CosPi(degrees / 180));
        var (ring, start, end) = (Ring(centre, radius, width), PointAt(from), PointAt(to));
        return point =>
        {
            var degrees = float.RadiansToDegrees(MathF.Atan2(point.X - centre.X, centre.Y - point.Y));
            // Adding 720 keeps the remainder positive for a from of up to 540. An arc from 300 to
            // 420 holds the top: (0 - 300 + 720) % 360 = 60, which is within 120.
            var within = (degrees - from + 720) % 360 <= to - from;
            return within ? ring(point) : Math.Min(Vector2.Distance(point, start), Vector2.Distance(point, end)) - width / 2;
        };
    }

    static float ToPieces((Vector2 From, Vector2 To)[] pieces, Vector2 point)
    {
        var nearest = float.MaxValue;
        var winding = 0;
        foreach (var (from, to) in pieces)
        {
            Vector2 along = to - from, offset = point - from;
            // The lower bound keeps a piece of no length from dividing by zero.
            var share = Math.Clamp(Vector2.Dot(offset, along) / Math.Max(along.LengthSquared(), 1e-12f), 0, 1);
            nearest = Math.Min(nearest, (offset - along * share).LengthSquared());
            // Counts pieces crossed by a ray towards greater x, plus or minus by direction. As
            // only one end may be level with the point or below it in value, a shared corner is
            // not counted twice and level pieces are left out. A hole therefore needs a contour
            // that runs the other way round.
            if (from.Y <= point.Y != to.Y <= point.Y && along.X * offset.Y > along.Y * offset.X == along.Y > 0)
                winding += along.Y > 0 ? 1 : -1;
        }

        return winding == 0 ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }
}
