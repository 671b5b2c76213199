namespace Zarvel.Game.Competition;

/// <summary>Tells whether the player has climbed in a tournament since he last looked.</summary>
public sealed class TournamentRankUpTracker(RankHistoryDataProvider rankHistoryDataProvider)
{
    public void TryAddLastRank(string id, PlayerRankingData row) => rankHistoryDataProvider.Modify(data => data.RankHistory[id] = row);

    public bool DidRankUp(string id, PlayerRankingData row) => row.Ranking.Rank < GetLastRank(id)?.Ranking.Rank;

    public PlayerRankingData? GetLastRank(string id) => rankHistoryDataProvider.Data.RankHistory.GetValueOrDefault(id);

    public void RemoveHistoryData(string id) => rankHistoryDataProvider.Modify(data => data.RankHistory.Remove(id));
}
