namespace Zarvel.Game.Competition;

/// <summary>How the rows of a table are ordered and read.</summary>
public static class RankingRows
{
    /// <summary>Gives each row its place by fame, equals keeping their order, and notes how far it moved.</summary>
    public static List<PlayerRankingData> RankedByFame(this IEnumerable<PlayerRankingData> rows)
    {
        List<PlayerRankingData> ranked = [.. rows.OrderByDescending(row => row.Ranking.Stats.Fame)];
        foreach (var (i, row) in ranked.Index())
            (row.Ranking.RankChange, row.Ranking.Rank) = (row.Ranking.Rank - (i + 1), i + 1);
        return ranked;
    }

    /// <summary>A copy in the order of browsing. The table itself stays in order of place, in which it is saved.</summary>
    public static List<PlayerRankingData> WorstFirst(this IEnumerable<PlayerRankingData> rows) =>
        [.. rows.OrderByDescending(row => row.Ranking.Rank)];

    extension(PlayerRankingData row)
    {
        public string ShownName => string.IsNullOrEmpty(row.User.UserName) ? "#noName" : row.User.UserName;
        public string ShownPlace => "#" + StringFormat.FormatWithCommas(row.Ranking.Rank);
        public string ShownFame => FormatFame(row.Ranking.Stats.Fame);
    }

    /// <summary>Rivals drawn below a player who has next to nothing fall under zero, which no table should show.</summary>
    public static string FormatFame(int fame) => StringFormat.FormatWithCommas(Math.Max(fame, 0));
}
