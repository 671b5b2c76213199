/*
 * Copies sprite and name from each weapon change into the widgets; with no weapon the name is
 * cleared and the default sprite stands in.
 */
namespace Zarvel.Game.Hud;

/// <summary>The picture and name of the weapon in hand.</summary>
public sealed class UICurrentWeaponImage : BusComponent
{
    public required Picture _weaponImage;
    public Label? _weaponName;
    public Sprite? _defaultSprite;

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        SetSprite(e.Weapon?.Settings.WeaponSprite);
        _weaponName?.Text = e.Weapon?.Settings.WeaponName ?? "";
    }

    public void SetSprite(Sprite? sprite) => _weaponImage.Sprite = sprite ?? _defaultSprite;

    protected override void OnCreated()
    {
        // Shows the default sprite until a weapon event arrives.
        SetSprite(null);
        base.OnCreated();
    }
}
