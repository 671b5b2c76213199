namespace Zarvel.Game.Competition;

/// <summary>Answers questions about statistics, rankings and stored matches. A callback's flag says whether there is an answer.</summary>
public interface IDataService
{
    void GetRankingDataRequest(string userId, string statisticName, Action<RankingData?, bool>? callback);

    void GetMatchDataRequest(string matchId, Action<MatchData, bool>? callback);

    void GetPlayerStats(string userId, Action<Stats>? callback);

    void GetLeagueRanking(string id, int resultCount, string statisticName, Action<List<PlayerRankingData>?, bool>? callback);
}
