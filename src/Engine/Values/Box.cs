namespace Zarvel.Engine;

/// <summary>A box along the axes, by its centre and half its size.</summary>
public readonly record struct Box(Vector3 Centre, Vector3 Half)
{
    public Vector3 Min => Centre - Half;

    public Vector3 Max => Centre + Half;

    public Vector3 Size => Half * 2;

    public static Box Between(Vector3 a, Vector3 b) => new((a + b) / 2, Vector3.Abs(b - a) / 2);

    public bool Contains(Vector3 point) => Vector3.LessThanOrEqualAll(Vector3.Abs(point - Centre), Half);

    public bool Intersects(Box other) => Vector3.LessThanOrEqualAll(Vector3.Abs(other.Centre - Centre), Half + other.Half);

    public Vector3 ClosestPoint(Vector3 point) => Vector3.Clamp(point, Min, Max);

    public Box Including(Box other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest box along the axes around this one once it is moved, turned and scaled.</summary>
    public Box Transformed(in Matrix4x4 by) => new(
        Vector3.Transform(Centre, by),
        Vector3.Abs(new(by.M11, by.M12, by.M13)) * Half.X + Vector3.Abs(new(by.M21, by.M22, by.M23)) * Half.Y +
        Vector3.Abs(new(by.M31, by.M32, by.M33)) * Half.Z);
}
