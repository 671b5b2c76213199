namespace Zarvel.Game.Combat;

/// <summary>The networked mark of a teleport. It stays where it was spawned, whoever made the jump.</summary>
public sealed class TeleportEffect : NetworkComponent
{
    public void SetPlayer(SceneObject parent)
    {
    }
}
