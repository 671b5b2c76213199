namespace Zarvel.Engine;

/// <summary>What moves an axis: a pair of keys (giving -1, 0 or 1), or the mouse along "X" or "Y".</summary>
public sealed record NamedAxis
{
    public string? Negative { get; init; }
    public string? Positive { get; init; }
    public string? Mouse { get; init; }
    public float PerPixel { get; init; }

    internal float FromMouse(Vector2 pixels) => PerPixel * Mouse switch
    {
        "X" => pixels.X,
        "Y" => pixels.Y,
        _ => 0,
    };
}
