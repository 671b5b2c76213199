/*
 * Starts the search chosen through Set and follows it by the events of IMatchmaking until the
 * match is launched or the screen closes. Set only stores the request; OnStarted subscribes and
 * then searches, so Set must come before it. A found match is passed straight back to LaunchGame,
 * while an error or a cancellation finishes the activity. The texts and the cancel button are
 * refreshed from the matchmaking state when it changes.
 */
namespace Zarvel.Game.Network;

/// <summary>The search for a match as a screen over the menu. Its opener says at once, by <c>Set</c>, what to search for.</summary>
public sealed class MatchmakingActivity : Component, IActivityBackEvents
{
    public const string Path = "UI/Activities/MatchmakingActivity";

    public required Button _cancelButton;
    public required UITimerText _timerText;
    public required string _lookingText, _foundText, _failedText;
    public Label? _stateText;
    public Label? _queueText;

    [Inject] IMatchmaking _matchMaking = null!;
    [Inject] Activity _activity = null!;
    [Inject] UIToastMessage _toast = null!;

    MatchMakingType _makingType;
    string? _queue;
    SubLeagueIdentifier _subLeagueIdentifier;
    TournamentMetadata _tournamentMetadata;
    /// <summary>
    /// Once set it stays set, so the button cannot be pressed again while an online cancellation
    /// waits for its answer.
    /// </summary>
    bool _canceling;

    enum MatchMakingType { Queue, League, Tournament }

    public void Set(string queue) => Choose(MatchMakingType.Queue, queue, title: queue);

    public void Set(SubLeagueIdentifier subLeagueIdentifier)
    {
        _subLeagueIdentifier = subLeagueIdentifier;
        Choose(MatchMakingType.League, null, subLeagueIdentifier.LeagueType.ToString());
    }

    public void Set(TournamentMetadata tournamentMetadata)
    {
        _tournamentMetadata = tournamentMetadata;
        Choose(MatchMakingType.Tournament, null, tournamentMetadata.TournamentType.ToString());
    }

    protected override void OnStarted()
    {
        // Queue is the enum's zero value, so an opener that never called Set ends up here too,
        // with a null queue.
        if (_makingType == MatchMakingType.Queue && string.IsNullOrEmpty(_queue))
        {
            Log.Error("Queue not set. Use Set method.", this);
            _activity.Finish();
            return;
        }

        _cancelButton.Clicked += OnCancelClick;
        RefreshStateText();
        // Subscribed before Search, because a search can fail inside the call itself, as online
        // matchmaking does without a login; a later subscription would miss that error.
        _matchMaking.OnMatchFound += MatchMaking_OnMatchFound;
        _matchMaking.OnMatchmakingError += MatchMaking_OnMatchMakingError;
        _matchMaking.OnStateChanged += MatchMaking_OnStateChanged;
        _matchMaking.OnMatchmakingCanceled += MatchMaking_OnMatchmakingCanceled;
        Search();
        _timerText.StartTimer();
    }

    protected override void OnDestroyed()
    {
        // Also runs after the early return in OnStarted; removing a handler that was never added
        // does nothing.
        _matchMaking.OnMatchFound -= MatchMaking_OnMatchFound;
        _matchMaking.OnMatchmakingError -= MatchMaking_OnMatchMakingError;
        _matchMaking.OnStateChanged -= MatchMaking_OnStateChanged;
        _matchMaking.OnMatchmakingCanceled -= MatchMaking_OnMatchmakingCanceled;
    }

    public void OnBack()
    {
        // Going back obeys the same lock as the button, so it cannot cancel twice or at a moment
        // when cancelling is refused.
        if (_cancelButton.Interactable)
            OnCancelClick();
    }

    void Choose(MatchMakingType type, string? queue, string title)
    {
        (_makingType, _queue) = (type, queue);
        _queueText?.Text = title;
    }

    void Search()
    {
        if (_makingType == MatchMakingType.League)
            _matchMaking.FindLeagueMatch(_subLeagueIdentifier);
        else if (_makingType == MatchMakingType.Tournament)
            _matchMaking.FindTournamentMatch(_tournamentMetadata);
        else
            _matchMaking.FindMatch(_queue!);
    }

    void OnCancelClick()
    {
        if (_matchMaking.State == MatchmakingState.Matched)
            return;

        // Set before the call, because local matchmaking changes state and reports the
        // cancellation inside it.
        _canceling = true;
        _matchMaking.CancelMatchmaking();
        // An online cancellation changes no state yet, so no event would refresh the button here.
        RefreshCancelButton();
    }

    void MatchMaking_OnMatchFound(MatchResult? result)
    {
        _timerText.StopTimer();
        // If an online result names no server, this call comes back through the error handler,
        // which closes the screen.
        _matchMaking.LaunchGame(result);
    }

    void MatchMaking_OnMatchMakingError(BackendError? error)
    {
        _toast.Show(_failedText);
        _activity.Finish();
    }

    void MatchMaking_OnStateChanged(MatchmakingState oldState, MatchmakingState newState)
    {
        RefreshStateText();
        RefreshCancelButton();
    }

    void MatchMaking_OnMatchmakingCanceled() => _activity.Finish();

    /// <summary>
    /// Only Matched shows the found text; each other state, errors included, shows the looking
    /// text.
    /// </summary>
    void RefreshStateText() => _stateText?.Text = _matchMaking.State == MatchmakingState.Matched ? _foundText : _lookingText;

    void RefreshCancelButton() => _cancelButton.Interactable = !_canceling && _matchMaking.CanCancel;
}
