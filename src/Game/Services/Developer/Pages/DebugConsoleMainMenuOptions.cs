/*
 * Opens menu screens, starts or rejoins matches and tries out adverts and the input lock. Nearly
 * every button hands its work as a callback to HideConsoleAnd; Open and Queue wrap the activity
 * manager in the same way. An advert has to be requested and loaded before the button that shows
 * it has any effect beyond a log line.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page for the main menu: screens by themselves, adverts, and every way into a match.</summary>
public sealed class DebugConsoleMainMenuOptions : DebugConsolePage
{
    const string Matches = "Match Making", Screens = "Activity", Ads = "Ads";
    const string AdLocation = "DebugConsole";
    /// <summary>
    /// Disable and Enable must be given the same id, so that the lock this page sets is the one it
    /// lifts.
    /// </summary>
    const string RequestId = nameof(DebugConsoleMainMenuOptions);

    [Inject] ActivityManager _activityManager = null!;
    [Inject] GameLauncher _gameLauncher = null!;
    [Inject] InputMultiDisable _inputMultiDisable = null!;
    [Inject] RewardedAdManager _rewardedAdManager = null!;

    /// <summary>
    /// The value is kept in the static launch settings and not in this page, so it also holds for
    /// code that reads them elsewhere.
    /// </summary>
    [Category(Matches), NumberRange(1, 2, 1)]
    public int SetTeam { get => GameLaunchSettings.DefaultLocalPlayerTeam; set => GameLaunchSettings.DefaultLocalPlayerTeam = value; }

    [Category(Matches)] public void MatchMaking1vs1() => Queue("1vs1");
    [Category(Matches)] public void MatchMaking2vs2() => Queue("2vs2");
    [Category(Matches)] public void MatchMaking3vs3() => Queue("3vs3");
    [Category(Matches)] public void MatchMaking4vs4() => Queue("4vs4");
    [Category(Matches)] public void JoinLocalServer() => HideConsoleAnd(_gameLauncher.ConnectToLocalServer);
    [Category(Matches)] public void StartOnboarding() => HideConsoleAnd(_gameLauncher.StartTutorialServer);

    [Category(Matches)]
    public void StartLocalServer() => HideConsoleAnd(() =>
    {
        _gameLauncher.StartLocalServer(GameLaunchSettings.Default);
        Log.Info("This match has no seats: join a team and spawn bots on the page Game.");
    });

    [Category(Matches)]
    public void ReconnectToLast() => HideConsoleAnd(() =>
    {
        // The check stands inside the callback, so it is made just before reconnecting and not
        // when the button is pressed.
        if (_gameLauncher.CanReconnect())
            _gameLauncher.ReconnectToLast();
    });

    [Category(Screens)] public void MatchHistory() => Open(MatchHistoryActivity.Path);
    [Category(Screens)] public void HeroUpgradeSystemDebug() => Open(HeroUpgradeSystemDebugActivity.Path);
    [Category(Screens)] public void RemoteConfig() => Open(ActivityNames.DevToDevRemoteConfig);
    [Category(Screens)] public void CustomizeInput() => Open(CustomizeInputActivity.Path);
    [Category(Screens)] public void Tournament() => Open(TournamentActivity.Path);
    [Category(Screens)] public void MatchRewards() => Open(MatchRewardsActivity.Path);
    [Category(Screens)] public void FameTimeline() => Open(FameTimelineActivity.Path);

    [Category("LootBoxes")] public void ShowLootBoxView() => Open(BlueprintsActivity.Path);

    [Category(Ads)] public void RequestRewardedAd() => _rewardedAdManager.RequestAd();

    [Category(Ads)]
    public void ShowRewardedAd() => HideConsoleAnd(() =>
    {
        // Without a loaded advert the button only logs both flags; Loading tells whether a request
        // is still under way.
        if (!_rewardedAdManager.Loaded)
        {
            Log.Info($"Can't show rewarded ad. Loaded: {_rewardedAdManager.Loaded}, Loading: {_rewardedAdManager.Loading}");
            return;
        }

        Log.Info("Show rewarded ad.");
        // The callback only writes to the log, so this page itself grants nothing for a watched
        // advert.
        _rewardedAdManager.ShowAd(AdLocation, () => Log.Info("Reward Received"));
    });

    [Category("Debug")]
    public void DisableInputFor5Seconds() => HideConsoleAnd(() =>
    {
        _inputMultiDisable.Disable(RequestId);
        // This delayed call is what gives input back; without it the request made above would stay
        // in force.
        _inputMultiDisable.RunAfter(5, () => _inputMultiDisable.Enable(RequestId));
    });

    /// <summary>
    /// The cast cuts off the fraction, so 3071.8 is shown as 3071.
    /// </summary>
    [Category("Device")] public int MemoryMB => (int)DeviceMemory.GetAvailableMegabytes();

    void Open(string path) => HideConsoleAnd(() => _activityManager.Create(path));

    /// <summary>
    /// The activity is created first and then told the queue's name, such as "2vs2".
    /// </summary>
    void Queue(string name) => HideConsoleAnd(() => _activityManager.Create<MatchmakingActivity>(MatchmakingActivity.Path).Set(name));
}
