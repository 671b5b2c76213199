namespace Zarvel.Game.Player;

/// <summary>Counts who is still alive on a team.</summary>
public sealed class PlayerLifeTracker(TeamManager teamManager)
{
    public int AliveTeamPlayersCount(int teamId)
    {
        var alive = 0;
        foreach (var player in teamManager.Players.Values)
        {
            if (player.TeamId == teamId && player.Vitals.IsAlive)
                alive++;
        }

        return alive;
    }

    public bool IsTeamAlive(int teamId) => AliveTeamPlayersCount(teamId) > 0;
}
