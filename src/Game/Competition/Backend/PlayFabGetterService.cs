/*
 * Turns questions into backend requests and has PlayFabStatistics convert the answers. Both
 * ranking questions go through GetRows and differ in the number of rows and in whether names are
 * wanted. Statistics have a request of their own, and matches are answered on the spot.
 */
namespace Zarvel.Game.Competition;

/// <summary>Asks the backend; a failure is logged and not tried again.</summary>
public sealed class PlayFabGetterService(IProfileBackend backend) : IDataService
{
    public void GetRankingDataRequest(string userId, string statisticName, Action<RankingData?, bool>? callback) =>
        GetRows(new(userId, statisticName, MaxResultsCount: 1, ShowDisplayName: false), (rows, _) =>
        {
            // A failed request gives null rows and an unknown player may give an empty list; both
            // end as a null ranking, so GetRows' own flag can be ignored.
            var ranking = rows?.FirstOrDefault()?.Ranking;
            callback?.Invoke(ranking, ranking is not null);
        });

    /// <summary>The backend keeps no matches.</summary>
    public void GetMatchDataRequest(string matchId, Action<MatchData, bool>? callback) => callback?.Invoke(MatchData.Empty(), false);

    /// <summary>Always of the player who is logged in; on a failure the callback is not called.</summary>
    public void GetPlayerStats(string userId, Action<Stats>? callback) => backend.GetPlayerStatistics(
        PlayFabStatistics.StatisticNames(),
        statistics => callback?.Invoke(PlayFabStatistics.RecreateStats(statistics)),
        error => Log.Error(error.Message));

    public void GetLeagueRanking(string id, int resultCount, string statisticName, Action<List<PlayerRankingData>?, bool>? callback)
    {
        Log.Info($"PlayFabGetterService -> GetRankingAround :userId {id} | resultCount {resultCount} |statisticName {statisticName} ");
        GetRows(new(id, statisticName, resultCount, ShowDisplayName: true), callback);
    }

    /// <summary>
    /// Calls back on failure too, with null and false. True only means that the backend answered,
    /// so the list may still be empty.
    /// </summary>
    void GetRows(LeaderboardRequest request, Action<List<PlayerRankingData>?, bool>? callback) => backend.GetLeaderboardAroundPlayer(
        request,
        leaderboard => callback?.Invoke(PlayFabStatistics.RecreateRankingLeaderBoard(leaderboard), true),
        error =>
        {
            Log.Error(error.Message);
            callback?.Invoke(null, false);
        });
}
