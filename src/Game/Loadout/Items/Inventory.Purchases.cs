namespace Zarvel.Game.Loadout;

// Buying: the item joins the inventory at once, and the server is only told to take its price.
public sealed partial class Inventory
{
    const int DeveloperAmount = 1000;

    /// <summary>What the server is yet to take of his money. Whoever clicks faster than his line has spent it all the same.</summary>
    int _due;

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
        ConfirmSpending(money);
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

    [ToOne]
    void ConfirmSpending(int money)
    {
        if (Sent(money))
            return;
        _due -= money;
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
        if (useless || !shop.CanBuyItem(request.ItemId, _moneyManager.Money - _due))
        {
            Post(new FailedToBuyItemEvent(request.ItemId, price));
            return;
        }

        _due += price;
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
