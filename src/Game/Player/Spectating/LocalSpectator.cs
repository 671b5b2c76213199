namespace Zarvel.Game.Player;

/// <summary>The spectator that a fighter's owner uses between death and respawn.</summary>
public sealed class LocalSpectator : Spectator
{
    public SpectatorCameraController CameraController => field ??= SceneObject.Need<SpectatorCameraController>();

    public void ResetTransform(Vector3 position, Vector3 eulerAngles)
    {
        SceneObject.Position = position;
        CameraController.Container.Angles = eulerAngles;
        CameraController.SetNoramlizedPosition(SpectatorCameraController.StartPosition);
    }

    // Its owner is a player, and the interface stays a player's.
    protected override void OnStartAuthority()
    {
    }
}
