namespace Zarvel.Game.Match;

/// <summary>One team's score, on a plate of its colour.</summary>
public sealed class UISummaryTeamScore : Component
{
    public required Widget _team1View;
    public required Widget _team2View;
    public required Label[] _scoreTexts;

    public void SetScoreView(int team, int score)
    {
        _team1View.Active = team == 1;
        _team2View.Active = team == 2;
        foreach (var text in _scoreTexts)
            text.Set(score);
    }
}
