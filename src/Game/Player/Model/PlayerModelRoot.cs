namespace Zarvel.Game.Player;

/// <summary>Marks the root of a character's model.</summary>
public sealed class PlayerModelRoot : Component
{
    public required SceneObject SkinnedMeshObject { get; init; }

    /// <summary>Cameras offer each model a turn of its own; ours face the same way under all of them.</summary>
    public void Rotate(float rotation)
    {
    }
}
