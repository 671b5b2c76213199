namespace Zarvel.Game.Competition;

/// <summary>
/// Hands the server's record of the finished match to remote clients, whose summary would show made-up players otherwise.
/// </summary>
/// <remarks>It stands behind the <see cref="MatchReporter"/>, which fills that record on the same event.</remarks>
public sealed class MatchResultRelay : NetworkBusComponent
{
    [Inject] MatchData _matchData = null!;

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (IsServer)
            BroadcastResult([.. _matchData.MatchUserData], _matchData.TeamBlueScore, _matchData.TeamRedScore, _matchData.WinnerTeamId);
    }

    [ToAll]
    void BroadcastResult(PlayerMatchStats[]? players, int teamBlueScore, int teamRedScore, int winnerTeamId)
    {
        if (Sent(players, teamBlueScore, teamRedScore, winnerTeamId))
            return;
        if (IsServer)
            return;

        var known = (players ?? []).Where(player => player.User is not null);
        _matchData.UpdateData(known, teamBlueScore, teamRedScore, winnerTeamId, App.Current.UtcNow.ToFileTimeUtc());
    }
}
