/*
 * Reads statistics through LocalDataStatisticsUpdater and matches from Preferences, and runs the
 * callback before the call returns.
 */
namespace Zarvel.Game.Competition;

/// <summary>Answers at once, from what the device has stored.</summary>
public sealed class LocalGetterService(LocalDataStatisticsUpdater statistics) : IDataService
{
    /// <summary>
    /// Only the statistics are filled in; statisticName plays no part, and the flag is true for any
    /// user id.
    /// </summary>
    public void GetRankingDataRequest(string userId, string statisticName, Action<RankingData?, bool>? callback) =>
        callback?.Invoke(new RankingData { Stats = statistics.GetStats(userId) }, true);

    public void GetMatchDataRequest(string matchId, Action<MatchData, bool>? callback)
    {
        var stored = Preferences.GetJson<MatchData>("Match_" + matchId);
        stored?.UpdateData([], stored.TeamBlueScore, stored.TeamRedScore, stored.WinnerTeamId, stored.MatchDateUTC);
        // A match that is not stored still gives the callback an object, so the caller must go by
        // the flag.
        callback?.Invoke(stored ?? MatchData.Empty(), stored is not null);
    }

    public void GetPlayerStats(string userId, Action<Stats>? callback) => callback?.Invoke(statistics.GetStats(userId));

    /// <summary>Never answers: the device's leagues are read through <see cref="LeagueManager"/>.</summary>
    public void GetLeagueRanking(string id, int resultCount, string statisticName, Action<List<PlayerRankingData>?, bool>? callback)
    {
    }
}
