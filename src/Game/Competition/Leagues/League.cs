/*
 * Holds a tier's state, which other code sets through the Update methods; only the id and the
 * advancing places are fixed. Ordering and resetting are passed on to each table.
 */
namespace Zarvel.Game.Competition;

/// <summary>One tier: its tables, lowest first, and the league day that is running.</summary>
public sealed class League(string leagueId)
{
    public string LeagueId { get; } = leagueId;
    /// <summary>
    /// Is StreetBraggers, the enum's zero, until UpdateLeagueType is called.
    /// </summary>
    public LeagueType LeagueType { get; private set; }
    public List<SubLeague> SubLeagues { get; private set; } = [];
    public int MinPlaceToAdvance { get; } = 3;
    public DateTime StartDateUtc { get; private set; }
    public DateTime EndDateUtc { get; private set; }

    /// <summary>
    /// Evaluated while it is enumerated, so copy it before changing the tables inside a loop.
    /// </summary>
    public IEnumerable<PlayerRankingData> Rows => SubLeagues.SelectMany(table => table.RankingList);

    public void UpdateLeagueType(LeagueType leagueType) => LeagueType = leagueType;

    /// <summary>
    /// Keeps the given list itself, so later changes to that list show up here.
    /// </summary>
    public void UpdateSubLeagues(List<SubLeague> subLeagues) => SubLeagues = subLeagues;

    public void UpdateTime(DateTime startUtc, DateTime endUtc) => (StartDateUtc, EndDateUtc) = (startUtc, endUtc);

    public void UpdateOrderOfRankings() => SubLeagues.ForEach(table => table.UpdateOrder());

    public void ResetRankChange() => SubLeagues.ForEach(table => table.ResetRankChange());

    /// <summary>The index of the table that holds the player, or -1.</summary>
    public int IndexOfSubLeagueWith(string? userId) => SubLeagues.FindIndex(table => table.GetPlayerRankingData(userId) is not null);

    public override string ToString() =>
        $"LeagueId:{LeagueId}\nLeagueName: {LeagueType}\nStartDate:  {StartDateUtc}\nEndDateUtc: {EndDateUtc}\n"
        + string.Join('\n', SubLeagues);
}
