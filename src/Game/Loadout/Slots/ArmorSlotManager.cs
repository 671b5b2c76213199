namespace Zarvel.Game.Loadout;

/// <summary>A slot for each kind of bought armour. What the server has put on stays on until the fighter dies.</summary>
public sealed class ArmorSlotManager : SlotManager
{
    public override (bool Success, int Index) TryToEquipItem(InventoryItem item, int prefferedSlotIndex) =>
        item is ArmorItem armor ? TryToForceEquipItem(item, (int)armor.ArmorType, forceEquip: false) : Refused;

    public override bool TryToUnEquipItem(InventoryItem item) => false;

    public override void UnEquipSlot(int slotIndex)
    {
    }

    protected override List<EquippmentSlot> MakeSlots() => [.. Enum.GetValues<ArmorType>().Select(_ => new ArmorSlot(SlotState.Available))];
}

/// <summary>A slot for armour.</summary>
public sealed class ArmorSlot(SlotState state) : EquippmentSlot(state);
