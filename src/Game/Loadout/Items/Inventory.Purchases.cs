namespace Zarvel.Game.Loadout;

// Buying: the item joins the inventory at once, and the server is only told to take its price.
public sealed partial class Inventory
{
    const int DeveloperAmount = 1000;

    [Subscribe]
    public void OnBuyrequest(LocalBuyItemRequestEvent e)
    {
        if ((FindOwned(e.ItemId) ?? PrepairInventoryItem(e.ItemType, e.ItemId)) is not { } item)
            return;

        if (CheckIfCanAddItemToInventory(item))
            Buy(item, e);
        else
            Toggle(item);
        BroadCastInventory();
    }

    public void AddMoney() => CmdAddMoney(DeveloperAmount);

    public void RemoveMoney() => CmdAddMoney(-DeveloperAmount);

    public void AddFame() => Post(new AddFameEvent(DeveloperAmount, _identity.MappedNetId));

    [Command]
    public void CmdSpendMoneyRequest(int money)
    {
        if (Sent(money))
            return;

        if (money >= 0)
            Post(new SpendMoneyEvent(_identity.MappedNetId, money));
    }

    /// <summary>For developers; a release server ignores it.</summary>
    [Command]
    public void CmdAddMoney(int money)
    {
        if (Sent(money))
            return;

        if (App.Current.Setup.DevelopmentBuild)
            Post(new AddMoneyEvent(money, _identity.MappedNetId));
    }

    [Command]
    void CmdPutOnArmor(ArmorType armor)
    {
        if (Sent(armor))
            return;
        _controller.Vitals.PutOnArmor(armor);
    }

    void Buy(InventoryItem item, LocalBuyItemRequestEvent request)
    {
        if (ShopManager.Instance is not { } shop)
            return;

        var price = shop.GetPrice(request.ItemId);
        var useless = item is AmmoItem && !LacksRounds;
        if (useless || !shop.CanBuyItem(request.ItemId, _moneyManager.Money))
        {
            Post(new FailedToBuyItemEvent(request.ItemId, price));
            return;
        }

        CmdSpendMoneyRequest(price);
        var before = item.Amount;
        item.AddItem(1);
        _bought.Add(item);
        AddItemToInventory(item);
        (item as GranadeItem)?.CountAsBought(item.Amount - before);
        Post(new ItemBoughtEvent(request.ItemType, request.ItemId));
        if (item.ItemState != ItemState.Equipped)
            TryEquipAndBox(item);
    }

    /// <summary>Asking for what one owns already costs nothing: it takes the item off, or puts it on again.</summary>
    void Toggle(InventoryItem item)
    {
        switch (item.ItemState)
        {
            case ItemState.SetToSwitch:
                Changeswitch(item.ItemID);
                break;
            case ItemState.Equipped:
                ManagerOf(item.ItemType)?.TryToUnEquipItem(item);
                break;
            case ItemState.Owned:
                TryEquipAndBox(item);
                break;
        }
    }
}
