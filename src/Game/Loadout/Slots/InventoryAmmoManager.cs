/*
 * Posts a refill request on each equip call and still answers Refused, since no slot takes the
 * item.
 */
namespace Zarvel.Game.Loadout;

/// <summary>Ammunition has no slots: equipping it refills the weapon in hand.</summary>
public sealed class InventoryAmmoManager : SlotManager
{
    public override (bool Success, int Index) TryToEquipItem(InventoryItem item, int prefferedSlotIndex)
    {
        Post(new LocalRefillAmmoRequestEvent());
        return Refused;
    }

    /// <summary>
    /// Succeeds without storing anything; index 0 names no slot here.
    /// </summary>
    public override (bool Success, int Index) TryToSetItemToSwitch(InventoryItem item) => (true, 0);

    public override bool CheckIfCanAddItemToBox(InventoryItem item) => true;

    protected override List<EquippmentSlot> MakeSlots() => [];
}
