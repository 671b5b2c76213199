namespace Zarvel.Game.Menus;

/// <summary>Queues what wants the player's attention when the menu opens, so that one thing follows the other.</summary>
public sealed class StartSequence : Component, IFrameStep
{
    public const string StartSequenceName = "StartSequence";

    const int FramesForTheRoomToSettle = 10;
    const float InputLockSeconds = 1;

    [Inject] InputMultiDisable _inputMultiDisable = null!;
    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;
    [Inject] TaskSequence _taskSequence = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] RankUpScreens _rankUpScreens = null!;
    [Inject] ArmoryUserProgressManager _armoryProgress = null!;
    [Inject] MatchRewardsTracker _matchRewardsTracker = null!;
    [Inject] FadePanel _fadePanel = null!;
    [Inject] TutorialStarter _tutorialStarter = null!;
    [Inject] MenuUse _menuUse = null!;
    [Inject] Context _diContainer = null!;
    int _initArmoryProgressCount;
    FocusOnWeaponTask? _armoryVisit;

    bool HasLearnedToPlay => _firstTimeUserExperience.WasTutorialShown(TutorialIds.MainMenuPlay);
    int ClaimableWeapons => _armoryProgress.GetClaimCountForAllWeapons(primary: true, secondary: false);

    protected override void OnStarted()
    {
        WaitForScenes();
        RankUp();

        // A player who knows the armory is taken there first; to any other, the tutorials explain it first.
        var knowsArmory = _firstTimeUserExperience.WasTutorialShown(TutorialIds.ArmorySecondaryModeUnlock);
        if (knowsArmory)
            FocusOnWeapons();
        Tutorials();
        LeagueDisplay();
        if (!knowsArmory)
            FocusOnWeapons();
        MatchRewards();

        _inputMultiDisable.Disable(StartSequenceName);
        this.RunAfter(InputLockSeconds, () => _inputMultiDisable.Enable(StartSequenceName));
        _leagueManager.OnChanged += OnLeagueChanged;
        _tournamentManager.OnChanged += OnTournamentChanged;
        Register(this);
    }

    protected override void OnDestroyed()
    {
        _leagueManager.OnChanged -= OnLeagueChanged;
        _tournamentManager.OnChanged -= OnTournamentChanged;
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnBackToLeagueView(BackToLeagueViewEvent _)
    {
        if (!_tournamentManager.IsSet)
            OnLeagueChanged();
    }

    [Subscribe]
    public void OnRunStartSequenceTutorials(RunStartSequenceTutorialsEvent _) => Tutorials();

    [Subscribe]
    public void OnMissionListActivityStart(MissionListActivityStartEvent _) => _initArmoryProgressCount = ClaimableWeapons;

    [Subscribe]
    public void OnMissionListActivityEnd(MissionListActivityEndEvent _)
    {
        if (ClaimableWeapons != _initArmoryProgressCount)
            FocusOnWeapons();
    }

    /// <summary>For developers, E switches between the league and the first tournament.</summary>
    public void FrameStep()
    {
        if (!Device.DevelopmentBuild || !Controls.Pressed("E"))
            return;

        if (_tournamentManager.IsSet)
        {
            Log.Info("we are in tournament");
            _tournamentManager.BackToLeague();
            return;
        }

        Log.Info("we are in leagues");
        if (_tournamentManager.Tournaments is [Tournament first, ..])
            _tournamentManager.EnterTournament(first.Id, null);
    }

    /// <summary>Empties the queue; the running task goes on.</summary>
    public void Clear()
    {
        _taskSequence.Clear();
        _armoryVisit = null;
    }

    void OnLeagueChanged()
    {
        WaitForScenes();
        RankUp();
        WaitForFrames(FramesForTheRoomToSettle);
        LeagueDisplay();
    }

    void OnTournamentChanged()
    {
        if (!_tournamentManager.IsSet && _rankUpScreens.EndedTournaments == 0)
            return;

        WaitForScenes();
        RankUp();
    }

    void WaitForScenes()
    {
        _taskSequence.Add(new WaitForCharacterPreviewScene(_diContainer));
        WaitForFrames(FramesForTheRoomToSettle);
    }

    void RankUp()
    {
        for (var i = 0; i < _rankUpScreens.EndedTournaments; i++)
            ShowScreen(_rankUpScreens.TournamentEnd);

        if (_tournamentManager.IsSet)
            ShowScreen(_rankUpScreens.TournamentRankUp);
        else if (_leagueManager.IsSet)
            ShowScreen(_rankUpScreens.LeagueRankUp);
    }

    void FocusOnWeapons()
    {
        // A visit that still lies ahead shows whatever can be claimed by then.
        if (!HasLearnedToPlay || _armoryVisit is { HasBegun: false })
            return;

        TakeOver(_armoryVisit = new FocusOnWeaponTask(_armoryProgress));
        WaitForFrames(1);
    }

    void Tutorials()
    {
        if (_tutorialStarter.IsRunning)
            _tutorialStarter.StartNext();
        else
            _taskSequence.Add(new TutorialStarterTask(_tutorialStarter));
    }

    void LeagueDisplay()
    {
        if (HasLearnedToPlay)
            TakeOver(new TryToShowLeagueTask());
    }

    void MatchRewards()
    {
        if (!_tutorialStarter.IsRunning && _matchRewardsTracker.HasRewards())
            ShowScreen(() => _fadePanel.IsShown ? null : _activityManager.Create(MatchRewardsActivity.Path));
    }

    void ShowScreen(Func<Activity?> open)
    {
        TakeOver(new ActivityTask(open));
        WaitForFrames(1);
    }

    /// <summary>Queues what takes the menu's place, and must not do so in the moment of a click.</summary>
    void TakeOver(ITaskBehaviour task) => _taskSequence.Add(new TaskBetweenClicks(_menuUse, task));

    void WaitForFrames(int frames) => _taskSequence.Add(new WaitForFramesTask(_inputMultiDisable, frames));
}
