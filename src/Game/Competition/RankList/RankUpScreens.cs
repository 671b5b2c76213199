namespace Zarvel.Game.Competition;

/// <summary>Tells the player what has happened since he last looked: a climb, a day's end, a tournament's end. Each is told once.</summary>
public sealed class RankUpScreens(
    RankLists rankLists,
    UserRepresentation userRepresentation,
    LeagueAndTournamentNamesSO names,
    LeagueManager leagueManager,
    LeagueCycleTracker leagueCycleTracker,
    LeagueLootBoxSchemaList lootBoxSchemaList,
    UserRankUpTracker rankUpTracker,
    TournamentManager tournamentManager,
    TournamentEndDataProvider tournamentEndDataProvider,
    TournamentRankUpTracker tournamentRankUpTracker,
    FirstTimeUserExperience firstTimeUserExperience)
{
    const float SecondsBeforeClimb = 0.5f;

    public int EndedTournaments => tournamentEndDataProvider.Data.Data.Count;

    string? UserId => userRepresentation.User.Id;

    public Activity? LeagueRankUp()
    {
        if (leagueManager is not { UserLeagueData: { } position, UserRow: { } row })
            return null;

        PassOverUnseenDay();
        var (type, index) = position.Identifier;
        var list = leagueCycleTracker.Data.Data is { IsAvailable: true } day ? ShowDayEnd(day, position.CurrentLeague)
            : rankUpTracker.DidRankUp(row, type, index) ? ShowClimb(position)
            : null;
        rankUpTracker.SetLastKnownLeague(type, index);
        rankUpTracker.SetLastKnownPlayerRank(row);
        return list?.Activity;
    }

    public Activity? TournamentRankUp()
    {
        if (tournamentManager.CurrentlySelectedTournament is not LeagueEliminations { Entered: true } tournament
            || tournament.GetRankForPlayer(UserId) is not { } row)
            return null;

        var list = tournamentRankUpTracker.DidRankUp(tournament.Id, row) ? rankLists.Open(tournament) : null;
        list?.AnimateRankUp(tournamentRankUpTracker.GetLastRank(tournament.Id)!, SecondsBeforeClimb);
        tournamentRankUpTracker.TryAddLastRank(tournament.Id, row.DeepCopy());
        return list?.Activity;
    }

    /// <summary>Shows the oldest result that waits, and pays it. Its tournament need not be selected, which would cost a ticket.</summary>
    public Activity? TournamentEnd()
    {
        if (tournamentEndDataProvider.Data.Data is not [var end, ..])
            return null;

        LeagueRankListActivity? list = null;
        if (tournamentManager.GetTournamentById(end.Id) is LeagueEliminations tournament
            && end.RankingList.Find(row => row.User.Id == UserId) is { } own)
        {
            list = rankLists.Open(tournament, end.RankingList, end.EndDateUtc);

            // Places beyond the first three win something, too, and must not read that they have failed.
            list.ShowEndTournamentView(end.Reward, own, Qualified(own) || end.Reward is not null, tournament.EndDateUtc);
        }

        tournamentEndDataProvider.Consume(end);
        return list?.Activity;
    }

    /// <summary>
    /// Who quits in the yard and comes back on the next day knows of no league yet. That his time is up, without a prize, must not be the
    /// first thing that the menu tells him.
    /// </summary>
    void PassOverUnseenDay()
    {
        if (leagueCycleTracker.Data.Data is { } day && !Qualified(day.PlayerRanking)
            && !firstTimeUserExperience.WasTutorialShown(TutorialIds.MainMenuUITutorial))
            leagueCycleTracker.Consume();
    }

    LeagueRankListActivity ShowDayEnd(LeagueCycleData day, League next)
    {
        var (type, index, own) = (day.LastDayLeague, day.LastDaySubleague, day.PlayerRanking);
        leagueCycleTracker.Consume();
        var reward = lootBoxSchemaList.GetReward(type, index)?.FirstOrDefault(rule => rule.Place == own.Ranking.Rank);
        var list = rankLists.Open(new SubLeagueIdentifier(type, index), day.LastKnownRankingList, App.Current.UtcNow);
        var newLeague = next.LeagueType == type ? null : names.Get(next.LeagueType);
        list.ShowEndLeagueView(reward, names.Get(type), index, own, Qualified(own), next.EndDateUtc, newLeague);
        return list;
    }

    LeagueRankListActivity ShowClimb(UserLeague position)
    {
        var list = rankLists.Open(position.CurrentLeague, position.UserSubLeagueIndex);
        list.AnimateRankUp(rankUpTracker.LastPlayerRankingData!, SecondsBeforeClimb);
        rankUpTracker.SetFirsTimeRankUp(true);
        return list;
    }

    static bool Qualified(PlayerRankingData row) => row.Ranking.Rank <= LeagueRankListItem.AdvancingPlaces;
}
