namespace Zarvel.Game.Match;

/// <summary>A piece of scenery that can wear the colour of a zone's owner.</summary>
public sealed class DominationObject : Component
{
    public Material[]? NeutralMaterials { get; init; }
    public Material[]? BlueMaterials { get; init; }
    public Material[]? RedMaterials { get; init; }

    /// <summary>That of its own object, unless another is given.</summary>
    public Renderer? MeshRenderer { get => field ??= Get<Renderer>(); init; }

    public bool ApplyZoneColor { get; init; } = true;
    public Ownership Ownership { get; private set; }
    public Vector3 Center => SceneObject.Position;

    public void SetOwnership(Ownership ownership)
    {
        if (MeshRenderer is not { } renderer)
            return;
        Ownership = ownership;
        renderer.SharedMaterials = ownership.Pick(BlueMaterials, RedMaterials, NeutralMaterials) ?? renderer.SharedMaterials;
    }
}
