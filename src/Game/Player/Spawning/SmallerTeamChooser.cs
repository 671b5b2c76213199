namespace Zarvel.Game.Player;

/// <summary>Who joins from afar has no seat: the server keeps him one on the smaller team, or lets him watch when both are full.</summary>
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
        var smaller = taken.Count(2) < taken.Count(1) ? 2 : 1;
        TeamId = taken.Count(smaller) < teams.PlayersPerTeam ? smaller : 0;
    }

    protected override void OnStartAuthority()
    {
        if (TeamId != 0)
            Post(new JoinTeamRequestEvent(TeamId));
        else if (!IsServer)
            Post(new SpectateRequestEvent());
    }
}
