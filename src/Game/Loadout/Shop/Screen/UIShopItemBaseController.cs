namespace Zarvel.Game.Loadout;

/// <summary>One page of the shop: gives its widgets their looks, and turns a press on one that is not locked into a request.</summary>
public abstract class UIShopItemBaseController : Component
{
    const float SecondsToSeeIt = 0.4f;

    /// <summary>A pointer that still lies where it was set free, in the middle, has not been aimed at the gun there.</summary>
    const float SecondsToTakeAim = 1, StillPixels = 10;

    /// <summary>Who clicks on there by then, though not as fast as in a fight, has seen that gun and means it.</summary>
    const float SecondsToMeanIt = 2.5f;

    /// <summary>
    /// Who clicks on at what he has just taken, while he waits for the fight, does not mean to put it away and to fight with his
    /// pistol. Who does has its slot in the kit for that.
    /// </summary>
    const float SecondsToHoldIt = 3;

    public required Widget _content;

    [Inject] ShopViewProvider _shopViewProvider = null!;
    [Inject] ShopViewTracker _shopViewTracker = null!;
    [Inject] GamePlayItemStateController _itemStateController = null!;

    double _openedAt, _quietSince;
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
        var secondsSinceTheLast = caller == _lastClick.Item ? Time.RealNow - _lastClick.Time : double.PositiveInfinity;
        _lastClick = (caller, Time.RealNow);
        var still = Time.RealNow < _openedAt + SecondsToMeanIt && Vector2.Distance(Cursor.Position, Screen.Size / 2) < StillPixels;
        if (Time.RealNow < _quietSince + (still ? SecondsToTakeAim : SecondsToSeeIt))
        {
            _quietSince = Time.RealNow;
            return;
        }

        _quietSince = 0;
        if (caller.ViewState == ShopViewState.Equipped && secondsSinceTheLast < SecondsToClickAgain(caller))
            return;

        if (caller.ViewState == ShopViewState.Locked)
            Sounds.Cue(nameof(FailedToBuyItemEvent));
        else
            Request(caller);
    }

    protected override void OnCreated() => InitializeData();

    /// <summary>The pointer is set free in the middle of the shop, and who was still firing must not buy the gun there.</summary>
    protected override void OnEnabled() => _openedAt = _quietSince = Time.RealNow;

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
