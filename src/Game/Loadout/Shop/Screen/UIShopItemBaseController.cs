namespace Zarvel.Game.Loadout;

/// <summary>One page of the shop: gives its widgets their looks, and turns a press on one that is not locked into a request.</summary>
public abstract class UIShopItemBaseController : Component
{
    /// <summary>
    /// Who clicks on at what he has just taken, while he waits for the fight, does not mean to put it away and to fight with his
    /// pistol. Who does has its slot in the kit for that.
    /// </summary>
    const float SecondsToHoldIt = 3;

    public required Widget _content;

    [Inject] ShopViewProvider _shopViewProvider = null!;
    [Inject] ShopViewTracker _shopViewTracker = null!;
    [Inject] GamePlayItemStateController _itemStateController = null!;

    readonly StrayClicks _strayClicks = new();
    (UIShopBasicItem? Item, double Time) _lastClick;

    public IReadOnlyList<UIShopBasicItem> UIItems { get; private set; } = [];

    protected ShopViewProvider ShopViewProvider => _shopViewProvider;

    public void InitializeData()
    {
        UIItems = _content.SceneObject.GetAll<UIShopBasicItem>(In.Children, inactive: true);
        foreach (var item in UIItems)
        {
            if (_itemStateController.GetItemState(item.ItemId) is { } state)
                item.SetData(state);
            item.PrepareButtons();
            item.AddListener(OnClick);
        }
    }

    public void RefreshView()
    {
        if (!_shopViewProvider.Init || !SceneObject.ActiveInScene)
            return;

        foreach (var item in UIItems)
            RefreshItemView(item);
    }

    public virtual void RefreshItemView(UIShopBasicItem item)
    {
        if (_shopViewProvider.CurrentShopState.LookOf(item.ItemId) is { } look)
            item.SetView(look);
    }

    public void OnShow(bool shouldShowReminderIfCan)
    {
        if (!shouldShowReminderIfCan)
            return;

        var idle = _shopViewTracker.ShouldRemindWhenNonActive();
        foreach (var item in UIItems)
        {
            if (item.ViewState == ShopViewState.Unlocked && _shopViewTracker.ShouldRemindOf(item.ItemId, idle))
                ShowReminder(item);
        }
    }

    public void ShowReminder(UIShopBasicItem item)
    {
        item.AnimateView();
        _shopViewTracker.ReminderShown();
    }

    public void OnClick(UIShopBasicItem caller)
    {
        var before = _lastClick;
        _lastClick = (caller, Time.RealNow);
        if (_strayClicks.TakeNext())
            return;

        if (caller == before.Item && caller.ViewState == ShopViewState.Equipped
            && Time.RealNow - before.Time < SecondsToClickAgain(caller))
            return;

        if (caller.ViewState == ShopViewState.Locked)
            Sounds.Cue(nameof(FailedToBuyItemEvent));
        else
            Request(caller);
    }

    protected override void OnCreated() => InitializeData();

    protected override void OnEnabled() => _strayClicks.OnPageShown();

    protected abstract void Request(UIShopBasicItem item);

    /// <summary>Until another click on what is in hand counts.</summary>
    protected virtual float SecondsToClickAgain(UIShopBasicItem item) => SecondsToHoldIt;
}

/// <summary>The page of weapons.</summary>
public sealed class UIShopWeaponController : UIShopItemBaseController
{
    protected override void Request(UIShopBasicItem item) => Post(new LocalBuyItemRequestEvent(ItemType.Weapon, item.ItemId, 1));
}

/// <summary>The page of grenades, which also shows how many of each the player has.</summary>
public sealed class UIShopGrenadeController : UIShopItemBaseController
{
    const float SecondsToWantAnother = 0.25f;

    public override void RefreshItemView(UIShopBasicItem item)
    {
        base.RefreshItemView(item);
        ((UIGranadeShopItem)item).ShowCount(ShopViewProvider.Owned(item.ItemId)?.Amount ?? 0);
    }

    /// <summary>A kind for which there is no hand free would be paid for and stay behind.</summary>
    protected override void Request(UIShopBasicItem item)
    {
        if (item.ViewState is ShopViewState.Unlocked or ShopViewState.Owned && !ShopViewProvider.HasRoomForGrenadeKind)
            Sounds.Cue(nameof(FailedToBuyItemEvent));
        else
            Post(new LocalBuyItemRequestEvent(ItemType.Granade, item.ItemId, 1));
    }

    /// <summary>Who wants two of a kind clicks twice, though not as fast as one double-clicks.</summary>
    protected override float SecondsToClickAgain(UIShopBasicItem item) =>
        ShopViewProvider.TakesMoreOf(item.ItemId) ? SecondsToWantAnother : base.SecondsToClickAgain(item);
}

/// <summary>The page of armour.</summary>
public sealed class UIShopArmorController : UIShopItemBaseController
{
    protected override void Request(UIShopBasicItem item) => Post(new LocalBuyItemRequestEvent(ItemType.Armor, item.ItemId, 1));
}

/// <summary>The page of perks.</summary>
public sealed class UIShopPerkController : UIShopItemBaseController
{
    protected override void Request(UIShopBasicItem item) => Post(new LocalEquipPerkRequestEvent(((UIShopPerkItem)item).Perk));
}
