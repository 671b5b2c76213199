/*
 * Remembers the local player's team controller once it is initialized, and at the end of the
 * server's match uses its team to order the zone counts as own and opposing points.
 */
namespace Zarvel.Game.Bots;

/// <summary>Enters the result of a hosted match into the history, from the local player's side.</summary>
public sealed class MatchHistoryReporter(IMatchHistory matchHistory) : BusService
{
    LocalPlayerTeamController? _localPlayerTeamController;

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitializedEvent(LocalPlayerTeamControllerInitializedEvent e) =>
        _localPlayerTeamController = e.LocalPlayerTeamController;

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (_localPlayerTeamController is not { TeamId: not 0 } player)
            return;

        // With 5 blue zones and 3 red ones, Team1 records 5 to 3 and any other team 3 to 5.
        if (player.TeamId == (int)Ownership.Team1)
            matchHistory.AddMatchResults(e.TeamBlueZones, e.TeamRedZones);
        else
            matchHistory.AddMatchResults(e.TeamRedZones, e.TeamBlueZones);
    }
}
