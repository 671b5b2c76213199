namespace Zarvel.Game.Competition;

/// <summary>One row among all tables of some leagues, counted from the worst place of the lowest table upwards.</summary>
public readonly record struct LeagueRankAddress(IReadOnlyList<League> Leagues, int LeagueIndex, int SubLeagueIndex, int RankIndex)
{
    IEnumerable<SubLeague> Tables => Leagues.SelectMany(league => league.SubLeagues);
    int TableStart => GetGeneralIndex() - RankIndex;
    int TableEnd => TableStart + GetSubLeague().RankingList.Count;

    /// <summary>The address of a player in a table of the first league; that of its last place when he is not in it.</summary>
    public static LeagueRankAddress Of(string? userId, IReadOnlyList<League> leagues, int subLeagueIndex)
    {
        var index = leagues[0].SubLeagues[subLeagueIndex].RankingList.WorstFirst().FindIndex(row => row.User.Id == userId);
        return new(leagues, 0, subLeagueIndex, Math.Max(index, 0));
    }

    public League GetLeague() => Leagues[LeagueIndex];

    public SubLeague GetSubLeague() => GetLeague().SubLeagues[SubLeagueIndex];

    public PlayerRankingData GetRank() => GetSubLeague().RankingList.WorstFirst()[RankIndex];

    public int GetGeneralIndex()
    {
        var own = GetSubLeague();
        return Tables.TakeWhile(table => table != own).Sum(table => table.RankingList.Count) + RankIndex;
    }

    public int GetGeneralRankCount() => Tables.Sum(table => table.RankingList.Count);

    public LeagueRankAddress FromGeneralIndex(int generalIndex)
    {
        var left = generalIndex;
        foreach (var (leagueIndex, league) in Leagues.Index())
        {
            foreach (var (subLeagueIndex, table) in league.SubLeagues.Index())
            {
                if (left >= 0 && left < table.RankingList.Count)
                    return new(Leagues, leagueIndex, subLeagueIndex, left);
                left -= table.RankingList.Count;
            }
        }

        throw new ArgumentException($"Wrong general index value: {generalIndex}, general rank count: {GetGeneralRankCount()}");
    }

    public bool HasNext() => GetGeneralIndex() + 1 < GetGeneralRankCount();

    public LeagueRankAddress Next() => FromGeneralIndex(GetGeneralIndex() + 1);

    public bool HasPrevious() => GetGeneralIndex() > 0;

    public LeagueRankAddress Previous() => FromGeneralIndex(GetGeneralIndex() - 1);

    public bool HasNextSubLeague() => TableEnd < GetGeneralRankCount();

    public LeagueRankAddress NextSubLeague() => FromGeneralIndex(TableEnd);

    public bool HasPreviousSubLeague() => TableStart > 0;

    public LeagueRankAddress PreviousSubLeague() => FromGeneralIndex(TableStart - 1);

    public override string ToString() => $"({LeagueIndex}, {SubLeagueIndex}, {RankIndex}), GeneralIndex: {GetGeneralIndex()}";
}
