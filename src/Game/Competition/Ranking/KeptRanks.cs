namespace Zarvel.Game.Competition;

/// <summary>Where some rows stood at one moment, so that their arrows tell a whole match's climb and not its last step.</summary>
public sealed class KeptRanks(IEnumerable<PlayerRankingData> rows)
{
    readonly (RankingData Ranking, int Rank)[] _kept = [.. rows.Select(row => (row.Ranking, row.Ranking.Rank))];

    public void NoteChanges()
    {
        foreach (var (ranking, rank) in _kept)
            ranking.RankChange = rank - ranking.Rank;
    }
}
