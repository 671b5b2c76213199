namespace Zarvel.Game.Input;

/// <summary>Decides in every frame whether keys and mouse drive the fighter, or belong to a screen.</summary>
public sealed class NavigationController : BusComponent, ILateStep
{
    public const string SensitivityScreen = "UI/Activities/LookAroundSensitivityActivity";

    /// <summary>A finished match leads on by itself. If it has not by then, the menu is the way out again.</summary>
    const float SecondsOfTheEnd = 8;

    /// <summary>The shop also closes by itself. An Escape that was meant for it may come a moment later, and does not mean the menu.</summary>
    const float SecondsAfterShop = 0.5f;

    [Inject] PhysicalInput _physicalInput = null!;
    [Inject] IPhysicalInput _input = null!;
    [Inject] GameModeBase _gameMode = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] readonly DebugConsole? _console = null;

    CanvasManager.CanvasState _canvasState;
    bool _localPlayerAlive;
    double _noMenuUntil;
    Activity? _menu;

    bool InPlay => _canvasState
        is CanvasManager.CanvasState.Start or CanvasManager.CanvasState.Spectate or CanvasManager.CanvasState.PlayerSpectator;

    protected override void OnEnabled() => _activityManager.BackWithoutScreen += OpenMenu;

    protected override void OnDisabled()
    {
        _activityManager.BackWithoutScreen -= OpenMenu;
        PointerManager.Clear(ActionNames.FreePointer);
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _noMenuUntil = _gameMode.EndsWithSummary ? Time.RealNow + SecondsOfTheEnd : 0;

    [Subscribe]
    public void OnCanvasStateChanged(CanvasStateChangedEvent e) => _canvasState = e.State;

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => _localPlayerAlive = false;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => _localPlayerAlive = true;

    [Subscribe]
    public void OnCloseShop(LocalCloseShopEvent e) => _noMenuUntil = Math.Max(_noMenuUntil, Time.RealNow + SecondsAfterShop);

    public void LateStep()
    {
        // A round that begins behind the menu asks for a hero, and neither can be read under the other.
        if (_menu is { State: ActivityState.Paused } && _activityManager.GetTop()?.Get<CharacterSelectionActivity>() is not null)
            _menu.Finish();

        // Who turns to another window finds the menu when he comes back, and a match against bots where he left it.
        if (App.Current.Paused && _menu is null or { State: ActivityState.Finished })
            OpenMenu();

        // Any screen needs the pointer, and so do the few buttons of the display, which a held key reaches.
        var pointing = _activityManager.HasActivity() || _console is { IsOpen: true } || _input.GetButton(ActionNames.FreePointer);
        if (pointing)
            PointerManager.Unlock(ActionNames.FreePointer);
        else
            PointerManager.Clear(ActionNames.FreePointer);

        _physicalInput.IsActive = _localPlayerAlive && InPlay && !pointing;
        if (NavigationManager.IsPhysical && _input.GetButtonDown(ActionNames.MouseSpeed))
            _activityManager.Create(SensitivityScreen);
    }

    void OpenMenu()
    {
        // What else holds the clock, such as the pages before a first match, would hide the menu.
        if (Time.RealNow >= _noMenuUntil && NetworkManager.IsClient && !TimeManager.IsPaused)
            _menu = _activityManager.Create(MatchMenuActivity.Path);
    }
}
