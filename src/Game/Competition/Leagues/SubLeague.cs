namespace Zarvel.Game.Competition;

/// <summary>One ranking table.</summary>
public sealed class SubLeague
{
    public string LeageuId { get; private set; } = "";
    public List<PlayerRankingData> RankingList { get; private set; } = [];

    /// <summary>The matches that the player has finished in this table; they select the place he is steered to.</summary>
    public int Attemtps { get; set; }
    public int MatchNumber { get; set; }

    public void UpdateLeagueId(string leagueId) => LeageuId = leagueId;

    public void PopulateLeague(IEnumerable<PlayerRankingData> players) => RankingList = [.. players];

    public PlayerRankingData? GetPlayerRankingData(string? userId) => RankingList.Find(row => row.User.Id == userId);

    public void UpdateOrder() => RankingList = RankingList.RankedByFame();

    public void ResetRankChange() => RankingList.ForEach(row => row.Ranking.RankChange = 0);

    public override string ToString() =>
        $"SubLeagueId:{LeageuId}\nAttemtps: {Attemtps}\nMatchNumber: {MatchNumber}\n"
        + string.Join('\n', RankingList.Select(row => $"{row.User.Id}: {row.Ranking.Rank}"));
}
