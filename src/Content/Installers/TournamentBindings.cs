namespace Zarvel.Content;

/// <summary>The app-wide services of tournaments, and the reminders of them and of the leagues.</summary>
static class TournamentBindings
{
    public static void InstallTournaments(this Context context)
    {
        context.BindValues<TournamentSettings>();
        context.BindValues<TournamentPrizesSettings>();
        context.Bind<TournamentDataProvider>();
        context.Bind<TournamentEndDataProvider>();
        context.Bind<RankHistoryDataProvider>();
        context.Bind<TournamentRankUpTracker>();
        context.Bind<TournamentRewardsProvider>().WithInterfaces();
    }

    public static void InstallReminders(this Context context)
    {
        foreach (var name in Values.Names(nameof(NotificationSettings)))
            context.BindValues<NotificationSettings>(name, id: name);
        context.Bind<LeagueEndOfSubLeagueNotifier>().WithInterfaces().AtStart();
        context.Bind<FirstTransferNotification>().WithInterfaces().AtStart();
        context.Bind<SecondTransferNotification>().WithInterfaces().AtStart();
        context.Bind<TournamentGamesLeftNotification>().WithInterfaces().AtStart();
        context.Bind<TournamentLastDayNotification>().WithInterfaces().AtStart();
        context.Bind<TournamentLastTimerRemainingNotification>().WithInterfaces().AtStart();
        context.Bind<TestNotifier>();
    }
}
