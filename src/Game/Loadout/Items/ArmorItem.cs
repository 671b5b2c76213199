namespace Zarvel.Game.Loadout;

/// <summary>Bought armour.</summary>
public sealed class ArmorItem(string itemID, ItemState state) : InventoryItem(itemID, state, ItemType.Armor)
{
    public ArmorType ArmorType => Enum.Parse<ArmorType>(ItemID);
}
