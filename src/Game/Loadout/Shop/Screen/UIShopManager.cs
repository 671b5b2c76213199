/*
 * Drives the shop screen. OnPlayerSet sets up the view provider; until that is done, ShowView and
 * RefreshView return at once. Enabling the object runs ShowView, and the events for money,
 * inventory, perks and item state lead to RefreshView, which updates the shared state before the
 * four controllers redraw. Buttons, swipes and released drags meet in ScrollTo, which replaces the
 * running Slide and keeps its goal in CurrentValue.
 */
namespace Zarvel.Game.Loadout;

/// <summary>The shop on the screen: keeps its four pages up to date while it is shown, and slides between its two halves.</summary>
public sealed class UIShopManager : BusComponent
{
    // A slide snaps home from here.
    const float NearlyRight = 0.98f, NearlyLeft = 0.1f;

    public required UIShopStrip _scrollRect;
    /// <summary>
    /// Share of a slide covered per real second, whatever the distance: at 2, a slide takes at most
    /// half a second. It must be above zero, or Slide makes no headway.
    /// </summary>
    public float _scrollSpeed = 2;

    [Inject] ShopViewProvider _shopViewProvider = null!;
    [Inject] ShopViewTracker _shopViewTracker = null!;
    [Inject] GamePlayItemStateController _itemStateController = null!;
    [Inject] GameModeBase _gameMode = null!;

    UIShopItemBaseController _uiWeaponController = null!, _uiGrenadeController = null!;
    UIShopItemBaseController _uiPerkController = null!, _uiArmoryController = null!;
    /// <summary>
    /// These gate the swipe gestures alone; ScrollLeft, ScrollRight and ToggleScroll ignore them.
    /// </summary>
    bool _swipeLeftEnabled = true, _swipeRightEnabled = true;

    /// <summary>A half has come to rest.</summary>
    public event Action? PageTurned;

    [Inject] public ShopReminderSO Settings { get; private set; } = null!;

    /// <summary>The half that was last asked for, 0 or 1.</summary>
    public int CurrentValue { get; private set; }

    bool IsShown => _shopViewProvider.Init && SceneObject.ActiveInScene;

    [Subscribe]
    public void OnPlayerSet(LocalPlayerSetToTeamEvent e)
    {
        var player = e.LocalController.SceneObject;
        // Once the provider is set up, a further event leaves it as it is.
        if (!_shopViewProvider.Init)
        {
            _shopViewProvider.Construct(
                player.Need<Inventory>(),
                player.Need<PlayerMoneyManager>(),
                player.Need<PerkManager>(),
                player.Need<BaseHeroClassController>());
        }
    }

    [Subscribe]
    public void OnLocalMoneyUpdated(LocalMoneyUpdatedEvent e) => RefreshView();

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e) => RefreshView();

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e) => RefreshView();

    [Subscribe]
    public void OnItemBought(ItemBoughtEvent e)
    {
        if (IsShown)
            _shopViewTracker.AddBuyAction();
    }

    public void ShowView(GamePhase phase)
    {
        if (!_shopViewProvider.Init)
            return;

        // The order matters: the refresh comes before the copy, so the history entry holds the
        // state as of this opening.
        ResetPosition();
        RefreshView();
        _shopViewTracker.AddHistoryUpdateState(ShopViewData.Copy(_shopViewProvider.CurrentShopState));
        // With the warmup-only setting on, other phases give false; with it off, each phase gives
        // true.
        var mayRemind = !Settings.ShouldRemindOnlyOnWarmup || phase == GamePhase.Warmup;
        _uiWeaponController.OnShow(mayRemind);
        _uiGrenadeController.OnShow(mayRemind);
        _uiArmoryController.OnShow(mayRemind);
        Post(new ShopOpendEvent());
    }

    public void RefreshView()
    {
        // Updates that arrive while hidden can be dropped, because ShowView refreshes on the next
        // enabling.
        if (!IsShown)
            return;

        _shopViewProvider.UpdateCurrentState();
        _uiWeaponController.RefreshView();
        _uiGrenadeController.RefreshView();
        _uiPerkController.RefreshView();
        _uiArmoryController.RefreshView();
    }

    public void ResetPosition()
    {
        // A slide left running would overwrite the position on its next frame.
        StopRoutines();
        _scrollRect.Progress = CurrentValue = 0;
    }

    /// <summary>
    /// Goes by the actual position, not by CurrentValue: at 0.3 on the way to 1 it asks for 1
    /// again, at 0.5 it asks for 0.
    /// </summary>
    public void ToggleScroll() => ScrollTo(_scrollRect.Progress < 0.5f ? 1 : 0);

    public void ScrollLeft() => ScrollTo(0);

    public void ScrollRight() => ScrollTo(1);

    /// <summary>
    /// Expects 0 or 1, since Slide treats a target other than 1 as a move towards the left edge.
    /// </summary>
    public void ScrollTo(int value)
    {
        StopRoutines();
        CurrentValue = value;
        Run(Slide(value));
    }

    /// <summary>
    /// Swiping left brings in the second half, so the target is 1 while the posted direction is -1.
    /// </summary>
    public void OnScrollSwipeLeft() => Swipe(_swipeLeftEnabled, to: 1, direction: -1);

    public void OnScrollSwipeRight() => Swipe(_swipeRightEnabled, to: 0, direction: 1);

    public void SetScrollRect(bool enabled) => _scrollRect.FollowsDrags = enabled;

    public void SetSwipes(bool leftEnabled, bool rightEnabled) => (_swipeLeftEnabled, _swipeRightEnabled) = (leftEnabled, rightEnabled);

    protected override void OnCreated()
    {
        base.OnCreated();
        _uiWeaponController = SceneObject.Need<UIShopWeaponController>();
        _uiGrenadeController = SceneObject.Need<UIShopGrenadeController>();
        _uiPerkController = SceneObject.Need<UIShopPerkController>();
        _uiArmoryController = SceneObject.Need<UIShopArmorController>();
        _scrollRect.SwipedLeft += OnScrollSwipeLeft;
        _scrollRect.SwipedRight += OnScrollSwipeRight;
        _scrollRect.LetGo += SlideBack;
        _itemStateController.OnStateChangedEvent += RefreshView;
    }

    protected override void OnEnabled() => ShowView(_gameMode.CurrentPhase);

    protected override void OnDisabled()
    {
        if (_shopViewProvider.Init && !SceneObject.IsDoomed)
            Post(new ShopClosedEvent());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The controller is injected, not created here, so its event would otherwise still hold
        // this destroyed screen.
        _itemStateController.OnStateChangedEvent -= RefreshView;
    }

    void Swipe(bool allowed, int to, int direction)
    {
        if (!allowed || !_scrollRect.SceneObject.ActiveInScene)
            return;

        ScrollTo(to);
        Post(new ShopSwipeEvent(direction));
    }

    // A finger may lift after the shop has closed under it.
    void SlideBack()
    {
        // The strip raises LetGo before it reports a swipe, so after a long enough drag the
        // swipe's own ScrollTo replaces this return.
        if (SceneObject.ActiveInScene)
            ScrollTo(CurrentValue);
    }

    // In real time: the first match all but stands still while its shop is open.
    IEnumerator<Wait> Slide(int target)
    {
        var start = _scrollRect.Progress;
        // When already on target the loop is skipped, yet PageTurned is still raised.
        for (var share = 0f; start != target;)
        {
            // The cap keeps a long frame from overshooting.
            share = Math.Min(share + Time.RealDelta * _scrollSpeed, 1);
            var progress = _scrollRect.Progress = float.Lerp(start, target, share);
            // From 0 to 1 this ends at share 0.98, from 1 to 0 already at share 0.9; the exact
            // target is set below.
            if (target == 1 ? progress >= NearlyRight : progress <= NearlyLeft)
                break;
            yield return Wait.Frame;
        }

        _scrollRect.Progress = target;
        PageTurned?.Invoke();
    }
}
