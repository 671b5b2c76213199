namespace Zarvel.Game.Loadout;

/// <summary>Turns the local player's match money into saved coins at the end of every round, and of the match.</summary>
public sealed class CoinsReporter(UserDataService userDataService, MatchRewardsTracker matchRewardsTracker) : BusService
{
    public const int MostCoinsOfAMatch = 50_000;

    PlayerMoneyManager? _playerMoneyManager;
    int _coinsEarned;
    bool _matchIsOver;

    [Subscribe]
    public void OnLocalPlayerSetToTeamEvent(LocalPlayerSetToTeamEvent e) =>
        _playerMoneyManager = e.LocalController.Get<PlayerMoneyManager>();

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e) => UpdateMoney();

    [Subscribe]
    public void OnGameEndedEvent(GameEndedEvent e)
    {
        _matchIsOver = true;
        UpdateMoney();
    }

    /// <summary>The knockout that ends the match may be paid only after that end has been told.</summary>
    [Subscribe]
    public void OnLocalMoneyUpdatedEvent(LocalMoneyUpdatedEvent e)
    {
        if (_matchIsOver)
            UpdateMoney();
    }

    /// <summary>Some modes start anew after their end, and with new money.</summary>
    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        if (_matchIsOver)
            _coinsEarned = 0;
        _matchIsOver = false;
    }

    /// <summary>A round in which he spent more than he earned takes coins back, so that they add up to the money he ends with.</summary>
    void UpdateMoney()
    {
        if (_playerMoneyManager is null)
            return;

        // Both numbers are the server's word: whatever it says, a match takes back no more than it has paid here.
        var due = (int)Math.Clamp((long)_playerMoneyManager.Money - _playerMoneyManager.PaidBeforeJoining, 0, MostCoinsOfAMatch);
        var gained = due - _coinsEarned;
        _coinsEarned = due;
        userDataService.EarnCoins(gained);
        matchRewardsTracker.AddEarnedCoins(gained);
    }
}
