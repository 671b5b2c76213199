namespace Zarvel.Game.Loadout;

/// <summary>An owned stack of grenades of one kind.</summary>
public sealed class GranadeItem(ItemState state, GrenadeType grenadeType) : InventoryItem(grenadeType.ToString(), state, ItemType.Granade)
{
    public GrenadeType GranadeType => grenadeType;
}
