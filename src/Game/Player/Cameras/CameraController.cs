/*
 * Two events about the player's mode lead to SetCameraForType, which walks the configured list and
 * leaves active only the rigs whose type matches.
 */
namespace Zarvel.Game.Player;

/// <summary>Switches to the camera rig of the local player's mode: playing, dead or spectating.</summary>
public sealed class CameraController : BusComponent
{
    public required CameraForType[] CameraControllers { private get; init; }

    [Subscribe]
    public void OnBeforePlayerSpawn(BeforePlayerSpawnEvent e) => SetCameraForType(e.PlayerSpawnType);

    [Subscribe]
    public void OnPlayerModeChanged(PlayerModeChangedEvent e) => SetCameraForType(e.PlayerSpawnType);

    /// <summary>
    /// Several rigs may share a type; a type without an entry switches every rig off.
    /// </summary>
    public void SetCameraForType(PlayerSpawnType type)
    {
        Log.Info($"SetCameraForType -> {type}");
        foreach (var rig in CameraControllers)
            rig.CameraController.Active = rig.PlayerSpawnType == type;
    }

    public readonly record struct CameraForType(PlayerSpawnType PlayerSpawnType, SceneObject CameraController);
}
