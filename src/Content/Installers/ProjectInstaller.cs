namespace Zarvel.Content;

/// <summary>The services and settings that live as long as the program.</summary>
public sealed class ProjectInstaller : Installer
{
    public override void InstallBindings()
    {
        InstallShared();
        if (Device.IsDedicatedServer)
            InstallServer();
        else
            InstallClient();
        InstallSettingsAsset();
    }

    /// <summary>What a match needs in every role. Nothing here shows or saves anything.</summary>
    void InstallShared()
    {
        Context.Bind<FakeUserGenerator.Nicknames>().To(Values.Get<FakeUserGenerator.Nicknames>(nameof(FakeUserGenerator)));
        Context.Bind<FakeUserGenerator>();
        Context.Bind<MatchData>();
        Context.Bind<UserRepresentation>().To(UserRepresentation.Instance);
        Context.Bind<HeroModelProvider>();
        Context.Bind<DevToDevRemoteConfig>();
    }

    void InstallServer()
    {
        Context.Bind<DedicatedServerNetworkManager>().ToTemplate(NetworkTemplates.Server).AtStart();
        Context.Bind<IMatchHistory>().To<MatchHistoryMock>();
        Context.Bind<IMissionManager>().To<MissionManagerMock>();
    }

    void InstallProfile()
    {
        Context.BindValues<WeaponLevelSettings>();
        Context.Bind<WeaponLevelDataService>();
        Context.Bind<UserDataService>();
        Context.Bind<PerkUnlockManager>();
        Context.Bind<UserRankUpTracker>();
        Context.Bind<UserRankHistoryDataProvider>();
    }

    void InstallHeroes()
    {
        Context.BindValues<LevelUpCostsSO>();
        Context.BindValues<CharacterPreviewSettingsSO>();
        Context.Bind<HeroesDataService>();
        Context.Bind<HeroUpgradeSystem>().WithInterfaces();
        Context.Bind<HeroSkinsManager>().WithInterfaces();
        Context.Bind<HeroDetailsRequest>();
        Context.Bind<CharacterSpawner>();
    }

    void InstallArmory()
    {
        Context.BindValues<ArmorySettings>();
        Context.BindValues<BluePrintsBehaviour>();
        Context.Bind<WeaponUnlockManager>();
        Context.Bind<ArmoryUserDataManager>().WithInterfaces().AtStart();
        Context.Bind<ArmoryUserProgressManager>().WithInterfaces();
        Context.Bind<BluePrintDataProvider>();
        Context.Bind<BluePrintTracker>();
        Context.Bind<FameBluePrintSource>().WithInterfaces();
        Context.Bind<WeaponUpgradeSystem>().WithInterfaces();
    }

    void InstallClient()
    {
        InstallProfile();
        InstallHeroes();
        InstallArmory();
        InstallNotifications();
        InstallScreens();
        Context.Bind<MusicSwitch>().WithInterfaces().AtStart();
        Context.Bind<GlobalAudioManager>().ToTemplate(GameSounds.MenuMusic).AtStart();
        InstallStatistics();
        Context.InstallRewards();
        InstallNetwork();
        InstallOutsideServices();
        if (ApplicationStartMode.Mode == ApplicationStartMode.StartMode.Offline)
            InstallOfflineClient();
        else
            InstallOnlineClient();
        InstallLeagueDependencies();
        InstallAds();
        Context.InstallConsole();
    }

    void InstallNotifications()
    {
        Context.Bind<NotificationManager>().ToNewObject().AtStart();
        Context.Bind<INotificationCreator>().To<AndroidNotificationCreator>();
        Context.InstallReminders();
    }

    void InstallScreens()
    {
        Context.Bind<IPhysicalInput>().To<StandaloneDesktopInput>();
        Context.Bind<InputLayoutSaveSystem>();
        Context.Bind<ActivityManagerProxy>();
        Context.Bind<UIToastMessage>().ToTemplate(Toast.Template);
        Context.Bind<SaveFailureToast>().ToMethod(context => new(context, ScreenTexts.Of("Toast")["SavesFail"])).WithInterfaces();
        Context.Bind<UILoadingScreen>().ToTemplate(Curtains.Loading);
        Context.Bind<FadePanel>().ToTemplate(Curtains.Fade);
        Context.Bind<UITutorialFingerController>().ToTemplate(TutorialFinger.Template).AtStart();
        Context.Bind<FirstTimeUserExperience>();
        Context.Bind<DiscordPopupManager>().WithInterfaces().AtStart();
    }

    void InstallStatistics()
    {
        Context.Bind<IMatchHistory>().To<MatchHistory>();
        Context.Bind<LocalDataStatisticsUpdater>();
        Context.Bind<LocalDataStatisticsUserFameUpdater>().WithInterfaces().AtStart();
        Context.Bind<PlayerDataUpater>().WithInterfaces();
    }

    void InstallNetwork()
    {
        Context.Bind<AutoAuthenticate>().ToNewObject().AtStart();
        Context.Bind<NewNetworkManager>().ToResource(NetworkTemplates.NetworkingClient);
        Context.Bind<GameLauncher>();
    }

    void InstallOutsideServices()
    {
        Context.Bind<CloudRemoteConfig>().ToNewObject().AtStart();
        Context.Bind<FacebookInitialization>().ToNewObject().AtStart();
        Context.Bind<DevToDevInitialization>().WithInterfaces().AtStart();
        Context.Bind<AppStartAnalytics>().WithInterfaces().AtStart();
    }

    void InstallOfflineClient()
    {
        Context.Bind<IAuthenticationManager>().To<LocalUserAuthenticationManager>().ToNewObject();
        Context.Bind<IMatchmaking>().To<LocalMatchmaking>().ToNewObject();
        Context.Bind<IBotSelector>().To<LocalBotProfileSelector>();
        Context.Bind<BotDifficultyAdjuster>();
        Context.Bind<IPlayerUpdater>().To<OfflinePlayerDataUpdater>();
        Context.Bind<IDataService>().To<LocalGetterService>();
        Context.Bind<RankingSimulator>().WithInterfaces();
        Context.Bind<LocalBotProfileResolver>();
        Context.Bind<LocalRankingResolver>().WithoutHooks();
    }

    void InstallOnlineClient()
    {
        Context.Bind<IAuthenticationManager>().To<PlayFabAuthenticationManager>().ToNewObject();
        Context.Bind<IMatchmaking>().To<PlayFabMatchmaking>().ToNewObject();
        Context.Bind<IBotSelector>().To<NormalBotSelector>();
        Context.Bind<IProfileBackend>().To<LocalProfileBackend>();
        Context.Bind<IPlayerUpdater>().To<PlayFabPlayerDataUpdater>();
        Context.Bind<IDataService>().To<PlayFabGetterService>();
    }

    void InstallLeagueDependencies()
    {
        Context.Bind<SimulationManager>().WithInterfaces();
        Context.Bind<TournamentSimulationManager>().WithInterfaces();
        Context.Bind<LeagueDataManager>();
        Context.Bind<LeagueAnimationDataService>().WithInterfaces();
        Context.Bind<LeagueManager>().WithInterfaces();
        Context.Bind<LeagueHistoryMonitor>().WithInterfaces();
        Context.Bind<LeagueHistoryDataService>().WithInterfaces();
        Context.Bind<TournamentManager>().WithInterfaces();
        Context.Bind<LocalLeagueGenerator>();
        Context.Bind<LocalBotProfileManager>().WithInterfaces();
        Context.Bind<StatisticsSimulation>();
        Context.Bind<LeagueRewardProvider>();
        Context.Bind<LeagueCycleTracker>();
        Context.Bind<TournamentActivityTracker>();
        Context.Bind<TicketDataProvider>();
        Context.Bind<LocalTicketProvider>().WithInterfaces();
        Context.Bind<TicketController>().WithInterfaces();
        Context.Bind<IRewardProvider>().To<LocalRewardProvider>();
        Context.InstallTournaments();
    }

    /// <summary>There is no ad network on a desktop, so the adverts are the yard's own.</summary>
    void InstallAds()
    {
        Context.Bind<RewardedAdManager>().ToNewObject().AtStart();
        Context.Bind<IAdManager>().To<AdManagerMock>();
        Context.Bind<RewardedAdControllerMock>().ToNewObject().WithInterfaces();
    }

    void InstallSettingsAsset()
    {
        Context.BindValues<FrameRateSettingsSO>();
        Context.BindValues<QualitySettingsSO>();
        Context.BindValues<AnalyticsSettingsSO>();
        Context.BindValues<ProfileNamesSO>();
        Context.BindValues<LeagueSimulationSettings>();
        Context.BindValues<AvatarListSO>();
        Context.BindValues<LeagueAndTournamentNamesSO>();
        Context.BindValues<ScenesSO>();
        Context.BindValues<CharacterList>();
        Context.BindValues<HeroList>();
        Context.BindValues<HeroParametersListSO>();
        Context.BindValues<HeroSkinsSO>();
        Context.BindValues<WeaponsListSO>();
        Context.BindValues<GrenadeListSO>();
        Context.BindValues<StandaloneDesktopInputMapSO>();
        Context.BindValues<InputSettingsSO>();
        Context.BindValues<PerkManagerSO>();
        Context.BindPerk<SprintPerkSettingsSO>();
        Context.BindValues<ItemUnlockSettingsSO>();
        Context.BindValues<ShopReminderSO>();
        Context.BindValues<ShieldSettingsSO>();
        Context.BindPerk<MineSettingsSO>();
        Context.BindPerk<TeleportPerkSettingsSO>();
        Context.BindPerk<ActiveArmorPerkSettingsSO>();
        Context.BindValues<FirstTimeUserExperienceSO>();
        Context.BindValues<LeagueGameSettingsListSO>();
        Context.BindValues<TournamentGameSettingsListSO>();
        Context.BindValues<TicketSettings>();
    }
}
