/*
 * Keeps grenade stacks in four plain slots. The equip and unequip overrides let the base class do
 * the work and then broadcast the kinds now carried. Using a grenade lowers its stack, and an
 * empty stack is given up through a removal request.
 */
namespace Zarvel.Game.Loadout;

/// <summary>The carried grenades: counts their stacks down, and tells the thrower which kinds there are.</summary>
public sealed class GranadeSlotManager(GrenadeListSO grenadeList) : SlotManager
{
    const int SlotCount = 4;

    IEnumerable<GranadeItem> Grenades => EquippedItems.OfType<GranadeItem>();

    [Subscribe]
    public void OnLocalGranadeUsedEvent(LocalGrenadeUsedEvent e)
    {
        // Takes the first stack of that kind; without one, the event is ignored.
        if (Grenades.FirstOrDefault(item => item.GranadeType == e.Grenade) is not { } stack)
            return;

        stack.RemoveItem(1);
        // The slot is not emptied here; the request leaves that to its receiver.
        if (stack.Amount == 0)
            Post(new InventoryRemoveItemRequestEvent(stack));
    }

    /// <summary>The thrower only needs to know that a kind is there, so every amount reads 1.</summary>
    public void BroadCastGranates() => Post(new SetEquippedGrenades([.. Grenades.Select(item => new GrenadeData(item.GranadeType, 1))]));

    /// <summary>
    /// Matches the enum value's name exactly, else null.
    /// </summary>
    public GranadeSO? ItemIdToGrenade(string itemId) =>
        grenadeList.Grenades.FirstOrDefault(grenade => grenade.GranadeType.ToString() == itemId);

    public override (bool Success, int Index) TryToEquipItem(InventoryItem item, int prefferedSlotIndex) =>
        Announced(base.TryToEquipItem(item, prefferedSlotIndex));

    public override bool TryToUnEquipItem(InventoryItem item) => Announced(base.TryToUnEquipItem(item));

    public override (bool Success, int Index) TryToForceEquipItem(InventoryItem item, int prefferedSlotIndex, bool forceEquip) =>
        Announced(base.TryToForceEquipItem(item, prefferedSlotIndex, forceEquip));

    public override void UnEquipSlot(int slotIndex)
    {
        base.UnEquipSlot(slotIndex);
        BroadCastGranates();
    }

    protected override List<EquippmentSlot> MakeSlots() => [.. Enumerable.Range(0, SlotCount).Select(_ => new EquippmentSlot())];

    /// <summary>
    /// The argument is evaluated first, so the broadcast shows the slots after the attempt, even a
    /// refused one.
    /// </summary>
    T Announced<T>(T result)
    {
        BroadCastGranates();
        return result;
    }
}
