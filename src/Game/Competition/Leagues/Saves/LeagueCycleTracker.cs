namespace Zarvel.Game.Competition;

/// <summary>Keeps the final table of the last league day until the menu has shown it.</summary>
public sealed class LeagueCycleTracker() : SavedRecord<LeagueCycleContainer>(Key)
{
    public const string Key = "LeagueCycleTracker";

    public void RecordDay(DateTime endUtc, LeagueType league, int subLeague, PlayerRankingData player, List<PlayerRankingData> table) =>
        Modify(container => container.Data = new LeagueCycleData
        {
            IsAvailable = true,
            RecordedDateUTCFile = endUtc.ToFileTimeUtc(),
            LastDayLeague = league,
            LastDaySubleague = subLeague,
            PlayerRanking = player.DeepCopy(),
            LastKnownRankingList = table.ConvertAll(row => row.DeepCopy()),
        });

    public void Consume() => Modify(container => container.Data = null);
}

/// <summary>Empty while no day waits to be shown.</summary>
public sealed class LeagueCycleContainer
{
    public LeagueCycleData? Data;
}

/// <summary>The player's table as it stood when a day ended.</summary>
public sealed class LeagueCycleData
{
    public bool IsAvailable;
    public long RecordedDateUTCFile;
    public LeagueType LastDayLeague;
    public int LastDaySubleague;
    public PlayerRankingData PlayerRanking = new();
    public List<PlayerRankingData> LastKnownRankingList = [];

    public DateTime RecordedDateUTC => DateTime.FromFileTimeUtc(RecordedDateUTCFile);
}
