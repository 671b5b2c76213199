namespace Zarvel.Game.Menus;

/// <summary>The main menu: what its buttons open, what Play starts, and when it gives way to other views.</summary>
public sealed class MainClientController : BusComponent
{
    const string TotemElimination = "TotemElimination";
    const string ArmoryView = "ArmoryView";
    const string WeaponDetails = "WeaponDetails";
    const string Matchmaking = "Matchmaking";

    public required CanvasGroupMultiVisibility _mainUIVisibility;
    public required UIRanking _rankingUI;
    public required Button _weaponsButton;
    public required Button _settingsButton;
    public required Button _playButton;
    public required Button _backToBaseButton;
    public required Button _onboardingButton;
    public required Button _perkStoreButton;
    public required Button _missionsButton;
    public required Button _heroesButton;
    public required Button _fameTimelineButton;

    /// <summary>The invitation comes only once, so it is kept until there is a chat to invite to.</summary>
    public required bool _hasCommunityChat;

    [Inject] GameLauncher _gameLauncher = null!;
    [Inject] NewNetworkManager _networkManager = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] TournamentManager _tournamentManger = null!;
    [Inject] FrameRateSettingsSO _frameRateSettings = null!;
    [Inject] DiscordPopupManager _discordPopupManager = null!;
    [Inject] FadePanel _fadePanel = null!;

    protected override void OnCreated()
    {
        App.Current.Rate = _frameRateSettings.MenuFrameRate;
        base.OnCreated();
        _backToBaseButton.Active = false;
        _rankingUI.OnVisibleRankChanged += OnVisibleRankChanged;
    }

    protected override void OnStarted()
    {
        HandleServerMessages(_networkManager);
        _activityManager.BackWithoutScreen += OnBackWithoutScreen;
        _playButton.Clicked += Play;
        _playButton.TakesDoubleClicks = false;
        _backToBaseButton.Clicked += _rankingUI.BackToPlayerCharacter;
        _weaponsButton.Clicked += () => Post(new ArmoryViewRequestEvent());
        LeadToScreen(_settingsButton, ActivityNames.InputSettings);
        LeadToScreen(_perkStoreButton, PerkStoreActivity.Path);
        LeadToScreen(_missionsButton, MissionListActivity.Path);
        LeadToScreen(_fameTimelineButton, FameTimelineActivity.Path);
        _onboardingButton.Clicked += _gameLauncher.StartTutorialServer;
        _heroesButton.Clicked += LoadHeroesRoom;
        if (_hasCommunityChat)
            _discordPopupManager.TryShowDiscordPopup(_activityManager);
    }

    [Subscribe] public void OnTotemEliminationHide(TotemEliminationHide _) => _mainUIVisibility.Hide(TotemElimination);

    [Subscribe] public void OnTotemEliminationShown(TotemEliminationShown _) => _mainUIVisibility.Show(TotemElimination);

    [Subscribe] public void OnArmoryViewSelected(ArmoryViewSelectedEvent _) => _mainUIVisibility.Hide(ArmoryView);

    [Subscribe] public void OnExitArmoryView(ExitArmoryViewEvent _) => _mainUIVisibility.Show(ArmoryView);

    [Subscribe] public void OnWeaponDetails(WeaponDetailsEvent _) => _mainUIVisibility.Hide(WeaponDetails);

    [Subscribe] public void OnExitWeaponDetails(ExitWeaponDetailsEvent _) => _mainUIVisibility.Show(WeaponDetails);

    [Subscribe] public void OnPlayTournamentRequest(PlayTournamentRequest _) => Play();

    public void Play()
    {
        Analytics.Event(AnalyticsEvent.PlayClick);
        if (_gameLauncher.PlaysWithFriends && !_rankingUI.IsShowingTournament())
        {
            ReturnToFriends();
        }
        else if (_leagueManager.UserLeagueData is not { } league)
        {
            FindMatch(MatchmakingType.Queue, MatchmakingSettings.DefaultQueue);
        }
        else if (_rankingUI.IsShowingTournament())
        {
            _mainUIVisibility.Hide(Matchmaking);
            var screen = _activityManager.Create(TournamentActivity.Path);
            screen.SceneObject.Need<TournamentActivity>().Set(_rankingUI.TournamentUI.Eliminations!);
            screen.OnFinish += () => _mainUIVisibility.Show(Matchmaking);
        }
        else
        {
            Analytics.Event(AnalyticsEvent.PlayLeague);
            FindMatch(MatchmakingType.League, league.Identifier);
        }
    }

    public void Quit() => ConfirmationActivity.AskToQuit(_activityManager);

    void OnBackWithoutScreen()
    {
        // The pictures under the profile button and the statistics are no screens, but the same key closes them.
        if (Scenes.Find<UIAvatarPanel>() is not null)
            return;

        if (Scenes.Find<ArmoryManager>() is { IsFocused: true } armory)
            armory.Back();
        else if (_backToBaseButton.Active || Scenes.Find<UIPlayerStats>() is { IsShown: true })
            _rankingUI.BackToPlayerCharacter();
        else if (_tournamentManger.IsSet)
            _tournamentManger.BackToLeague();
        else
            Quit();
    }

    /// <summary>Static, since the handlers are needed in the match, long after the menu is gone or without one.</summary>
    public static void HandleServerMessages(NewNetworkManager network)
    {
        network.OnClientMessage<MaintenanceMessage>(message => Log.Info(message.ToString()));
        network.OnClientMessage<ShutdownMessage>(_ =>
        {
            Log.Info("Server shutdown in progress");
            NetworkManager.Disconnect("The server is shutting down");
        });
    }

    void OnVisibleRankChanged(PlayerRankingData row, bool isOwn)
    {
        _playButton.Active = isOwn && _tournamentManger.CurrentlySelectedTournament is null or { Entered: true };
        _backToBaseButton.Active = !isOwn;
    }

    void LeadToScreen(Button button, string path) => button.Clicked += () => _activityManager.Create(path);

    /// <summary>Out of the menu at once: the server may be long in answering, and whatever he clicked meanwhile would be lost.</summary>
    static void ReturnToFriends()
    {
        GameLaunchTask join = launcher => launcher.ReconnectToLast();
        Scenes.Load(ScenePaths.GameLaunchLoading, bindings: scene => scene.Bind<GameLaunchTask>().To(join));
    }

    static void FindMatch(MatchmakingType type, object request)
    {
        MatchmakingSettings.CreateInstance(type, request);
        Scenes.Load(ScenePaths.Matchmaking);
    }

    void LoadHeroesRoom() => _fadePanel.FadeInAndFadeOut(HeroDetailsScene.ChangeScene(ScenePaths.HeroesListRoom), instant: false);
}
