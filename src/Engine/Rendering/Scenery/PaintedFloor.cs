namespace Zarvel.Engine;

/// <summary>A flat floor whose lines and shading come from one map, which is spread over the bounds of its mesh.</summary>
/// <param name="Texels">
/// Four bytes each, in rows from -z: openness; nearness to line paint and to accent paint, where 128 is the paint's edge;
/// the mix from <see cref="Dark"/> to <see cref="Light"/>.
/// </param>
public sealed record PaintedFloor(Mesh Mesh, int Width, int Height, byte[] Texels)
{
    public required Vector3 Light { get; init; }
    public required Vector3 Dark { get; init; }
    public required Vector3 Line { get; init; }
    public required Vector3 Accent { get; init; }
}
