namespace Zarvel.Game.Competition;

/// <summary>Where some rows stood at one moment, so that what a match changes is told as a whole, not round by round.</summary>
public sealed class KeptRanks(IEnumerable<PlayerRankingData> rows)
{
    readonly (RankingData Ranking, int Rank)[] _kept = [.. rows.Select(row => (row.Ranking, row.Ranking.Rank))];

    public void NoteChanges()
    {
        foreach (var (ranking, rank) in _kept)
            ranking.RankChange = rank - ranking.Rank;
    }
}
