namespace Zarvel.Game.Match;

/// <summary>Lets the two teams' score lines change places for a player of team 2.</summary>
public sealed class ScoreLineController : BusComponent
{
    bool _swapped;

    public required SceneObject Team1ScoreLine { get; init; }

    public required SceneObject Team2ScoreLine { get; init; }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        if (_swapped == (e.TeamId == 2))
            return;

        _swapped = !_swapped;
        (Team1ScoreLine.Pose, Team2ScoreLine.Pose) = (Team2ScoreLine.Pose, Team1ScoreLine.Pose);
    }
}
