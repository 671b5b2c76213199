namespace Zarvel.Content;

/// <summary>The outline of a mark on the floor.</summary>
sealed class FloorFigure(FloorMark mark)
{
    const float HatchStep = 0.6f;

    readonly (Vector2 Middle, Vector2 Size)[] _strokes =
        mark.Mark == FloorMark.Shape.Number ? [.. StrokeDigits.Strokes($"{Arena.ZoneAt(mark.At.Y) * 10}", mark.Size[0])] : [];

    // Numbers are upright for the team whose picture this is, also those on the far side.
    readonly Matrix3x2 _unturn = Matrix3x2.CreateRotation(mark.Mark == FloorMark.Shape.Number ? 0 : float.DegreesToRadians(mark.Turn));

    public FloorMark.Tone Paint => mark.Paint;

    /// <summary>How far a point lies outside the paint; negative inside.</summary>
    public float Distance(Vector2 point)
    {
        var local = Vector2.TransformNormal(point - mark.At, _unturn);
        var (first, second) = (mark.Size[0], mark.Size.Length > 1 ? mark.Size[1] : 0);
        return mark.Mark switch
        {
            FloorMark.Shape.Rect => Rectangle(local, new(first, second)),
            FloorMark.Shape.Ring => MathF.Abs(local.Length() - first) - second / 2,
            FloorMark.Shape.Disc => local.Length() - first,
            FloorMark.Shape.Dashes => MathF.Max(Rectangle(local, new(first, second)), Stripes(local.X, mark.Size[2])),
            FloorMark.Shape.Hatch =>
                MathF.Max(Rectangle(local, new(first, second)), Stripes((local.X + local.Y) * MathF.Sqrt(0.5f), HatchStep)),
            _ => Number(local),
        };
    }

    float Number(Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (middle, size) in _strokes)
            nearest = MathF.Min(nearest, Rectangle(point - middle, size));
        return nearest;
    }

    static float Rectangle(Vector2 point, Vector2 size)
    {
        var outside = Vector2.Abs(point) - size / 2;
        return MathF.Max(outside.X, outside.Y);
    }

    static float Stripes(float along, float step) => MathF.Abs(along - MathF.Round(along / step) * step) - step / 4;
}
