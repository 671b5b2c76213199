namespace Zarvel.Game.Menus;

/// <summary>Switches the main menu between its own cameras and the armory's.</summary>
public sealed class MainClientCameraController : BusComponent
{
    public required SceneObject _defaultCameras;
    public required ArmoryCameraController _armoryCameraController;

    [Subscribe]
    public void OnArmoryViewSelected(ArmoryViewSelectedEvent e)
    {
        Switch(defaultCameras: false, armory: true);
        _armoryCameraController.SetCameraView(e.Armory);
    }

    [Subscribe]
    public void OnExitArmoryView(ExitArmoryViewEvent e) => TurnOnDefaultCameras();

    public void TurnOnDefaultCameras() => Switch(defaultCameras: true, armory: false);

    /// <summary>For the league display, while its own camera runs.</summary>
    public void TurnOffCameras() => Switch(defaultCameras: false, armory: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        TurnOnDefaultCameras();
    }

    void Switch(bool defaultCameras, bool armory)
    {
        _defaultCameras.Active = defaultCameras;
        _armoryCameraController.SceneObject.Active = armory;
    }
}
