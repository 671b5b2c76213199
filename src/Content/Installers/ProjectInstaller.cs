namespace Zarvel.Content;

/// <summary>The services and settings that live as long as the program.</summary>
public sealed class ProjectInstaller : Installer
{
    public override void InstallBindings()
    {
        InstallProfile();
        InstallHeroes();
        InstallClient();
        InstallSettingsAsset();
    }

    void InstallProfile()
    {
        Context.Bind<FakeUserGenerator.Nicknames>().To(Values.Get<FakeUserGenerator.Nicknames>(nameof(FakeUserGenerator)));
        Context.Bind<FakeUserGenerator>();
        Context.Bind<MatchData>();
        Context.Bind<UserDataService>();
        Context.Bind<UserRepresentation>().To(UserRepresentation.Instance);
        Context.Bind<UserRankUpTracker>();
        Context.Bind<UserRankHistoryDataProvider>();
    }

    void InstallHeroes()
    {
    }

    void InstallClient()
    {
        InstallNotifications();
        InstallScreens();
        InstallStatistics();
        InstallNetwork();
        InstallOutsideServices();
        InstallLeagueDependencies();
        InstallAds();
    }

    void InstallNotifications()
    {
    }

    void InstallScreens()
    {
        Context.Bind<ActivityManagerProxy>();
        Context.Bind<UIToastMessage>().ToTemplate(Toast.Template);
    }

    void InstallStatistics()
    {
        Context.Bind<LocalDataStatisticsUpdater>();
        Context.Bind<LocalDataStatisticsUserFameUpdater>().WithInterfaces().AtStart();
    }

    void InstallNetwork()
    {
    }

    void InstallOutsideServices()
    {
    }

    void InstallOfflineClient()
    {
    }

    void InstallOnlineClient()
    {
    }

    void InstallLeagueDependencies()
    {
        Context.Bind<SimulationManager>().WithInterfaces();
        Context.Bind<TournamentSimulationManager>().WithInterfaces();
        Context.Bind<LeagueDataManager>();
        Context.Bind<LeagueManager>().WithInterfaces();
        Context.Bind<LeagueHistoryMonitor>().WithInterfaces();
        Context.Bind<LeagueHistoryDataService>().WithInterfaces();
        Context.Bind<TournamentManager>().WithInterfaces();
        Context.Bind<LocalLeagueGenerator>();
        Context.Bind<LocalBotProfileManager>().WithInterfaces();
        Context.Bind<StatisticsSimulation>();
        Context.Bind<LeagueLootBoxCreator>();
        Context.Bind<LeagueRewardProvider>();
        Context.Bind<LeagueCycleTracker>();
        Context.Bind<TournamentActivityTracker>();
    }

    void InstallAds()
    {
    }

    void InstallSettingsAsset()
    {
        Context.BindValues<FrameRateSettingsSO>();
        Context.BindValues<QualitySettingsSO>();
        Context.BindValues<ProfileNamesSO>();
        Context.BindValues<LeagueSimulationSettings>();
        Context.BindValues<AvatarListSO>();
        Context.BindValues<LeagueAndTournamentNamesSO>();
    }
}
