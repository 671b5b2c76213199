namespace Zarvel.Game.Loadout;

/// <summary>A place in which a fighter carries one item.</summary>
public class EquippmentSlot(SlotState state = SlotState.Available)
{
    public SlotState SlotState { get; private set; } = state;

    public InventoryItem? EquippedItem { get; private set; }

    /// <summary>An item bought while alive that waits to replace the equipped one.</summary>
    public InventoryItem? ToSwitchItem { get; private set; }

    public bool IsEquipped => EquippedItem is { ItemID.Length: > 0 };

    public bool IsSwitchWeaponSet => ToSwitchItem is { ItemID.Length: > 0 };

    /// <summary>Whether the item in it is marked to give way to another.</summary>
    public bool IsMarkedToSwitch => IsEquipped && EquippedItem?.ItemState == ItemState.SetToSwitch;

    public bool IsAvaialableToSwitch => IsEquipped ? IsMarkedToSwitch : !IsSwitchWeaponSet;

    public bool IsFreeForSwitch => IsAvaialableToSwitch && !IsSwitchWeaponSet;

    public void SetToSwitchItem(InventoryItem item) => ToSwitchItem = item;

    public void RemoveSwitch() => ToSwitchItem = null;

    /// <summary>Takes off whatever is in the slot and puts the item there.</summary>
    public virtual bool Equip(InventoryItem item, bool forceEquip)
    {
        UnEquip();
        EquippedItem = item;
        item.SetState(ItemState.Equipped);
        Post(new InventorySlotEquippedEvent(this));
        Post(new InventorySlotUpdatedEvent(this));
        return true;
    }

    public bool UnEquip()
    {
        EquippedItem?.SetState(ItemState.Owned);
        SlotState = SlotState.Available;
        EquippedItem = null;
        ToSwitchItem = null;
        Post(new InventorySlotUnEquippedEvent(this));
        Post(new InventorySlotUpdatedEvent(this));
        return true;
    }
}
