namespace Zarvel.Game.Loadout;

// Buying: the item joins the inventory at once, and the server is only told to take its price.
public sealed partial class Inventory
{
    const int DeveloperAmount = 1000;

    /// <summary>On the server: the armour that was put on in this life.</summary>
    readonly HashSet<ArmorType> _wornArmor = [];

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

    /// <summary>Light armour mends half of the fighter's full armour, heavy armour all of it; each once a life.</summary>
    [Command]
    void CmdPutOnArmor(ArmorType armor)
    {
        if (Sent(armor))
            return;

        var vitals = _controller.Vitals;
        if (_wornArmor.Add(armor))
            vitals.AddArmor(armor == ArmorType.armor1 ? vitals.MaxArmor / 2 : vitals.MaxArmor);
    }

    protected override void OnStartServer() => _controller.Vitals.AliveStatusUpdatedEvent += _wornArmor.Clear;

    void Buy(InventoryItem item, LocalBuyItemRequestEvent request)
    {
        if (ShopManager.Instance is not { } shop || !shop.CanBuyItem(request.ItemId, _moneyManager.Money))
            return;

        CmdSpendMoneyRequest(shop.GetPrice(request.ItemId));
        item.AddItem(1);
        _chosen.Add(item);
        AddItemToInventory(item);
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
