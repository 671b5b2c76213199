/*
 * Wraps users in rows with the given statistics, or default ones; the caller sets Rank afterwards,
 * as LocalLeagueGenerator does.
 */
namespace Zarvel.Game.Competition;

/// <summary>Makes ranking rows that have no place yet.</summary>
public static class PlayerRankingDataConstructor
{
    public static PlayerRankingData ConstructRankingData(User user, Stats stats = default) =>
        new() { User = user, Ranking = { Stats = stats } };

    public static List<PlayerRankingData> ConstructRankingData(IEnumerable<User> users) =>
        [.. users.Select(user => ConstructRankingData(user))];
}
