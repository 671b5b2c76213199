namespace Zarvel.Game.Player;

/// <summary>The spectator's two cameras: one on his pivot for free flight, one behind it for following a player.</summary>
public sealed class SpectatorSubCameraController : BusComponent
{
    public required VirtualCamera FppCamera { private get; init; }
    public required VirtualCamera TppCamera { private get; init; }

    [Subscribe]
    public void OnSetCamerasTarget(SetCamerasTargetEvent e) =>
        FppCamera.Follow = FppCamera.LookAt = TppCamera.Follow = TppCamera.LookAt = e.Target;

    [Subscribe]
    public void OnSetSpectatorCameraType(SetSpectatorCameraTypeEvent e) => Show(e.CameraType);

    protected override void OnEnabled() => Show(SpectatorCameraType.Fpp);

    void Show(SpectatorCameraType type)
    {
        FppCamera.SceneObject.Active = type == SpectatorCameraType.Fpp;
        TppCamera.SceneObject.Active = type == SpectatorCameraType.Tpp;
    }
}
