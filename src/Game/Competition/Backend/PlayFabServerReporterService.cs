namespace Zarvel.Game.Competition;

/// <summary>
/// For a server that keeps its players' statistics with the backend. Leagues live on the devices, so it takes no reports.
/// </summary>
public sealed class PlayFabServerReporterService(IProfileBackend backend) : IGameReporter
{
    public void ReportMatchData(MatchData matchData, MatchMetadata matchMetadata)
    {
    }

    public void ReportRoundData(string userId, int fame, MatchMetadata meta)
    {
    }

    public void RaportAttempt(string userId, MatchMetadata matchMetadata)
    {
    }

    public void RaportAttempt()
    {
    }

    /// <summary>The backend has no call for the points of one round.</summary>
    public void ReportRoundData(int pointPerRound, MatchType type) => throw new NotImplementedException();

    /// <summary>Bots and offline players have no account, and are left out.</summary>
    public void ReportStatisticRequest(IEnumerable<PlayerStateData> players)
    {
        foreach (var player in players.Where(player => !string.IsNullOrEmpty(player.User.PlayFabEntityKey?.Id)))
        {
            backend.UpdatePlayerStatistics(
                player.User.Id!, Updates(player.Stats), () => Log.Info("User statistics updated"), error => Log.Error(error.Message));
        }
    }

    static Statistic[] Updates(Stats stats) =>
    [
        new("Kills", stats.Kills),
        new("Fame", stats.Fame),
        new("Deaths", stats.Deaths),
        new("Headshots", stats.Headshots),
        new("HeadShotHunter", stats.HeadShotHunter),
        new("MvpCount", stats.MvpCount),
        new("MvpKilled", stats.MvpKilled),
        new("RevengesSucceded", stats.RevengesSucceded),
        new("RevengesPrevented", stats.RevengesPrevented),
        new("DoubleKills", stats.DoubleKills),
        new("TrippleKills", stats.TrippleKills),
        new("QuadraKills", stats.QuadraKills),
    ];
}
