namespace Zarvel.Game.Loadout;

/// <summary>An item as it is dropped, or handed to a fighter over the network.</summary>
public readonly record struct ItemData(string ItemId, ItemType ItemType, int PrefferedSlotIndex)
{
    public static ItemData PrepairItemsToChest(InventoryItem item, int prefferedSlotIndex) =>
        new(item.ItemID, item.ItemType, prefferedSlotIndex);
}
