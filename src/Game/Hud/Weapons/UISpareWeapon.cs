namespace Zarvel.Game.Hud;

/// <summary>The carried weapon that is not in hand, if there is one.</summary>
public class UISpareWeapon : BusComponent
{
    public required Widget _content;
    public required Picture _weaponImage;
    [Inject] WeaponsListSO _weapons = null!;
    SlotManager? _slots;
    WeaponSettingsSO.WeaponType? _inHand;

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        _slots = e.SlotManagers.GetValueOrDefault(ItemType.Weapon);
        Refresh();
    }

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        _inHand = e.Weapon?.Settings.Weapon;
        Refresh();
    }

    protected override void OnEnabled() => Refresh();

    void Refresh()
    {
        WeaponItem? spare = _slots?.EquippedItems.OfType<WeaponItem>().FirstOrDefault(item => item.WeaponType != _inHand);
        _content.Active = spare is not null;
        _weaponImage.Sprite = spare is null ? null : _weapons.GetWeaponSO(spare.WeaponType)?.WeaponSprite;
    }
}
