namespace Zarvel.Game.Input;

/// <summary>Shows the crosshair of the grenade in hand.</summary>
public sealed class UIGrenadeCrosshair : BusComponent
{
    public required Picture _crosshair;

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e) => _crosshair.Sprite = e.Settings.Crosshair;
}
