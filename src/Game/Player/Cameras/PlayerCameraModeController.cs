/*
 * When the local fighter's model is loaded, both sub-controllers get their targets: the eyes from
 * the model, the shoulder from his camera pivot. SetCameraMode activates one of the two and
 * announces a change.
 */
namespace Zarvel.Game.Player;

/// <summary>Chooses between first and third person, and points both at the local fighter. Matches are played in third person.</summary>
public sealed class PlayerCameraModeController : BusComponent
{
    public required FPPSubCameraController FppCameraController { private get; init; }
    public required TPPSubCameraController TppCameraController { private get; init; }

    /// <summary>
    /// Starting from true makes the switch to third person in OnStarted count as a change, so it is
    /// announced.
    /// </summary>
    public bool UsingFppCamera { get; private set; } = true;

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        var pivot = e.PlayerTeamController.SceneObject.Need<LocalPlayerCameraController>().CameraContainer;
        var eyes = e.Model.FppContainer.Get<PlayerCameraTarget>(In.Children, inactive: true)
            ?? throw new InvalidOperationException($"No PlayerCameraTarget attached to FPP container in model {e.Model}");
        var shoulder = pivot.Get<PlayerCameraTarget>(In.Children)
            ?? throw new InvalidOperationException("No PlayerCameraTarget attached to camera container");
        // Both targets are looked up before either is set, so a missing one throws and leaves the
        // cameras as they were.
        FppCameraController.SetCameraTarget(eyes.SceneObject);
        TppCameraController.SetCameraTarget(shoulder.SceneObject);
        Post(new CameraTargetSetEvent(eyes));
    }

    public void SetCameraMode(bool fpp)
    {
        FppCameraController.SceneObject.Active = fpp;
        TppCameraController.SceneObject.Active = !fpp;
        if (fpp == UsingFppCamera)
            return;
        // Set before the event goes out, so that listeners who read the property find the new
        // mode.
        UsingFppCamera = fpp;
        Post(new PlayerCameraModeChangedEvent(fpp));
    }

    protected override void OnStarted() => SetCameraMode(fpp: false);
}
