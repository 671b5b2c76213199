namespace Zarvel.Game.Loadout;

/// <summary>Turns the local player's match money into saved coins at the end of every round, and of the match.</summary>
public sealed class CoinsReporter(UserDataService userDataService, MatchRewardsTracker matchRewardsTracker) : BusService
{
    PlayerMoneyManager? _playerMoneyManager;
    int _coinsEarned;

    [Subscribe]
    public void OnLocalPlayerSetToTeamEvent(LocalPlayerSetToTeamEvent e) =>
        _playerMoneyManager = e.LocalController.Get<PlayerMoneyManager>();

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e) => UpdateMoney();

    /// <summary>The knockout that ends the last round is paid only after that round's end has been told.</summary>
    [Subscribe]
    public void OnGameEndedEvent(GameEndedEvent e) => UpdateMoney();

    /// <summary>A round in which he spent more than he earned takes coins back, so that they add up to the money he ends with.</summary>
    void UpdateMoney()
    {
        if (_playerMoneyManager is null)
            return;

        var gained = _playerMoneyManager.Money - _coinsEarned;
        _coinsEarned = _playerMoneyManager.Money;
        userDataService.EarnCoins(gained);
        matchRewardsTracker.AddEarnedCoins(gained);
    }
}
