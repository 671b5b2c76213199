namespace Zarvel.Game.Loadout;

/// <summary>The shop's way out: a button to leave, or, while purchases wait in the box, one to drop them and leave.</summary>
public sealed class UIShop : BusComponent
{
    public required Widget _content;
    public required Button _dropButton, _okButton;

    [Subscribe]
    public void OnOpenShop(LocalOpenShopEvent e)
    {
        Log.Info("OnOpenShop");
        ShopManager.Instance?.BroadcastItems();
        _content.Active = true;
    }

    [Subscribe]
    public void OnCloseShop(LocalCloseShopEvent e) => _content.Active = false;

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        var boxed = e.OwnedItems.IndexWith(ItemState.InTheBox, item => item.ItemState) >= 0;
        (_dropButton.Active, _okButton.Active) = (boxed, !boxed);
    }

    public static void CloseShop() => Post(new LocalCloseShopEvent());

    public static void DropItem()
    {
        Post(new LocalDropRequestEvent(""));
        CloseShop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _dropButton.Clicked += DropItem;
        _content.Active = false;
    }
}
