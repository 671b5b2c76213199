namespace Zarvel.Game.Competition;

/// <summary>The statistics of everybody the competitions know, by user id. Only <see cref="SaveStats"/> writes them to disk.</summary>
public sealed class LocalDataStatisticsUpdater
{
    const string SaveKey = "globalStats";

    readonly OrderedDictionary<string, Stats> _globalStats = [];
    bool _loaded;

    public event Action? OnStatsUpdatedEvent;

    /// <summary>The saved entries, or none when nothing usable is saved.</summary>
    public static List<LocalStatsEntry>? GetStats() => SavesManager.TryLoadJson<LocalStats>(SaveKey)?.Stats;

    /// <summary>The player's record; all zeros for an unknown id.</summary>
    public Stats GetStats(string? userId)
    {
        LoadOnce();
        return userId is null ? default : _globalStats.GetValueOrDefault(userId);
    }

    public void UpdateStats(string userId, Stats playerStats, bool combineExisitng)
    {
        Store(userId, playerStats, combineExisitng);
        OnStatsUpdatedEvent?.Invoke();
    }

    public void UpdateGroupStats(IEnumerable<PlayerRankingData> rows, bool combineExisitng)
    {
        foreach (var row in rows)
            Store(row.User.Id!, row.Ranking.Stats, combineExisitng);
        OnStatsUpdatedEvent?.Invoke();
    }

    public void UpdateGroupStats(IEnumerable<PlayerMatchStats> entries, bool combineExisitng)
    {
        foreach (var entry in entries)
            Store(entry.User.Id!, entry.Stats, combineExisitng);
        OnStatsUpdatedEvent?.Invoke();
    }

    public void SaveStats()
    {
        LoadOnce();
        var entries = _globalStats.Select(pair => new LocalStatsEntry { Id = pair.Key, Stats = pair.Value });
        SavesManager.SaveJson(new LocalStats { Stats = [.. entries] }, SaveKey, indented: true);
    }

    public void LoadLocalData()
    {
        _loaded = true;
        _globalStats.Clear();
        foreach (var entry in GetStats() ?? [])
            _globalStats[entry.Id] = entry.Stats;
        OnStatsUpdatedEvent?.Invoke();
    }

    /// <summary>Sets everybody's statistics to zero, on disk too.</summary>
    public void ResetData()
    {
        LoadOnce();
        for (var i = 0; i < _globalStats.Count; i++)
            _globalStats.SetAt(i, default);
        SaveStats();
    }

    void Store(string userId, Stats stats, bool combine)
    {
        // Stored into a table that was never loaded, one update would replace the whole file at the next save.
        LoadOnce();
        _globalStats[userId] = combine && _globalStats.TryGetValue(userId, out var stored) ? Stats.CombineStats(stored, stats) : stats;
    }

    void LoadOnce()
    {
        if (!_loaded)
            LoadLocalData();
    }
}
