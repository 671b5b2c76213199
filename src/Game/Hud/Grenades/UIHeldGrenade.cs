/*
 * Keeps the last grenade taken and whether the thrower is out, which come in two separate events,
 * and redraws from both after either one. UIGrenadeItem posts the grenade first and the status
 * second, so the slot lights on the second.
 */
namespace Zarvel.Game.Hud;

/// <summary>While a grenade is in the hand, lights its slot and dims the gun's panel.</summary>
public sealed class UIHeldGrenade : BusComponent
{
    const float DimmedAlpha = 0.3f;

    public required (UIGrenadeItem Item, Widget Light)[] _slots;
    public required Widget _weaponPanel;
    GranadeSO? _grenade;
    bool _held;

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e)
    {
        _grenade = e.Settings;
        Show();
    }

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e)
    {
        _held = e.Status;
        Show();
    }

    void Show()
    {
        _weaponPanel.Alpha = _held ? DimmedAlpha : 1;
        foreach (var (item, light) in _slots)
            light.Active = _held && item.SO?.GranadeType == _grenade?.GranadeType;
    }
}
