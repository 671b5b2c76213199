namespace Zarvel.Game.Competition;

/// <summary>Makes up match statistics whose fame lies in a given range.</summary>
public sealed class RankingSimulator
{
    public static Stats SimualateMatchStats(int minFame, int maxFame)
    {
        var stats = SimulateMatchStats(new Stats { Kills = 10, Deaths = 10, Headshots = 10 }, minFame, maxFame);
        stats.RevengesSucceded = App.Current.Random.Range(0, 3);
        stats.RevengesPrevented = App.Current.Random.Range(0, 3);
        return stats;
    }

    /// <summary>Statistics that stay below those of a better player.</summary>
    public static Stats SimulateMatchStats(Stats betterStats, int minFame, int maxFame)
    {
        var dice = App.Current.Random;
        return new Stats
        {
            Kills = dice.Range(0, betterStats.Kills),
            Deaths = dice.Range(0, betterStats.Deaths),
            Headshots = dice.Range(0, betterStats.Headshots),
            Fame = dice.Range(minFame, maxFame),
        };
    }
}
