/*
 * Rolls a whole Stats record at random, with no range or opponent to respect.
 */
namespace Zarvel.Game.Competition;

/// <summary>Makes up the statistics of a match that nobody played.</summary>
public sealed class StatisticsSimulation
{
    public Stats SimulateMatchStats() => SimualteRandomStats();

    public Stats SimualteRandomStats()
    {
        var dice = App.Current.Random;
        // Fame comes in whole thousands and may be negative: a roll of -3 gives -3000.
        return new Stats
        {
            Kills = dice.Range(0, 10),
            Deaths = dice.Range(0, 10),
            Headshots = dice.Range(0, 10),
            Fame = dice.Range(-10, 10) * 1000,
            RevengesSucceded = dice.Range(0, 3),
            RevengesPrevented = dice.Range(0, 3),
        };
    }
}
