namespace Zarvel.Game.Loadout;

/// <summary>
/// Turns what the local player has earned in the match into saved coins at the end of every round, and of the match. What he has spent
/// of it counts too, and what everybody starts with does not: who fights and buys must not go home poorer than who stands still.
/// </summary>
public sealed class CoinsReporter(UserDataService userDataService, MatchRewardsTracker matchRewardsTracker, CoinsSettings settings)
    : BusService
{
    /// <summary>For each hour begun in the scene: far more than anybody earns, and yet an end to what a lying server can pay.</summary>
    public const int MostCoinsAnHour = 50_000;

    const float Hour = 3600;

    [Inject] readonly GameLaunchSettings? _launchSettings = null;
    readonly float _start = Time.Now;
    PlayerMoneyManager? _playerMoneyManager;
    int _coinsEarned;
    bool _matchIsOver;

    /// <summary>Practice pays nothing: its easy bots would bring more in a minute than any real match.</summary>
    [Subscribe]
    public void OnLocalPlayerSetToTeamEvent(LocalPlayerSetToTeamEvent e)
    {
        if (_launchSettings is not { MatchMetadata.IsPractice: true })
            _playerMoneyManager = e.LocalController.Get<PlayerMoneyManager>();
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e) => UpdateMoney();

    [Subscribe]
    public void OnGameEndedEvent(GameEndedEvent e)
    {
        _matchIsOver = true;
        UpdateMoney();
    }

    /// <summary>Who comes back after a match's end has missed its news.</summary>
    [Subscribe]
    public void OnGamePhaseChangedEvent(GamePhaseChangedEvent e) => _matchIsOver |= e.GamePhase == GamePhase.MatchEnd;

    /// <summary>The knockout that ends the match may be paid only after that end has been told.</summary>
    [Subscribe]
    public void OnLocalMoneyUpdatedEvent(LocalMoneyUpdatedEvent e)
    {
        if (_matchIsOver)
            UpdateMoney();
    }

    /// <summary>
    /// Some modes begin their next game in the same scene, and it adds to what was earned. Who came back in the break was not there when
    /// the last round was paid.
    /// </summary>
    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        _matchIsOver = false;
        UpdateMoney();
    }

    /// <summary>What is short of a coin at the end of one round counts in the next.</summary>
    void UpdateMoney()
    {
        if (_playerMoneyManager is null)
            return;

        // Both numbers are the server's word: whatever it says, all games in this scene together take back no more than they have paid.
        var most = MostCoinsAnHour * (1 + (long)((Time.Now - _start) / Hour));
        var due = (int)Math.Clamp(
            (long)settings.CoinsFor(_playerMoneyManager.ForCoins) - settings.CoinsFor(_playerMoneyManager.PaidBeforeJoining),
            0, most);
        var gained = due - _coinsEarned;
        _coinsEarned = due;
        userDataService.EarnCoins(gained);
        matchRewardsTracker.AddEarnedCoins(gained);
        _playerMoneyManager.CmdCoinsPaid(_playerMoneyManager.ForCoins);
    }
}
