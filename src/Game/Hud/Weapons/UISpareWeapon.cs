/*
 * Joins two events, the inventory's slots and the weapon in hand, which may come in either order,
 * and shows the first equipped weapon whose type differs from the one in hand.
 */
namespace Zarvel.Game.Hud;

/// <summary>The carried weapon that is not in hand, if there is one.</summary>
public sealed class UISpareWeapon : BusComponent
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
        var spare = Spare();
        _content.Active = spare is not null;
        _weaponImage.Sprite = spare is null ? null : _weapons.GetWeaponSO(spare.WeaponType)?.WeaponSprite;
    }

    WeaponItem? Spare()
    {
        // Before an inventory event _slots is null; comparing with a null count is false, so the
        // loop does not run.
        for (var i = 0; i < _slots?.Slots.Count; i++)
        {
            // With nothing in hand _inHand is null, so the first equipped weapon is the spare.
            if (_slots.Slots[i] is { IsEquipped: true, EquippedItem: WeaponItem item } && item.WeaponType != _inHand)
                return item;
        }
        return null;
    }
}
