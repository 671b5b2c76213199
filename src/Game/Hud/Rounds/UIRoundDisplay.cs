/*
 * Shows the board when a round ends or on request, and hides it at a round's start and at a reset.
 * Each round end rebuilds the marks and tallies from the event's whole result list, so nothing has
 * to be counted between events. The places for the marks are created just once, at the first round
 * end.
 */
namespace Zarvel.Game.Hud;

/// <summary>The round board: a mark for each round that a team has won.</summary>
public sealed class UIRoundDisplay : BusComponent
{
    public required UITeamRound _blueTeam, _redTeam;
    public required Widget _blueWinsText, _redWinsText, _content;
    bool _init;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => OnShowDisplay(false);

    /// <summary>The next game begins with its introduction.</summary>
    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => OnShowDisplay(false);

    [Subscribe]
    public void OnShowRound(ShowRoundEvent e) => OnShowDisplay(true);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        OnShowDisplay(true);
        // Old marks go before the list is replayed, or a shorter list, as in a new game, would
        // leave some standing.
        _blueTeam.ResetData();
        _redTeam.ResetData();
        if (!_init)
            InitData(e.RoundsMax);

        var results = e.RoundsResults ?? [];
        // Replayed in order, so the last round's winner decides which wins text stays on.
        for (var i = 0; i < results.Count; i++)
            SetRoundResult(i + 1, results[i].WinnerTeamId);
        var (blue, red) = LocalSide.Sort(1, 2);
        _blueTeam.UpdateWins(results.Count(result => result.WinnerTeamId == blue));
        _redTeam.UpdateWins(results.Count(result => result.WinnerTeamId == red));
    }

    public void OnShowDisplay(bool status) => _content.Active = status;

    public void InitData(int roundsCount)
    {
        // InitRounds adds items without removing earlier ones, so this flag keeps later round ends
        // from doubling the rows.
        _init = true;
        _blueWinsText.Active = _redWinsText.Active = false;
        _blueTeam.InitRounds(roundsCount, topPanel: true);
        _redTeam.InitRounds(roundsCount, topPanel: false);
    }

    public void SetRoundResult(int roundNumber, int teamThatWon)
    {
        // When Pick gives null, both wins texts go off and no mark is set.
        var row = LocalSide.Pick<UITeamRound?>((Ownership)teamThatWon, _blueTeam, _redTeam, null);
        (_blueWinsText.Active, _redWinsText.Active) = (row == _blueTeam, row == _redTeam);
        row?.UpdateRoundWinner(roundNumber, won: true);
    }

    protected override void OnCreated()
    {
        OnShowDisplay(false);
        base.OnCreated();
    }
}
