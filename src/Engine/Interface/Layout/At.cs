namespace Zarvel.Engine;

/// <summary>
/// Where a widget sits in its parent. Distances are measured inwards from the named edges, in units of a 1920 x 1080 screen.
/// </summary>
public readonly record struct At(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
{
    /// <summary>As a width or height: as large as the content.</summary>
    public const float Auto = -1;

    public static At TopLeft(float left = 0, float top = 0, float w = Auto, float h = Auto) => Point(0, 1, left, -top, w, h);

    public static At Top(float top = 0, float w = Auto, float h = Auto, float x = 0) => Point(0.5f, 1, x, -top, w, h);

    public static At TopRight(float right = 0, float top = 0, float w = Auto, float h = Auto) => Point(1, 1, -right, -top, w, h);

    public static At Left(float left = 0, float w = Auto, float h = Auto, float y = 0) => Point(0, 0.5f, left, y, w, h);

    /// <summary>In the middle, moved right by x and up by y.</summary>
    public static At Centre(float w = Auto, float h = Auto, float x = 0, float y = 0) => Point(0.5f, 0.5f, x, y, w, h);

    public static At Right(float right = 0, float w = Auto, float h = Auto, float y = 0) => Point(1, 0.5f, -right, y, w, h);

    public static At BottomLeft(float left = 0, float bottom = 0, float w = Auto, float h = Auto) => Point(0, 0, left, bottom, w, h);

    public static At Bottom(float bottom = 0, float w = Auto, float h = Auto, float x = 0) => Point(0.5f, 0, x, bottom, w, h);

    public static At BottomRight(float right = 0, float bottom = 0, float w = Auto, float h = Auto) => Point(1, 0, -right, bottom, w, h);

    /// <summary>Only a size, for a child that a row, column or grid places.</summary>
    public static At Sized(float w = Auto, float h = Auto) => Centre(w, h);

    public static At Fill(float inset = 0) => Fill(inset, inset, inset, inset);

    public static At Fill(float left, float top, float right, float bottom) =>
        new(Vector2.Zero, Vector2.One, new(0.5f), new Vector2(left - right, bottom - top) / 2, new(-left - right, -top - bottom));

    public static At FillTop(float h = Auto, float top = 0, float sides = 0) =>
        new(Vector2.UnitY, Vector2.One, new(0.5f, 1), new(0, -top), new(-2 * sides, h));

    public static At FillBottom(float h = Auto, float bottom = 0, float sides = 0) =>
        new(Vector2.Zero, Vector2.UnitX, new(0.5f, 0), new(0, bottom), new(-2 * sides, h));

    public static At FillLeft(float w = Auto, float left = 0, float ends = 0) =>
        new(Vector2.Zero, Vector2.UnitY, new(0, 0.5f), new(left, 0), new(w, -2 * ends));

    public static At FillRight(float w = Auto, float right = 0, float ends = 0) =>
        new(Vector2.UnitX, Vector2.One, new(1, 0.5f), new(-right, 0), new(w, -2 * ends));

    static At Point(float anchorX, float anchorY, float x, float y, float w, float h)
    {
        var anchor = new Vector2(anchorX, anchorY);
        return new At(anchor, anchor, anchor, new(x, y), new(w, h));
    }
}
