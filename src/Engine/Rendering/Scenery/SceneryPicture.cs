namespace Zarvel.Engine;

/// <summary>The merged meshes of a place.</summary>
/// <param name="Shadow">Plain shapes that throw its shadows.</param>
public sealed record SceneryPicture(IReadOnlyList<SceneryPart> Parts, Mesh Shadow)
{
    public PaintedFloor? Floor { get; init; }
}
