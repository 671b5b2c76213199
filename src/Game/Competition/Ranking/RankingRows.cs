namespace Zarvel.Game.Competition;

/// <summary>How the ranking views read rows.</summary>
public static class RankingRows
{
    /// <summary>A copy in the order of browsing. The table itself stays in order of place, in which it is saved.</summary>
    public static List<PlayerRankingData> WorstFirst(this IEnumerable<PlayerRankingData> rows) =>
        [.. rows.OrderByDescending(row => row.Ranking.Rank)];

    extension(PlayerRankingData row)
    {
        public string ShownName => string.IsNullOrEmpty(row.User.UserName) ? "#noName" : row.User.UserName;
        public string ShownPlace => "#" + StringFormat.FormatWithCommas(row.Ranking.Rank);
        public string ShownFame => StringFormat.FormatWithCommas(row.Ranking.Stats.Fame);
    }
}
