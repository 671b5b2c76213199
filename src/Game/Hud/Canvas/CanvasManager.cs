namespace Zarvel.Game.Hud;

/// <summary>Decides which groups of the HUD are shown: events request a state, which is announced and applied after its delay.</summary>
public sealed class CanvasManager : BusComponent
{
    public required Widget _mainCanvas;

    /// <summary>Every object that the states show and hide.</summary>
    public required IReadOnlyList<Widget> UI;

    public required IReadOnlyList<CanvasAction> _states;
    public ClientGameEndSequence? _gameEndSequence;
    CanvasState _currentState, _shownState;
    bool _init;
    bool _gameIsOver;

    /// <summary>What the match interface shows.</summary>
    public enum CanvasState
    {
        Start,
        JoinTeam,
        RoundEndedReplay,
        Paused,
        Stats,
        Death,
        Settings,
        Spectate,
        Shop,
        EndMatch,
        PlayerSpectator,
        RoundSummary,
        RoundEndedStatic,
        Introduction,
        Cutscene,
    }

    public Widget MainCanvas => _mainCanvas;

    [Subscribe]
    public void OnPlayerJoinedTeam(LocalPlayerSetToTeamEvent e)
    {
        SetState(CanvasState.Start);
        _init = true;
    }

    [Subscribe]
    public void JoinedAsSepctator(LocalPlayerSetAsSpectatorEvent e)
    {
        SetState(CanvasState.Spectate);
        _init = true;
    }

    [Subscribe]
    public void OnIntroductionStart(GameStartSequenceTimelinePlayEvent e) => SetState(CanvasState.Cutscene);

    [Subscribe]
    public void OnIntroductionStart(IntroductionStartEvent e) => SetState(CanvasState.Introduction);

    [Subscribe]
    public void OnOpenShop(LocalOpenShopEvent e) => SetState(CanvasState.Shop);

    [Subscribe]
    public void OnCloseShop(HeroSelectionClosedEvent e) => LeaveShop();

    /// <summary>Who asks for it in the moment of his return must not get it in the fight. There is no selection yet to be closed.</summary>
    [Subscribe]
    public void OnCloseShop(LocalCloseShopEvent e)
    {
        if (_currentState == CanvasState.Shop && _shownState != CanvasState.Shop)
            LeaveShop();
    }

    [Subscribe]
    public void OnLocalDeathEvent(LocalPlayerKilledEvent e)
    {
        // Whoever falls after the last round still reads how it went.
        if (!_gameIsOver)
            SetState(CanvasState.Death);
    }

    [Subscribe]
    public void OnPlayerModeChanged(PlayerModeChangedEvent e)
    {
        // A dead player who is in the shop already starts to watch when he leaves it.
        if (_currentState is CanvasState.RoundEndedReplay or CanvasState.EndMatch or CanvasState.Shop)
            return;

        if (e.PlayerSpawnType == PlayerSpawnType.Spectator)
            SetState(CanvasState.PlayerSpectator);
        _init = true;
    }

    [Subscribe]
    public void OnPlayerAliveStatusChanged(LocalPlayerAliveStatusUpdatedEvent e)
    {
        // Some come back before the death camera is over.
        if (_currentState is CanvasState.PlayerSpectator or CanvasState.Death && LocalSide.Player is { Vitals.IsAlive: true })
            SetState(CanvasState.Start);
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        if (_init)
            SetState(e.WinnerTeamId != 0 || e.OverTime ? CanvasState.RoundEndedReplay : CanvasState.RoundEndedStatic);
    }

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => _gameIsOver = true;

    /// <summary>After a game's end this begins the next one, of whose introduction a guest hears nothing else.</summary>
    [Subscribe]
    public void OnResetRound(ResetRoundEvent e)
    {
        if (!_gameIsOver)
            return;
        _gameIsOver = false;
        SetState(CanvasState.Start);
    }

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        if (e.GamePhase == GamePhase.RoundSummary)
            SetState(CanvasState.RoundSummary);
    }

    [Subscribe]
    public void OnShowMatchEndSequenceEvent(ShowMatchEndSequenceEvent e)
    {
        SetState(CanvasState.EndMatch);
        if (e.ShowSummary)
            _gameEndSequence?.Play();
        else
            _gameEndSequence?.InstantGoToClientScene();
    }

    /// <summary>A spectator stays one whatever is asked for, and a state without an entry is dropped.</summary>
    public void SetState(CanvasState canvasState)
    {
        var state = _currentState == CanvasState.Spectate ? CanvasState.Spectate : canvasState;
        if (_states.FirstOrDefault(entry => entry.State == state) is not { } action)
            return;

        _currentState = state;
        StopRoutines();
        Run(Switch(action));
    }

    protected override void OnStarted() => Show([]);

    void LeaveShop()
    {
        if (LocalSide.Player is { } player)
            SetState(player.Vitals.IsAlive ? CanvasState.Start : CanvasState.PlayerSpectator);
    }

    IEnumerator<Wait> Switch(CanvasAction action)
    {
        yield return Wait.Seconds(action.TransitionTime);
        _shownState = action.State;
        Post(new CanvasStateChangedEvent(action.State));
        Show(action.UI);
    }

    void Show(IReadOnlyList<Widget> shown)
    {
        foreach (var group in UI.Where(group => group.Exists()))
            group.Active = shown.Contains(group);
    }

    /// <summary>What a state shows, so many seconds of game time after it was requested.</summary>
    public sealed record CanvasAction(CanvasState State, IReadOnlyList<Widget> UI, float TransitionTime = 0)
    {
        public IReadOnlyList<Widget> UI { get; } = [.. UI];

        public void SetState(bool status)
        {
            foreach (var group in UI)
                group.Active = status;
        }
    }
}
