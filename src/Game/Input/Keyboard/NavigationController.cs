namespace Zarvel.Game.Input;

/// <summary>Decides in every frame whether keys and mouse drive the fighter, or belong to a screen.</summary>
public sealed class NavigationController : BusComponent, ILateStep
{
    public const string SensitivityScreen = "UI/Activities/LookAroundSensitivityActivity";
    public const string SensitivityKey = "U";

    [Inject] PhysicalInput _physicalInput = null!;
    [Inject] IPhysicalInput _input = null!;
    [Inject] GameModeBase _gameMode = null!;
    [Inject] ActivityManager _activityManager = null!;

    CanvasManager.CanvasState _canvasState;
    bool _localPlayerAlive;
    bool _matchIsOver;

    bool InPlay => _canvasState
        is CanvasManager.CanvasState.Start or CanvasManager.CanvasState.Spectate or CanvasManager.CanvasState.PlayerSpectator;

    protected override void OnEnabled()
    {
        _activityManager.BackWithoutScreen += OpenMenu;
        App.Current.PausedChanged += OnApplicationPause;
    }

    protected override void OnDisabled()
    {
        _activityManager.BackWithoutScreen -= OpenMenu;
        App.Current.PausedChanged -= OnApplicationPause;
        PointerManager.Clear(ActionNames.FreePointer);
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _matchIsOver = _gameMode.EndsWithSummary;

    [Subscribe]
    public void OnCanvasStateChanged(CanvasStateChangedEvent e) => _canvasState = e.State;

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => _localPlayerAlive = false;

    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => _localPlayerAlive = true;

    public void LateStep()
    {
        // Any screen needs the pointer, and so do the few buttons of the display, which a held key reaches.
        var pointing = _activityManager.HasActivity() || _input.GetButton(ActionNames.FreePointer);
        if (pointing)
            PointerManager.Unlock(ActionNames.FreePointer);
        else
            PointerManager.Clear(ActionNames.FreePointer);

        _physicalInput.IsActive = _localPlayerAlive && InPlay && !pointing;
        if (NavigationManager.IsPhysical && Controls.Pressed(SensitivityKey))
            _activityManager.Create(SensitivityScreen);
    }

    // Who turns to another window finds the menu when he comes back, and a match against bots where he left it.
    void OnApplicationPause(bool paused)
    {
        if (paused && !_activityManager.HasActivity())
            OpenMenu();
    }

    void OpenMenu()
    {
        if (!_matchIsOver && NetworkManager.IsClient)
            _activityManager.Create(MatchMenuActivity.Path);
    }
}
