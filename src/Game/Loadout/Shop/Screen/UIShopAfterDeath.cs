namespace Zarvel.Game.Loadout;

/// <summary>
/// Lets a fallen player shop while he waits, so that nobody stands in a fight behind a screen: the shop opens by itself when he has seen
/// who it was, and closes as he comes back. Who leaves it without buying is not asked again before the next break.
/// </summary>
public sealed class UIShopAfterDeath : BusComponent
{
    const float SecondsToSeeWhoItWas = 2;

    /// <summary>With less left it would only flash up. Territory has such waits early in a round.</summary>
    const float SecondsToBuySomething = 1.5f;

    [Inject] ShopViewProvider _shopViewProvider = null!;
    [Inject] GameModeBase _gameMode = null!;
    [Inject] ActivityManager _activityManager = null!;
    double _opensAt = double.PositiveInfinity;
    bool _isDown, _hasBought, _isLeftAlone;

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        (_isDown, _hasBought) = (true, false);
        _opensAt = _isLeftAlone ? double.PositiveInfinity : Time.Now + SecondsToSeeWhoItWas;
    }

    /// <summary>Comes in every frame of the wait. In overtime nobody waits, and after the end there is nothing left to buy for.</summary>
    [Subscribe]
    public void OnRespawnTimerUpdated(RespawnTimerUpdatedEvent e)
    {
        if (Time.Now < _opensAt || e.PlayerTeamController != LocalSide.Player)
            return;

        _opensAt = double.PositiveInfinity;
        var free = _gameMode.CurrentPhase == GamePhase.Attack && !_activityManager.HasActivity();
        if (free && e.Time >= SecondsToBuySomething && _shopViewProvider.HasOffers())
            UIShopButtonOpenClose.OpenShop();
    }

    [Subscribe]
    public void OnOpenShop(LocalOpenShopEvent e) => _opensAt = double.PositiveInfinity;

    [Subscribe]
    public void OnItemBought(ItemBoughtEvent e) => _hasBought = true;

    [Subscribe]
    public void OnShopLeft(HeroSelectionClosedEvent e) => _isLeftAlone |= _isDown && !_hasBought;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e)
    {
        if (!_isDown)
            return;

        _isDown = false;
        UIShop.CloseShop();
    }

    /// <summary>Some modes have no phases.</summary>
    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => _isLeftAlone = false;

    /// <summary>A break brings everybody back, and has a shop of its own.</summary>
    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e) => _isDown = _isLeftAlone = false;
}
