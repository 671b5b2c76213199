/*
 * Activates the items whose style equals that of the last known weapon and deactivates the rest,
 * on creation and at each weapon change.
 */
namespace Zarvel.Game.Hud;

/// <summary>Shows the surroundings of the crosshair that the weapon's style asks for.</summary>
public sealed class UICrosshairStyleSwitcher : BusComponent
{
    public required IReadOnlyList<StyleItem> _styleItems;
    WeaponSettingsSO? _weaponSettings;

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        // An event without a weapon keeps the last settings, so Round serves only until the first
        // weapon is known.
        _weaponSettings = e.Weapon?.Settings ?? _weaponSettings;
        Refresh();
    }

    public void Refresh()
    {
        var style = _weaponSettings?.CrosshairDisplayStyle ?? CrosshairDisplayStyle.Round;
        foreach (var item in _styleItems)
            item.StyleGameObject.Active = item.Style == style;
    }

    protected override void OnCreated()
    {
        Refresh();
        base.OnCreated();
    }

    public sealed record StyleItem(CrosshairDisplayStyle Style, Widget StyleGameObject);
}
