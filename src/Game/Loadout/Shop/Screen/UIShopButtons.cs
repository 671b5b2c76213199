namespace Zarvel.Game.Loadout;

/// <summary>On a button: a press closes the shop.</summary>
public sealed class UIShopButton : Component
{
    protected override void OnCreated() => SceneObject.Need<Button>().Clicked += UIShop.CloseShop;
}

/// <summary>The HUD's button and key that open the shop: between the fights, and while a fallen player waits to come back.</summary>
public sealed class UIShopButtonOpenClose : BusComponent, IFrameStep
{
    public required Button _shopButton;
    public Widget? _shopEnabledIcon;

    [Inject] IPhysicalInput _input = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] GameModeBase _gameMode = null!;

    // A mode without phases is one long attack.
    GamePhase _phase = GamePhase.Attack;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        _phase = e.GamePhase;
        SetShopIcon(_phase != GamePhase.Attack || LocalSide.Player is { Vitals.IsAlive: false });
    }

    /// <summary>Nobody comes back from a sudden death.</summary>
    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => SetShopIcon(!_gameMode.OverTimer);

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e)
    {
        if (_phase == GamePhase.Attack)
            SetShopIcon(false);
    }

    public void FrameStep()
    {
        if (_shopButton.Interactable && _input.GetButtonDown(ActionNames.Shop) && !_activityManager.HasActivity())
            _shopButton.Click();
    }

    public static void OpenShop() => Post(new LocalOpenShopEvent { ShopOwner = ShopOwner.Respawn });

    public void SetShopIcon(bool enabled)
    {
        _shopButton.Interactable = enabled;
        _shopEnabledIcon?.Active = enabled;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _shopButton.Clicked += OpenShop;
        SetShopIcon(false);
    }
}

/// <summary>The arrow that points to the shop's other half, and the tabs that say which half is shown.</summary>
public sealed class UIShopScrollButton : BusComponent, IFrameStep
{
    public required UIShopStrip _scrollbar;
    public required Widget _arrow;
    public required Button _firstTab, _secondTab;
    public float _rotationTime = 0.15f;

    /// <summary>1 while the strip is nearer its first half.</summary>
    int _currentdirection = 1;

    [Subscribe]
    public void OnCloseShop(LocalCloseShopEvent e) => OnRotateTo(0);

    public void FrameStep()
    {
        var direction = _scrollbar.Progress < 0.5f ? 1 : 0;
        (_firstTab.Selected, _secondTab.Selected) = (direction == 1, direction == 0);
        if (direction == _currentdirection)
            return;

        _currentdirection = direction;
        OnButton();
    }

    public void OnButton() => OnRotateTo(_rotationTime);

    public void OnRotateTo(float time)
    {
        Tween.Kill(_arrow, complete: true);
        _arrow.RotateTo(_currentdirection == 1 ? 0 : 180, time).InRealTime();
    }
}
