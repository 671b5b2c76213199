namespace Zarvel.Game.Loadout;

/// <summary>A base for widgets whose press does what suits the state of their item; the actions are left to subclasses.</summary>
public class UIShopItem : BusComponent
{
    public virtual string ItemId => "";

    public ItemState ItemState { get; private set; }

    [Subscribe]
    public virtual void OnInventoryUpdated(InventoryUpdatedEvent e) => SetState(OwnedIn(e)?.ItemState ?? ItemState.NotOwned);

    public virtual void OnButtonPressed()
    {
        if (ItemState == ItemState.NotOwned)
            OnBuyItem();
        else if (ItemState == ItemState.Owned)
            SetToDropItem();
    }

    public virtual void SetState(ItemState itemState)
    {
        ItemState = itemState;
        UpdateUIState();
    }

    protected virtual void OnBuyItem() { }

    protected virtual void OnSetToSwitchItem() { }

    protected virtual void SetToDropItem() { }

    protected virtual void EquipItem() { }

    protected virtual void UpdateUIState() { }

    protected InventoryItem? OwnedIn(InventoryUpdatedEvent e) => e.OwnedItems.FirstWith(ItemId, item => item.ItemID);
}

/// <summary>Follows the state of one weapon, and keeps the last one when the weapon is gone.</summary>
public sealed class UIWeaponItem : UIShopItem
{
    public required Widget _header;
    public Widget? _switchIcon;

    public WeaponSettingsSO.WeaponType Weapon { get; private set; }

    public override string ItemId => Weapon.ToString();

    public override void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        if (OwnedIn(e) is { } item)
            SetState(item.ItemState);
    }

    public void InitData(WeaponSettingsSO.WeaponType weaponType, bool headerActive) =>
        (Weapon, _header.Active) = (weaponType, headerActive);
}
