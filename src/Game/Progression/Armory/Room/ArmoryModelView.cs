namespace Zarvel.Game.Progression;

/// <summary>The model of a gun or grenade, in its own colours or dull while it is not the player's.</summary>
public sealed class ArmoryModelView : Component
{
    public required RendererGroup[] _unlockedMaterials;
    public required RendererGroup[] _lockedMaterials;

    public void SetView(bool unlocked)
    {
        foreach (var (renderer, materials) in unlocked ? _unlockedMaterials : _lockedMaterials)
            renderer.SharedMaterials = materials;
    }

    /// <summary>What one renderer wears in a look.</summary>
    public sealed record RendererGroup(Renderer Renderer, Material[] Materials);
}
