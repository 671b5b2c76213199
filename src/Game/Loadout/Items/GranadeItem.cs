namespace Zarvel.Game.Loadout;

/// <summary>An owned stack of grenades of one kind.</summary>
public sealed class GranadeItem(ItemState state, GrenadeType grenadeType) : InventoryItem(grenadeType.ToString(), state, ItemType.Granade)
{
    int _bought;

    public GrenadeType GranadeType => grenadeType;

    /// <summary>How many of the stack were paid for. Those that came with the hero are thrown first.</summary>
    public int Bought => Math.Min(_bought, Amount);

    /// <summary>For grenades that have just been added to the stack.</summary>
    public void CountAsBought(int added) => _bought = Math.Min(_bought, Amount - added) + added;

    public void KeepOnlyBought() => SetAmount(_bought = Bought);
}
