namespace Zarvel.Game.Loadout;

/// <summary>One thing that a fighter owns; the owned list, the slots and the box share it by reference.</summary>
public class InventoryItem(string itemID, ItemState state, ItemType type = ItemType.Weapon)
{
    /// <summary>The name of the item's kind.</summary>
    public string ItemID => itemID;

    public ItemType ItemType => type;

    public ItemState ItemState { get; private set; } = state;

    public int Amount { get; private set; }

    public void SetAmount(int amount) => Amount = amount;

    public void AddItem(int amount) => Amount += amount;

    public void RemoveItem(int amount) => Amount = Math.Max(0, Amount - amount);

    public void SetState(ItemState newState) => ItemState = newState;
}
