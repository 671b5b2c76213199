namespace Zarvel.Content;

/// <summary>The services and settings of every match.</summary>
public sealed class GameplayInstaller : Installer
{
    [Inject] readonly GameLauncher? _gameLauncher = null;

    public override void InstallBindings()
    {
        if (_gameLauncher?.LastLaunchedGame is { } launched)
            Context.Bind<GameLaunchSettings>().To(launched);
        InstallSettingsAssets();
        InstallManagers();
        if (Device.IsDedicatedServer)
            return;

        InstallPlayer();
        InstallUI();
        InstallClient();
    }

    void InstallSettingsAssets()
    {
        InstallMovementSettings();
        InstallCombatSettings();
        InstallBotSettings();
    }

    void InstallMovementSettings()
    {
        Context.BindValues<MovementSettingsSO>();
        Context.BindValues<ObstacleDetectionSO>();
        Context.BindValues<DodgeSettingsSO>();
        Context.BindValues<VaultSettingsSO>();
        Context.BindValues<CoverSearchSettingsSO>();
        Context.BindValues<CameraSettingsSO>();
        Context.BindValues<SlidesSettingsSO>();
        Context.BindValues<ClassicNavigationSettingsSO>();
        Context.BindValues<PlayerAnimationSettingsSO>();
    }

    void InstallCombatSettings()
    {
        Context.BindValues<VitalsSettingsSO>();
        Context.BindValues<HealthToColorMapSO>();
        Context.BindValues<BlindShootSettingsSO>();
        Context.BindValues<AutoFireAtEnemySettingsSO>();
        Context.BindValues<InventoryWheelSettingsSO>();
        Context.BindValues<PlayerVisibilityComponentSO>();
        Context.BindValues<CrosshairSettingsSO>();
        Context.BindValues<TVScreenMessegeSettings>();
        Context.BindValues<ThrowerSettings>();
        Context.BindValues<PhysicsSO>();
    }

    void InstallBotSettings()
    {
        Context.Bind<BotsDifficultySettingsSO>().ToMethod(context =>
            Values.Named<BotsDifficultySettingsSO>(
                context.Get<DevToDevRemoteConfig>().UsesAlternativeGameSettings ? "Build041" : "Regular"));
        Context.BindValues<BotsWeaponsSettingsSO>();
        Context.BindValues<ItemCost>();
    }

    void InstallManagers()
    {
        Context.Bind<GameModeBase>().ToScene();
        Context.Bind<TeamManager>().ToScene();
        Context.Bind<PlayerLifeTracker>();
        Context.Bind<GamePlayHeroController>().WithInterfaces();
        Context.Bind<GranadeManger>().ToScene();
        Context.Bind<DebugOptionsManager>();
        Context.Bind<SpaceReservation>().ToTemplate(BotServices.Reservations).AtStart();
        Context.Bind<BotsManager>().ToScene();
        Context.Bind<GameplayBotsDifficultyManager>().ToScene();
        Context.Bind<KillSystemManager>().ToScene();
        Context.Bind<GameStartSequence>().ToScene();
        Context.Bind<KillDeathRatioTracker>().WithInterfaces().AtStart();
        Context.Bind<LastMatchKillDeathRatioTracker>().WithInterfaces().AtStart();
        Context.Bind<TimeScaleController>().WithInterfaces();
    }

    void InstallPlayer()
    {
        Context.Bind<PhysicalInput>().ToNewObject().AtStart();
        Context.Bind<NavigationController>().ToNewObject().AtStart();
        Context.Bind<PlayerStanceInformer>().WithInterfaces().AtStart();
        Context.Bind<FPPSubCameraController>().ToScene();
        Context.Bind<TPPSubCameraController>().ToScene();
        Context.Bind<PlayerCameraModeController>().ToScene();
        Context.Bind<IDataService>().To<LocalGetterService>();
        Context.Bind<IGameReporter>().To<LocalGameReporter>();
    }

    void InstallUI()
    {
        Context.Bind<UIShootingInputPanel>().ToScene();
        Context.Bind<UIShootingInputPanelCrosshairController>().ToScene();
        Context.Bind<UIBlindShootInput>().ToScene();
        Context.Bind<UIGrenadeInputPanel>().ToScene();
        Context.Bind<UIInventoryWheel>().ToScene();
        Context.Bind<UIReloadWeaponInputPanel>().ToScene();
        Context.Bind<UIClassicNavigation>().ToScene();
        Context.Bind<UICrosshairTracker>().ToScene();
        Context.Bind<UIMessege>().ToScene();
        Context.Bind<CanvasManager>().ToScene();
    }

    /// <summary>Before the match history's reporter, so that a match's end bears the same number as its start.</summary>
    void InstallAnalytics()
    {
        Context.Bind<GameplayAnalyticsReporter>().WithInterfaces().AtStart();
        Context.Bind<RoundAnalyticsReporter>().WithInterfaces().AtStart();
        Context.Bind<AccuracyAnalyticsReporter>().WithInterfaces().AtStart();
        Context.Bind<TimeToFirstDamageAnalyticsReporter>().WithInterfaces().AtStart();
        Context.Bind<TimeToFirstDamageFromCenterAnalyticsReporter>().WithInterfaces().AtStart();
        Context.Bind<TimeToKillAnalyticsReporter>().WithInterfaces().AtStart();
    }

    void InstallClient()
    {
        Context.Bind<AimAssistTargetTracker>().ToNewObject();
        Context.Bind<AimAssist>().ToNewObject().AtStart();
        Context.Bind<AimAssistDebugDrawer>().ToNewObject().AtStart();
        Context.Bind<ScenePointerLock>().WithInterfaces().AtStart();
        Context.Bind<UIInGameMissionNotifications>().ToTemplate(MissionScreens.Popup).AtStart();
        Context.Bind<ResetMatchMissionsProgressAtStart>().WithInterfaces().AtStart();
        Context.BindValues<CoinsSettings>();
        Context.Bind<CoinsReporter>().WithInterfaces().AtStart();
        Context.Bind<GamePlayItemStateController>();
        Context.Bind<ShopViewProvider>();
        Context.Bind<ShopViewTracker>();
        InstallAnalytics();
        Context.Bind<MatchHistoryReporter>().WithInterfaces().AtStart();
        Context.Bind<HeroTimesUsedTracker>().WithInterfaces().AtStart();
        Context.Bind<WeaponGamePlayExperienceTracker>().ToNewObject().AtStart();
        Context.Bind<ReplaySystem>().ToNewObject().AtStart();
        Context.Bind<ReplayRecorder>().ToNewObject().AtStart();
        Context.Bind<TeamViewController>().ToNewObject().AtStart();
        Context.InstallMatchPages();
    }
}
