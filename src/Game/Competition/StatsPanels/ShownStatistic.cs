namespace Zarvel.Game.Competition;

/// <summary>One line of the statistics panels: how a statistic reads, and the number by which two players are compared.</summary>
public sealed record ShownStatistic(string Caption, Func<Stats, string> Text, Func<Stats, float> Value)
{
    /// <summary>In the order of display.</summary>
    public static readonly IReadOnlyList<ShownStatistic> All =
    [
        Count("Fame", stats => stats.Fame),
        new("Knockouts / downs", KillsAndDeaths, stats => UIPlayerStatsCompare.CalculateRatio(stats.Kills, stats.Deaths)),
        Count("Headshots", stats => stats.Headshots),
        new("Accuracy %", stats => $"{stats.Accuracy:0.00}", stats => stats.Accuracy),
        Count("Sprees", stats => stats.KillingSpree),
        Count("Doubles", stats => stats.DoubleKills),
        Count("Triples", stats => stats.TrippleKills),
    ];

    /// <summary>A line that says nothing but zeros is left out: outside a match only fame is kept.</summary>
    public bool IsZero(Stats stats) => Text(stats) == Text(default);

    static ShownStatistic Count(string caption, Func<Stats, int> count) =>
        new(caption, stats => StringFormat.FormatWithCommas(count(stats)), stats => count(stats));

    static string KillsAndDeaths(Stats stats) =>
        $"{StringFormat.FormatWithCommas(stats.Kills)} / {StringFormat.FormatWithCommas(stats.Deaths)}";
}
