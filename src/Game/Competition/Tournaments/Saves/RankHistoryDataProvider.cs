namespace Zarvel.Game.Competition;

/// <summary>Keeps on disk the row that the player saw last in each tournament.</summary>
public sealed class RankHistoryDataProvider() : SavedRecord<RankHistoryDataContainer>("RankHistoryDataProvider");

/// <summary>The player's rows by the tournaments' ids.</summary>
public sealed class RankHistoryDataContainer
{
    public Dictionary<string, PlayerRankingData> RankHistory = [];
}

/// <summary>One remembered row.</summary>
public sealed class RankHistory
{
    public PlayerRankingData? PlayerRankingData;
}
