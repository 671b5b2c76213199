namespace Zarvel.Game.Network;

/// <summary>
/// The first scene: it shows the splash while login, league and configuration arrive, then lets the menu or the onboarding appear.
/// </summary>
public sealed class ClientInitController : Component
{
    const float ReadyProgress = 0.9f;
    const float SplashFadeSeconds = 2;

    // Long enough for the login's second attempt.
    const float SecondsToWaitForAService = 8;

    public required Panel _loadingProgressBar;
    public required Widget _splashImage;

    [Inject] IAuthenticationManager _authenticationManager = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] LocalDataStatisticsUpdater _statistics = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;
    [Inject] GameLauncher _gameLauncher = null!;
    [Inject] NewNetworkManager _networkManager = null!;
    [Inject] FadePanel _fadePanel = null!;
    [Inject] QualitySettingsSO _qualitySettings = null!;
    [Inject] IAdManager _adManager = null!;
    [Inject] NotificationManager _notificationManager = null!;
    [Inject] CloudRemoteConfig _cloudRemoteConfig = null!;
    [Inject] ActivityManager _activityManager = null!;

    public bool ShowOnboarding() => !_firstTimeUserExperience.WasTutorialShown(TutorialIds.OnBoardingTutorial);

    public void SetFillAmount(float fraction) => _loadingProgressBar.Fill = fraction;

    public void RunBeforeSceneSwitch()
    {
        _adManager.InitializePostGDPR();
        _notificationManager.RequestAuthorization();
    }

    protected override void OnStarted()
    {
        _splashImage.Alpha = 0;
        SetFillAmount(0);
        Run(StartUp(ShowOnboarding()));
        RunBeforeSceneSwitch();
    }

    IEnumerator<Wait> StartUp(bool onboarding)
    {
        var quality = _qualitySettings.ForThisDevice;
        MaldrekUtilities.SetQualityLevel(onboarding ? quality.GameplayQualityLevel : quality.MenuQualityLevel);
        yield return Wait.Seconds(1);

        var load = onboarding ? HostOnboarding() : Scenes.Load(ScenePaths.Client);
        load.Hold = true;
        for (; load.Progress < ReadyProgress; SetFillAmount(load.Progress / ReadyProgress))
            yield return Wait.Frame;

        yield return Wait.For(_splashImage.FadeTo(1, SplashFadeSeconds).With(Ease.OutSine));
        yield return Wait.Seconds(1);
        foreach (var wait in WaitForServices())
            yield return wait;

        if (_cloudRemoteConfig.GetBool(CloudRemoteConfigKeys.ShowClosedBetaScreen, false))
        {
            _activityManager.Create(DiscordPopupManager.ClosedBetaScreen);
            yield break;
        }

        RunBeforeSceneSwitch();
        _fadePanel.FadeIn(false, () =>
        {
            load.Hold = false;
            _fadePanel.FadeOut();
        });
    }

    SceneLoad HostOnboarding()
    {
        _gameLauncher.StartTutorialServer();
        return _networkManager.Loading!;
    }

    IEnumerable<Wait> WaitForServices()
    {
        foreach (var wait in WaitFor("login", () => _authenticationManager.State == AuthenticationState.Authenticated))
            yield return wait;

        // The menu needs somebody to show. The login goes on trying, and replaces this user when it succeeds.
        if (!_userRepresentation.IsSet)
            _userRepresentation.SetUser(new User { Id = Device.UniqueId }, _statistics.GetStats(Device.UniqueId), Device.UniqueId);

        var waits = WaitFor("league", () => _leagueManager.IsSet).Concat(WaitFor("configuration", () => _cloudRemoteConfig.IsFetched));
        foreach (var wait in waits)
            yield return wait;
    }

    static IEnumerable<Wait> WaitFor(string what, Func<bool> arrived)
    {
        for (var end = Time.RealNow + SecondsToWaitForAService; !arrived() && Time.RealNow < end;)
            yield return Wait.Frame;

        if (!arrived())
            Log.Warning($"The {what} has not arrived within {SecondsToWaitForAService} s; starting without it.");
    }
}
