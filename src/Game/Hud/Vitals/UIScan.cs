namespace Zarvel.Game.Hud;

/// <summary>The warning that is shown while the local player is scanned.</summary>
public sealed class UIScan : BusComponent
{
    [Subscribe]
    public void OnLocalPlayerScanned(LocalPlayerScannedEvent e) => SceneObject.Active = e.ScanStatus;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.Active = false;
    }
}
