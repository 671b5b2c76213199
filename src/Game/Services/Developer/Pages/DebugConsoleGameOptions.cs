/*
 * Gives the developer console buttons and values that act on a running match, each passed on to an
 * injected service or to an object looked up at the moment of use. Ending the game, its clock and
 * the bots' difficulty go through AsHost, which turns guests away with a warning. Options whose
 * effect the panel would cover close it first through HideConsoleAnd. When the fighter or a scene
 * object is not there, its options do nothing or read false.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page for a running match: its course, the own fighter, the bots and the picture.</summary>
public sealed partial class DebugConsoleGameOptions : DebugConsolePage
{
    /// <summary>
    /// Options are grouped by the text of the heading, so those declared far apart, such as AddFame
    /// and OpenInventoryWhenAiming, still end up together.
    /// </summary>
    const string Match = "Game", Own = "Player", Bots = "Bots", Schemes = "Navigation", Carried = "Inventory";
    const string Session = "Network", Outlines = "Player Outlines", Display = "UI";
    const int BlueTeam = 1, RedTeam = 2;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] BotsManager _botsManager = null!;
    [Inject] NewNetworkManager _networkManager = null!;
    [Inject] GameModeBase _gameModeBase = null!;
    [Inject] UIMessege _hudMessages = null!;
    [Inject] GameplayBotsDifficultyManager _gameplayBotsDifficultyManager = null!;
    [Inject] TeamViewController _teamViewController = null!;

    [Category(Match)] public void WinGameBlueTeam() => Win(BlueTeam);
    [Category(Match)] public void WinGameRedTeam() => Win(RedTeam);
    /// <summary>
    /// The timer's state is read inside the action, so each press on the host flips whatever holds
    /// at that moment.
    /// </summary>
    [Category(Match)] public void PauseUnpauseGameTime() => AsHost(() => _gameModeBase.SetTimerAvailbility(!_gameModeBase.TimerOn));
    [Category(Match)] public void SkipTime() => AsHost(_gameModeBase.SkipGameTime);

    [Category(Match)]
    public void SkipRoundTime()
    {
        // The mode is checked before the role: in another mode even a guest gets this warning, and
        // in this mode he gets the one from AsHost.
        if (_gameModeBase is YardModePointsManager yard)
            AsHost(yard.SkipRoundTime);
        else
            Log.Warning("Only a match for points has a round's time to skip.");
    }

    /// <summary>
    /// Sent as a request event and not through AsHost, so a guest can use it too.
    /// </summary>
    [Category(Match)] public void JoinBlueTeam() => Post(new JoinTeamRequestEvent(BlueTeam));
    [Category(Match)] public void JoinRedTeam() => Post(new JoinTeamRequestEvent(RedTeam));

    /// <summary>
    /// Without a local fighter this reads false, and setting it has no effect.
    /// </summary>
    [Category(Own)] public bool GodMode { get => Fighter?.Vitals.Invincible ?? false; set => Fighter?.Vitals.SetInvincible(value); }
    [Category(Own)] public void AddMoney() => Fighter?.Get<Inventory>()?.AddMoney();
    [Category(Own)] public void RemoveMoney() => Fighter?.Get<Inventory>()?.RemoveMoney();

    [Category(Own)]
    public void Suicide()
    {
        // The fighter is checked first, so that with none the console stays open.
        if (Fighter is { } fighter)
            HideConsoleAnd(fighter.Vitals.RequestSuicide);
    }

    /// <summary>
    /// Read-only here; IncreaseDifficulty and DecreaseDifficulty change it and have it read again.
    /// </summary>
    [Category(Bots)] public int BotsDifficulty => _gameplayBotsDifficultyManager.Difficulty;
    [Category(Bots)] public bool ShowBotsDifficultyPanel { get => Flag(); set => SetFlag(value); }
    [Category(Bots)] public void SpawnBotBlue() => _botsManager.DebugSpawnBot(BlueTeam, random: false);
    [Category(Bots)] public void SpawnRandomBotBlue() => _botsManager.DebugSpawnBot(BlueTeam, random: true);
    [Category(Bots)] public void IncreaseDifficulty() => ChangeDifficulty(_gameplayBotsDifficultyManager.IncreaseDifficulty);
    [Category(Bots)] public void SpawnBotRed() => _botsManager.DebugSpawnBot(RedTeam, random: false);
    [Category(Bots)] public void SpawnRandomBotRed() => _botsManager.DebugSpawnBot(RedTeam, random: true);
    [Category(Bots)] public void DecreaseDifficulty() => ChangeDifficulty(_gameplayBotsDifficultyManager.DecreaseDifficulty);

    /// <summary>
    /// The slider has 40 steps of 0.05, so step 20 is normal speed and step 0 stops the time.
    /// </summary>
    [Category("Time"), NumberRange(0, 2, 0.05)] public float TimeScale { get => Time.Scale; set => Time.Scale = value; }

    [Category(Schemes)] public void SetPhysicalNavigation() => NavigationManager.ChangeNavigationType(NavigationType.Physical);
    [Category(Schemes)] public void SetClassicNavigation() => NavigationManager.ChangeNavigationType(NavigationType.Classic);
    [Category(Schemes)] public void SetButtonlessNavigation() => NavigationManager.ChangeNavigationType(NavigationType.Buttonless);

    [Category(Carried)] public void AddFame() => Fighter?.Get<Inventory>()?.AddFame();

    [Category(Display)] public bool GrenadePanel { get => Grenades?.Active ?? false; set => Grenades?.Active = value; }
    [Category(Display)] public void CharacterSelection() => _activityManager.Create(HeroSelectionActivityController.ActivityPath);

    [Category("HudMessages")] public void ScheduleMessage() => _hudMessages.ScheduleMessage(new HudMessege(null, "Test message", 1));

    /// <summary>
    /// Goes from 1 to 2, from 2 to 0, and from 0 or any other value to 1.
    /// </summary>
    [Category("TeamView")]
    public void FlipTeamViews() => _teamViewController.SetTeamView(_teamViewController.TeamView switch { 1 => 2, 2 => 0, _ => 1 });

    [Category(Outlines)] public void EnableOutlines() => SetOutlines(true);
    [Category(Outlines)] public void DisableOutlines() => SetOutlines(false);

    /// <summary>
    /// Does nothing in a scene that has no such starter.
    /// </summary>
    [Category("Onboarding")] public void SkipToFakeGame() => Scenes.Find<TutorialFakeGameStarter>()?.SwitchToFakeGameScene();

    // A host cannot leave his own match, so either ends the whole session.
    [Category(Session)] public void StopClient() => HideConsoleAnd(_networkManager.Stop);
    [Category(Session)] public void StopHost() => HideConsoleAnd(_networkManager.Stop);

    /// <summary>
    /// Asked for on each use and not kept, so the options follow a change of the local fighter.
    /// </summary>
    static LocalPlayerTeamController? Fighter => LocalPlayerTeamController.LocalController;

    /// <summary>
    /// Searched for on each access; if none is found, GrenadePanel reads false and setting it does
    /// nothing.
    /// </summary>
    static SceneObject? Grenades => Scenes.Find<UIHeldGrenade>()?.SceneObject;

    /// <summary>
    /// The host check is the outer one, so a guest who is refused keeps the console open, while on
    /// the host it closes before the win is declared.
    /// </summary>
    void Win(int team) => AsHost(() => HideConsoleAnd(() => _gameModeBase.DebugWin(team)));

    void ChangeDifficulty(Action<int> change)
    {
        // The amount is 1 both ways; the method passed in decides the direction.
        AsHost(() => change(1));
        // Also runs after a refusal, which merely rereads the unchanged value.
        Notify(nameof(BotsDifficulty));
    }

    /// <summary>On a guest these would only make his copy of the match differ from the server's.</summary>
    static void AsHost(Action effect)
    {
        if (NetworkManager.IsServer)
            effect();
        else
            Log.Warning("Only the host of a match can do that.");
    }

    /// <summary>
    /// Reaches only the cameras found at this moment; one that is created later keeps its own
    /// setting.
    /// </summary>
    static void SetOutlines(bool on) => Scenes.FindAll<Camera>().ForEach(camera => camera.ShowsOutlines = on);
}
