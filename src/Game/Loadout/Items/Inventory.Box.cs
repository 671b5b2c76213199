namespace Zarvel.Game.Loadout;

// The box, in which a living fighter's purchases wait unless the settings equip them at once, and the chests made from it.
public sealed partial class Inventory
{
    readonly List<BoxData> _box = [];

    [Subscribe]
    public void OnLocalSetToSwitchItemRequestEventEvent(LocalSetToSwitchItemRequestEvent e)
    {
        Log.Info("LocalSetToSwitchItemRequestEvent");
        Changeswitch(e.ItemId);
    }

    [Subscribe]
    public void OnLocalRemoveFromToSwitchItemRequestEvent(LocalRemoveFromToSwitchItemRequestEvent e) => Changeswitch(e.ItemId);

    [Subscribe]
    public void OnLocalRemoveFromTheBoxRequestEvent(LocalRemoveFromTheBoxRequestEvent e)
    {
        RemoveFromTheBox(e.ItemId);
        BroadCastInventory();
    }

    [Subscribe]
    public void OnDropItems(LocalDropRequestEvent e)
    {
        List<ItemData> dropped = [.. _box.Select(entry => ItemData.PrepairItemsToChest(entry.Item, entry.PreferredSlotIndex))];
        foreach (var entry in _box)
            RemoveFromInventory(entry.Item);
        foreach (var manager in _slotManagers.Values)
            manager.RemoveAllFromSwitch();

        Post(new LocalDropChestRequestEvent(_controller, dropped));
        _box.Clear();
        BroadCastInventory();
    }

    public void ServerAddItemsFromChest(ItemData[] items)
    {
        if (NotServer())
            return;

        TargtAddItemsFromChest(items);
    }

    [ToOne]
    void TargtAddItemsFromChest(ItemData[]? items)
    {
        if (Sent(items))
            return;

        foreach (var entry in items ?? [])
        {
            if (PrepairInventoryItem(entry.ItemType, entry.ItemId) is not { } item || !CheckIfCanAddItemToInventory(item))
                continue;

            _bought.Add(item);
            AddItemToInventory(item);
            TryToEquipItem(item, entry.PrefferedSlotIndex);
        }
        BroadCastInventory();
    }

    void TryToPutItemToBox(InventoryItem item)
    {
        if (ManagerOf(item.ItemType) is not { } manager || !manager.CheckIfCanAddItemToBox(item))
            return;

        if (manager.TryToSetItemToSwitch(item) is (true, var slot))
        {
            item.SetState(ItemState.InTheBox);
            _box.Add(new BoxData(slot, item));
        }
    }

    void RemoveFromTheBox(string itemId)
    {
        var index = _box.FindIndex(entry => entry.Item.ItemID == itemId);
        if (index < 0)
            return;

        var item = _box[index].Item;
        _box.RemoveAt(index);
        item.SetState(ItemState.Owned);
        foreach (var manager in _slotManagers.Values)
            manager.TryToRemoveFromTheSwitch(item);
    }

    /// <summary>Marks an equipped item to be replaced, or takes the mark back. A dead fighter simply takes the item off.</summary>
    void Changeswitch(string itemId)
    {
        if (FindOwned(itemId) is not { } item)
            return;

        if (item.ItemState == ItemState.SetToSwitch)
            item.SetState(ItemState.Equipped);
        else if (item.ItemState == ItemState.Equipped && IsAlive)
            item.SetState(ItemState.SetToSwitch);
        else if (item.ItemState == ItemState.Equipped)
            ManagerOf(item.ItemType)?.TryToUnEquipItem(item);
        BroadCastInventory();
    }
}
