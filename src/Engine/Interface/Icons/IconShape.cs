namespace Zarvel.Engine;

/// <summary>The signed distance from a point to a shape, negative inside.</summary>
public delegate float Distance(Vector2 point);

/// <summary>An icon on a grid that is 24 high, x right and y down.</summary>
public sealed class IconShape(string name, float width, Distance distance)
{
    public const float GridHeight = 24;

    public string Name => name;

    /// <summary>Width over height.</summary>
    public float Aspect => width / GridHeight;

    public Distance Distance => distance;
}
