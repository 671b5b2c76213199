namespace Zarvel.Game.Competition;

/// <summary>Opens the rank list on a table, with the name and the prizes that belong to it.</summary>
public sealed class RankLists(
    ActivityManager activityManager,
    UserRepresentation userRepresentation,
    LeagueAndTournamentNamesSO names,
    LeagueLootBoxSchemaList lootBoxSchemaList,
    TournamentPrizesSettings prizesSettings)
{
    public LeagueRankListActivity Open(League league, int subLeagueIndex) =>
        Open(new SubLeagueIdentifier(league.LeagueType, subLeagueIndex), league.SubLeagues[subLeagueIndex].RankingList, league.EndDateUtc);

    public LeagueRankListActivity Open(SubLeagueIdentifier table, List<PlayerRankingData> rows, DateTime endUtc)
    {
        var (type, index) = table;
        var list = Create();
        list.SetLeagueView(rows, lootBoxSchemaList.GetReward(type, index), names.Get(type), index, userRepresentation.User.Id, endUtc);
        list.ScrollToLocalPlayer();
        return list;
    }

    public LeagueRankListActivity Open(LeagueEliminations tournament) => Open(tournament, tournament.RankingList, tournament.EndDateUtc);

    public LeagueRankListActivity Open(LeagueEliminations tournament, List<PlayerRankingData> rows, DateTime endUtc)
    {
        var (list, name) = (Create(), names.GetTournament(tournament.LeagueType));
        list.SetTournamentView(prizesSettings.GetPrizes(tournament.Id), rows, name, userRepresentation.User.Id, endUtc);
        list.ScrollToLocalPlayer();
        return list;
    }

    LeagueRankListActivity Create() => activityManager.Create<LeagueRankListActivity>(LeagueRankListActivity.Path);
}
