namespace Zarvel.Game.Competition;

/// <summary>The statistics table as it is saved.</summary>
public sealed class LocalStats
{
    public List<LocalStatsEntry> Stats = [];
}

/// <summary>One player's line of the saved table.</summary>
public sealed class LocalStatsEntry
{
    public string Id = "";
    public Stats Stats;
}
