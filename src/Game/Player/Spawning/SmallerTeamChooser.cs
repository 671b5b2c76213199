namespace Zarvel.Game.Player;

/// <summary>On a server's match nobody has a seat: this joins the team that needs a player most, or watches when both are full.</summary>
public sealed class SmallerTeamChooser : NetworkComponent
{
    [Inject] GameLaunchSettings? _gameLaunchSettings = null;

    protected override void OnStartAuthority()
    {
        if (_gameLaunchSettings is not { GameType: GameType.Online, LocalPlayerSeat: null } || Scenes.Find<TeamManager>() is not { } teams)
            return;

        List<PlayerTeamController> players = Scenes.FindAll<PlayerTeamController>();
        int teamId = Size(2) < Size(1) ? 2 : 1;
        if (Size(teamId) < teams.PlayersPerTeam)
            Post(new JoinTeamRequestEvent(teamId));
        else
            Post(new SpectateRequestEvent());

        int Size(int team) => players.Count(player => player.TeamId == team);
    }
}
