namespace Zarvel.Game.Match;

/// <summary>
/// Says whether the local player won, and shows his team's score before the other's. Who only watched has neither won nor lost.
/// </summary>
public sealed class UISummaryVictory : BusComponent
{
    public required Widget _victorySign;
    public required Widget _defeatSign;
    public required UISummaryTeamScore _localTeam;
    public required UISummaryTeamScore _enemyTeam;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] MatchData _matchData = null!;

    [Subscribe]
    public void OnMatchDataLoaded(SummarryMatchDataLoadedEvent e) => UpdatePanel();

    public void UpdatePanel()
    {
        var team = _matchData.GetUserData(_userRepresentation.User.Id).TeamId;
        _localTeam.SetScoreView(1, team == 2 ? _matchData.TeamRedScore : _matchData.TeamBlueScore);
        _enemyTeam.SetScoreView(2, team == 2 ? _matchData.TeamBlueScore : _matchData.TeamRedScore);
        if (team != 0)
            SetSign(team == _matchData.WinnerTeamId);
    }

    public void SetSign(bool victory) => (_victorySign.Active, _defeatSign.Active) = (victory, !victory);
}
