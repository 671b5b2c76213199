namespace Zarvel.Game.Competition;

/// <summary>Keeps on disk which tables the player has been in.</summary>
public sealed class LeagueHistoryDataService() : SavedRecord<LeagueHistoryData>("LeagueHistory")
{
    public LeagueHistoryData LeaguesHistoryData => Data;
}

/// <summary>At most one entry for each table.</summary>
public sealed class LeagueHistoryData
{
    public List<LeagueHistory> LeagueHistory = [];
    public List<LeagueHistory> EliminationHistory = [];
}

/// <summary>A table that the player entered, and the place with which he left it: -1 until then.</summary>
public sealed class LeagueHistory
{
    public LeagueType League;
    public int Place;
    public int SubLeagueIndex;

    public bool IsSameTable(LeagueHistory other) => League == other.League && SubLeagueIndex == other.SubLeagueIndex;
}
