namespace Zarvel.Game.Loadout;

/// <summary>
/// Opens and closes the shop by itself, so that one shops in his breaks and never stands in a fight behind a screen: a fallen player
/// finds it open when he has seen who it was, and it closes as he comes back or as the fight begins.
/// </summary>
public sealed class UIShopHours : BusComponent
{
    const float SecondsToSeeWhoItWas = 2;

    /// <summary>It opens under his pointer, and who still pulls the trigger would buy the gun there.</summary>
    const float SecondsSinceHisLastShot = 1;

    /// <summary>With less left of the wait or of the round it would only flash up.</summary>
    const float SecondsToBuySomething = 1.5f;

    [Inject] ShopViewProvider _shopViewProvider = null!;
    [Inject] GameModeBase _gameMode = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] IPhysicalInput _input = null!;
    [Inject] GamePlayHeroController _heroes = null!;
    double _opensAt = double.PositiveInfinity;
    bool _isDown, _hasChosen, _isLeftAlone;

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        (_isDown, _hasChosen) = (true, false);
        _opensAt = _isLeftAlone ? double.PositiveInfinity : Time.Now + SecondsToSeeWhoItWas;
    }

    /// <summary>Comes in every frame of the wait. In overtime nobody waits, and after the end there is nothing left to buy for.</summary>
    [Subscribe]
    public void OnRespawnTimerUpdated(RespawnTimerUpdatedEvent e)
    {
        if (e.PlayerTeamController != LocalSide.Player)
            return;

        if (_input.GetButton(ActionNames.Shoot) || Controls.Fingers.Count > 0)
            _opensAt = Math.Max(_opensAt, Time.Now + SecondsSinceHisLastShot);
        if (Time.Now < _opensAt)
            return;

        _opensAt = double.PositiveInfinity;
        var free = _gameMode is { RoundInProgress: true, CurrentPhase: GamePhase.Attack } && !_activityManager.HasActivity();
        if (free && Math.Min(e.Time, _gameMode.RoundTimer) >= SecondsToBuySomething && _shopViewProvider.HasOffers())
            UIShopButtonOpenClose.OpenShop();
    }

    [Subscribe]
    public void OnOpenShop(LocalOpenShopEvent e) => _opensAt = double.PositiveInfinity;

    [Subscribe]
    public void OnBuyRequest(LocalBuyItemRequestEvent e) => _hasChosen = true;

    [Subscribe]
    public void OnPerkRequest(LocalEquipPerkRequestEvent e) => _hasChosen = true;

    /// <summary>Who has no use for it is not asked again before the next break, and can watch the others.</summary>
    [Subscribe]
    public void OnShopLeft(HeroSelectionClosedEvent e) => _isLeftAlone |= _isDown && !_hasChosen;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e)
    {
        _isDown = false;

        // A break, too, brings everybody back, and has a shop of its own.
        if (_gameMode.CurrentPhase == GamePhase.Attack)
            UIShop.CloseShop();
    }

    /// <summary>Some modes have no phases.</summary>
    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => _isLeftAlone = false;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        _isDown = _isLeftAlone = false;
        if (e.GamePhase == GamePhase.Attack)
            UIShop.CloseShop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _heroes.OnPicked += OnHeroPicked;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _heroes.OnPicked -= OnHeroPicked;
    }

    void OnHeroPicked(Hero hero) => _hasChosen = true;
}
