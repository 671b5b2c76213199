namespace Zarvel.Game.Player;

/// <summary>The spectator that a fighter's owner uses between death and respawn.</summary>
public sealed class LocalSpectator : Spectator
{
    const float StartHeightShare = 0.3f;

    public SpectatorCameraController CameraController => field ??= SceneObject.Need<SpectatorCameraController>();

    public void ResetTransform(Vector3 position, Vector3 eulerAngles)
    {
        SceneObject.Position = position;
        CameraController.Container.Angles = eulerAngles;
        CameraController.SetNoramlizedPosition(StartHeightShare);
    }

    // Its owner is a player, and the interface stays a player's.
    protected override void OnStartAuthority()
    {
    }
}
