namespace Zarvel.Game.Competition;

/// <summary>Where some rows stood at one moment, so that what a match changes is told and drawn as a whole, not round by round.</summary>
public sealed class KeptRanks(IEnumerable<PlayerRankingData> rows)
{
    readonly (RankingData Ranking, int Rank, int Fame)[] _kept =
        [.. rows.Select(row => (row.Ranking, row.Ranking.Rank, row.Ranking.Stats.Fame))];

    public void NoteChanges()
    {
        foreach (var (ranking, rank, _) in _kept)
            ranking.RankChange = rank - ranking.Rank;
    }

    /// <summary>Gives everybody but the player his old fame again.</summary>
    public void RestoreFame(PlayerRankingData player)
    {
        foreach (var (ranking, _, fame) in _kept)
        {
            if (ranking != player.Ranking)
                ranking.Stats.Fame = fame;
        }
    }
}
