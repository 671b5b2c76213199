namespace Zarvel.Game.Player;

/// <summary>
/// Who joins from afar has no seat: the server keeps him one on the smaller team, or lets him watch when both are full. Between equal
/// teams, whoever comes back fights for his old one.
/// </summary>
public sealed class SmallerTeamChooser : NetworkComponent
{
    /// <summary>
    /// 0 without a seat. It is kept from the moment of joining, so that players who come in together are spread over both teams.
    /// </summary>
    [Synced] int TeamId { get; set => Set(ref field, value); }

    protected override void OnStartServer()
    {
        if (Connection is not { IsLocal: false } || Scenes.Find<TeamManager>() is not { } teams)
            return;

        int[] taken =
        [
            .. Scenes.FindAll<SmallerTeamChooser>().Select(guest => guest.TeamId),
            .. Scenes.FindAll<PlayerTeamController>()
                .Where(fighter => fighter.Connection is not { IsLocal: false })
                .Select(fighter => fighter.TeamId),
        ];
        var old = teams.TeamLeftBy((Connection.AuthenticationData as User)?.Id);
        var team = (taken.Count(1) - taken.Count(2)) switch
        {
            < 0 => 1,
            > 0 => 2,
            0 => old ?? 1,
        };
        TeamId = taken.Count(team) < teams.PlayersPerTeam ? team : 0;
    }

    protected override void OnStartAuthority()
    {
        if (TeamId != 0)
            Post(new JoinTeamRequestEvent(TeamId));
        else if (!IsServer)
            Post(new SpectateRequestEvent());
    }
}
