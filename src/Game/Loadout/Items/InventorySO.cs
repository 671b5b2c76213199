namespace Zarvel.Game.Loadout;

/// <summary>A list of kinds from which inventory items are made.</summary>
public abstract record InventorySO
{
    /// <summary>A new, owned item of the kind with this name, or none when the list has no such kind.</summary>
    public abstract InventoryItem? PrepairInventoryItem(string itemID);
}
