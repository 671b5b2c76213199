/*
 * Uses reflection over the public fields of Stats, so a field's name is both what the backend is
 * asked for and the key its value is found by. Renaming a field therefore loses the numbers kept
 * under the old name.
 */
using System.Reflection;

namespace Zarvel.Game.Competition;

/// <summary>Converts between the backend's named numbers and <see cref="Stats"/>, whose fields give them their names.</summary>
public static class PlayFabStatistics
{
    /// <summary>
    /// GetFields promises no order, so the fields are sorted by their metadata token.
    /// </summary>
    static readonly FieldInfo[] Fields = [.. typeof(Stats).GetFields().OrderBy(field => field.MetadataToken)];

    public static List<string> StatisticNames() => [.. Fields.Select(field => field.Name)];

    /// <summary>Of a name that comes twice the last value counts.</summary>
    public static Stats RecreateStats(IEnumerable<Statistic> statistics)
    {
        Dictionary<string, int> byName = [];
        foreach (var (name, value) in statistics)
            byName[name] = value;
        return GetStatsFromDickTionary(byName);
    }

    public static Stats GetStatsFromDickTionary(IReadOnlyDictionary<string, int> dictionaryStats)
    {
        // Held as an object so that each SetValue writes into the same box; a struct variable
        // would be boxed anew each time and lose the value.
        object stats = new Stats();
        foreach (var field in Fields)
            field.SetValue(stats, dictionaryStats.GetValueOrDefault(field.Name));
        return (Stats)stats;
    }

    public static List<PlayerRankingData> RecreateRankingLeaderBoard(IEnumerable<LeaderboardEntry> leaderboard) =>
    [
        .. leaderboard.Select(entry => new PlayerRankingData
        {
            User = { Id = entry.PlayFabId, UserName = entry.DisplayName },
            Ranking = { Rank = entry.Position + 1, RankChange = entry.StatValue, Stats = RecreateStats(entry.Statistics) },
        }),
    ];
}
