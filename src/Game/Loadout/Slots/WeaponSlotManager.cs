/*
 * Keeps a primary slot at index 0 and a secondary one at 1, and decides where a weapon goes.
 * Equipping tries the marked or preferred slot first and then searches through SlotFor, while
 * TryToSetItemToSwitch only leaves the weapon waiting in a slot. Slot changes come back as
 * InventorySlotUpdatedEvent, from which the weapon controller's list is rebuilt.
 */
namespace Zarvel.Game.Loadout;

/// <summary>The primary and the secondary weapon; tells the weapon controller whenever either changes.</summary>
public sealed class WeaponSlotManager(WeaponsListSO weaponData) : SlotManager
{
    IEnumerable<WeaponItem> Weapons => EquippedItems.OfType<WeaponItem>();

    [Subscribe]
    public void OnInventorySlotUpdatedEvent(InventorySlotUpdatedEvent e)
    {
        // Slots of other managers post the same event. Equip calls UnEquip first, so one
        // replacement posts it twice.
        if (e.Slot is WeaponSlot)
            OnSlotUpdated();
    }

    public void OnSlotUpdated()
    {
        List<int> indexes = [.. Weapons.Select(weapon => weaponData.GetIndexOfWeaponSo(weapon.WeaponType))];

        // The last weapon of the list is what a fighter holds who carries none.
        Post(new SetEquippedWeaponsEvent(indexes.Count > 0 ? indexes : [weaponData.WeaponsTppMode.Length - 1]));
    }

    /// <summary>Marks the slot's weapon to be replaced, or takes the mark back.</summary>
    public void OnOnSlotActionRequestEvent(int slotIndex)
    {
        // An index outside the list, an empty slot or an item in another state changes nothing.
        if (Slots.ElementAtOrDefault(slotIndex)?.EquippedItem is { ItemState: ItemState.Equipped or ItemState.SetToSwitch } item)
            item.SetState(item.ItemState == ItemState.Equipped ? ItemState.SetToSwitch : ItemState.Equipped);
    }

    public WeaponSlot? GetWeaponEmptySlot(WeaponItem weapon) => SlotFor(weapon, HasRoom);

    /// <summary>
    /// Stricter than the empty-slot search: the slot must also have no item waiting.
    /// </summary>
    public WeaponSlot? GetWeaponSwitchSlot(WeaponItem weapon) => SlotFor(weapon, slot => slot.IsFreeForSwitch);

    public bool IsWeaponInSlot(WeaponSettingsSO.WeaponType kind) => Weapons.Any(weapon => weapon.WeaponType == kind);

    public WeaponSettingsSO? ItemIdToWeapon(string itemId) =>
        weaponData.WeaponsTppMode.FirstOrDefault(weapon => weapon.Weapon.ToString() == itemId);

    public override (bool Success, int Index) TryToEquipItem(InventoryItem item, int prefferedSlotIndex)
    {
        if (item is not WeaponItem weapon || !HasSlot(prefferedSlotIndex))
            return Refused;

        // A marked slot takes precedence over the preferred one.
        var marked = FirstSlot(slot => slot.IsMarkedToSwitch);
        var wanted = (WeaponSlot)Slots[marked < 0 ? prefferedSlotIndex : marked];
        // A primary weapon may go into the secondary slot while no primary weapon is held.
        var mayStandIn = weapon.WeaponSlotType == WeaponSlotType.Primary
            && Weapons.All(held => held.WeaponSlotType != WeaponSlotType.Primary);
        // With nothing held and slot 1 preferred, a primary weapon lands in slot 1. Equip must be
        // forced there, because WeaponSlot.Fits would refuse it.
        if ((wanted.WeaponSlotType == weapon.WeaponSlotType || mayStandIn) && HasRoom(wanted))
            return (wanted.Equip(item, true), prefferedSlotIndex);

        // A side arm with slot 0 preferred ends up here: it gets slot 1 if that has room, else
        // slot 0.
        if (GetWeaponEmptySlot(weapon) is { } empty)
            return (empty.Equip(item, false), IndexOf(empty));

        Log.Info($"Couldn't Find Proper Empty Slot for {item.ItemID}.Cannot Equipp Item");
        return Refused;
    }

    /// <summary>
    /// With both slots free, a side arm counts 2 and a primary weapon 1.
    /// </summary>
    public override int GetAvaialableSlots(InventoryItem item) =>
        item is WeaponItem weapon ? Slots.Cast<WeaponSlot>().Count(slot => slot.IsFreeForSwitch && slot.Fits(weapon)) : 0;

    public override bool CheckIfCanAddItemToBox(InventoryItem item) => GetAvaialableSlots(item) > 0;

    public override (bool Success, int Index) TryToSetItemToSwitch(InventoryItem item) =>
        SetToSwitch(item, item is WeaponItem weapon ? IndexOf(GetWeaponSwitchSlot(weapon)) : -1);

    /// <summary>
    /// The order fixes the slot numbers.
    /// </summary>
    protected override List<EquippmentSlot> MakeSlots() =>
        [new WeaponSlot(SlotState.Available, WeaponSlotType.Primary), new WeaponSlot(SlotState.Available, WeaponSlotType.Secondary)];

    static bool HasRoom(EquippmentSlot slot) => !slot.IsEquipped || slot.IsMarkedToSwitch;

    /// <summary>A usable slot of the weapon's own type, else a usable primary one, else none.</summary>
    WeaponSlot? SlotFor(WeaponItem weapon, Predicate<EquippmentSlot> usable)
    {
        return FirstOf(weapon.WeaponSlotType) ?? FirstOf(WeaponSlotType.Primary);

        WeaponSlot? FirstOf(WeaponSlotType type) =>
            Slots.Cast<WeaponSlot>().FirstOrDefault(slot => slot.WeaponSlotType == type && usable(slot));
    }

    /// <summary>
    /// Compares references; null gives -1, which SetToSwitch turns into a failure.
    /// </summary>
    int IndexOf(WeaponSlot? wanted) => FirstSlot(slot => slot == wanted);
}
