namespace Zarvel.Game.Loadout;

/// <summary>A refill of ammunition, used up by equipping it.</summary>
public sealed class AmmoItem(string itemID, ItemState state) : InventoryItem(itemID, state, ItemType.Ammo)
{
    public const string Id = "ammo";
}
