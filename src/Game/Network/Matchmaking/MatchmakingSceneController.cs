/*
 * Reads the latest MatchmakingSettings, starts the matching search and shows its progress until a
 * match is launched or the client scene is loaded again. OnStarted subscribes, searches and sets
 * up the view; the events of IMatchmaking then decide how it ends. The cancel button is brought up
 * to date in each frame from CanCancel and from whether the player has already asked.
 */
namespace Zarvel.Game.Network;

/// <summary>Runs the search that a menu asked for, and launches the match or goes back to the menu.</summary>
public sealed class MatchmakingSceneController : Component, IFrameStep
{
    public required UITimerText _timerText;
    public required Widget _loadingBar;
    public required Widget _matchmakingProgress;
    public required Button _cancelButton;
    public required string _failedText;
    public required string _nobodyFoundText;

    /// <summary>Gives way to a view of the arena, where that is known in advance.</summary>
    public required Widget _matchmakingBackground;

    [Inject] IMatchmaking _matchmaking = null!;
    [Inject] QualitySettingsSO _qualitySettings = null!;
    [Inject] UIToastMessage _toast = null!;

    // Online the backend's next answer ends the search, which may take some seconds.
    bool _cancelRequested;

    protected override void OnStarted()
    {
        // Without a request there is nothing to search for, so it returns to the client scene
        // before subscribing to anything.
        if (MatchmakingSettings.Instance is not { } request)
        {
            Log.Error("MatchmakingSettings instance is not set, use MatchmakingSettings.CreateInstance first", this);
            Scenes.Load(ScenePaths.Client);
            return;
        }

        // Subscribed before Find, since a search may report an error before that call returns.
        _matchmaking.OnMatchFound += OnMatchFound;
        _matchmaking.OnMatchmakingError += OnError;
        _matchmaking.OnMatchmakingCanceled += OnCanceled;
        _cancelButton.Clicked += Cancel;
        Find(request);

        _timerText.StartTimer();
        ShowFound(false);
        MaldrekUtilities.SetQualityLevel(_qualitySettings.ForThisDevice.GameplayQualityLevel);
        // Has to follow Find, which is what fills in SceneInfo. Online matchmaking does not tell
        // the arena here, and an arena without a preview image keeps the plain background.
        if (_matchmaking is LocalMatchmaking offline && ScenePreviewImageLoader.FromResources(offline.SceneInfo.Gameplay) is { } preview)
        {
            preview.Create();
            _matchmakingBackground.Active = false;
        }
    }

    protected override void OnDestroyed()
    {
        _matchmaking.OnMatchFound -= OnMatchFound;
        _matchmaking.OnMatchmakingError -= OnError;
        _matchmaking.OnMatchmakingCanceled -= OnCanceled;
    }

    public void FrameStep()
    {
        // Stays locked after the first request: online, CanCancel remains true until a poll finds
        // the ticket canceled.
        _cancelButton.Interactable = _matchmaking.CanCancel && !_cancelRequested;
        // Escape goes through the button, so it works only when a click would.
        if (Controls.Pressed("Escape") && _cancelButton.CanBePressed)
            _cancelButton.Click();
    }

    void Find(MatchmakingSettings request)
    {
        switch (request.MatchmakingType)
        {
            case MatchmakingType.League:
                _matchmaking.FindLeagueMatch(request.GetSubLeagueIdentifier());
                break;
            case MatchmakingType.Tournament:
                _matchmaking.FindTournamentMatch(request.GetTournamentMetadata());
                break;
            // Takes Queue and also a type without a case of its own, for which GetQueue may give
            // an empty name.
            default:
                _matchmaking.FindMatch(request.GetQueue());
                break;
        }
    }

    void Cancel()
    {
        // Set first, because local matchmaking reports the cancellation inside the call, and
        // OnCanceled would otherwise tell the player that nobody was found.
        _cancelRequested = true;
        _matchmaking.CancelMatchmaking();
    }

    void OnMatchFound(MatchResult? result)
    {
        _timerText.StopTimer();
        _matchmaking.LaunchGame(result);
        ShowFound(true);
    }

    void OnError(BackendError? error)
    {
        Log.Error($"Matchmaking error: {error?.Message}", this);
        _toast.Show(_failedText);
        Scenes.Load(ScenePaths.Client);
    }

    void OnCanceled()
    {
        Log.Error("Matchmaking canceled", this);
        // A cancellation that the player did not ask for comes from the backend, for example when
        // the ticket's time has run out.
        if (!_cancelRequested)
            _toast.Show(_nobodyFoundText);
        Scenes.Load(ScenePaths.Client);
    }

    void ShowFound(bool found)
    {
        _loadingBar.Active = found;
        _matchmakingProgress.Active = _cancelButton.Active = !found;
    }
}
