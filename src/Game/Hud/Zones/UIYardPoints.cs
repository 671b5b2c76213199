namespace Zarvel.Game.Hud;

/// <summary>The scores of team 1 and team 2.</summary>
public sealed class UIYardPoints : BusComponent
{
    public required Label _team1Points, _team2Points;

    [Subscribe]
    public void OnTeamScoreUpdated(TeamScoreUpdatedEvent e)
    {
        _team1Points.Set(e.Team1Score);
        _team2Points.Set(e.Team2Score);
    }
}
