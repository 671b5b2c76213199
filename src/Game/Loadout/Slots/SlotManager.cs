namespace Zarvel.Game.Loadout;

/// <summary>The slots for one kind of item. A slot's place in the list is its number everywhere.</summary>
public abstract class SlotManager
{
    protected static readonly (bool Success, int Index) Refused = (false, -1);

    List<EquippmentSlot> _slots = [];

    public IReadOnlyList<EquippmentSlot> Slots => _slots;

    public void Initilize() => Register(this);

    public void DeInitilize() => UnRegister(this);

    /// <summary>Replaces the slots by fresh ones; the items that were in them keep their states.</summary>
    public void InitilizeSlots() => _slots = MakeSlots();

    public void ClearInventory() => InitilizeSlots();

    /// <summary>Equips into the first slot that has room. The preferred index must exist, but does not pick the slot.</summary>
    public virtual (bool Success, int Index) TryToEquipItem(InventoryItem item, int prefferedSlotIndex)
    {
        var index = HasSlot(prefferedSlotIndex) ? FirstSlot(slot => slot.IsAvaialableToSwitch) : -1;
        return index < 0 ? Refused : (_slots[index].Equip(item, false), index);
    }

    /// <summary>Empties the given slot and equips into it.</summary>
    public virtual (bool Success, int Index) TryToForceEquipItem(InventoryItem item, int prefferedSlotIndex, bool forceEquip)
    {
        if (!HasSlot(prefferedSlotIndex))
            return Refused;

        var slot = _slots[prefferedSlotIndex];
        if (slot.IsEquipped)
            slot.UnEquip();
        return (slot.Equip(item, forceEquip), prefferedSlotIndex);
    }

    /// <summary>Takes off this very item; another of the same kind does not count.</summary>
    public virtual bool TryToUnEquipItem(InventoryItem item) => _slots.Find(slot => slot.EquippedItem == item)?.UnEquip() ?? false;

    public virtual void UnEquipSlot(int slotIndex) => _slots[slotIndex].UnEquip();

    public virtual int GetAvaialableSlots(InventoryItem item) => 0;

    public virtual bool CheckIfCanAddItemToBox(InventoryItem item) => _slots.Exists(slot => slot.IsFreeForSwitch);

    public virtual (bool Success, int Index) TryToSetItemToSwitch(InventoryItem item) =>
        SetToSwitch(item, FirstSlot(slot => slot.IsFreeForSwitch));

    /// <summary>A press on a slot, for the kinds of items that answer one.</summary>
    public virtual void SlotActionRequest(int slotIndex)
    {
    }

    public void RemoveAllFromSwitch() => _slots.ForEach(slot => slot.RemoveSwitch());

    public void TryToRemoveFromTheSwitch(InventoryItem item) => _slots.Find(slot => slot.ToSwitchItem == item)?.RemoveSwitch();

    public int GetEquippedItemsCount() => EquippedItems.Count();

    /// <summary>The items in the order of their slots.</summary>
    public IEnumerable<InventoryItem> EquippedItems => _slots.Where(slot => slot.IsEquipped).Select(slot => slot.EquippedItem!);

    protected abstract List<EquippmentSlot> MakeSlots();

    protected bool HasSlot(int index) => index >= 0 && index < _slots.Count;

    protected int FirstSlot(Predicate<EquippmentSlot> wanted) => _slots.FindIndex(wanted);

    protected (bool Success, int Index) SetToSwitch(InventoryItem item, int index)
    {
        if (index < 0)
            return (false, 0);

        _slots[index].SetToSwitchItem(item);
        return (true, index);
    }
}
