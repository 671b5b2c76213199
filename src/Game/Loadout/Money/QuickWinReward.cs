namespace Zarvel.Game.Loadout;

/// <summary>
/// Pays the winners on top for the share of the clock that they have left: with half of it, half as much again. Otherwise whoever wins
/// quickly would earn less than somebody who lets the match drag on. It comes when nothing can be bought any more, and it grows with what
/// a fighter has done, so that an empty yard brings nothing.
/// </summary>
public sealed class QuickWinReward : BusComponent
{
    [Inject] GameModeBase _gameMode = null!;
    [Inject] KillSystemManager _killSystemManager = null!;

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (_gameMode is not YardModePointsManager { GameTimer: var timeLeft })
            return;

        var shareLeft = timeLeft / _gameMode.GameModeSettings.GameTime;
        foreach (var ledger in _killSystemManager.Ledgers)
        {
            if (ledger.Data.TeamId == e.WinnerTeamId)
                ledger.Data.AddMoney((int)(shareLeft * ledger.Data.Earned));
        }
    }
}
