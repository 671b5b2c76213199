namespace Zarvel.Game.Hud;

/// <summary>The line that says what to do now: get ready, attack, defend, or hurry.</summary>
public sealed class UIGamePhase : BusComponent
{
    /// <summary>A ball this near to a base's spawn point lies in that base.</summary>
    const float BaseRadius = 1;

    public required Widget _roundStartsMesseges, _breakStartsMesseges, _attackMesseges, _deffendMesseges;
    /// <summary>Switched on as the attack begins; it hides itself.</summary>
    public Widget? _attackNotice;

    [Inject] BallManager? _ballManager = null;

    bool IsDefending
    {
        get
        {
            if (_ballManager is null || LocalSide.Player is not { } player)
                return false;
            if (_ballManager.PlayerWithBall?.TeamController is { } carrier && carrier.Team != player.Team)
                return true;

            var baseWithBall = GetTeamThatHasBallInTheBase();
            return baseWithBall != 0 && baseWithBall != player.TeamId;
        }
    }

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        _attackNotice?.Active = e.GamePhase == GamePhase.Attack;
        ShowOnly(e.GamePhase switch
        {
            GamePhase.Warmup => _roundStartsMesseges,
            GamePhase.Attack => IsDefending ? _deffendMesseges : _attackMesseges,
            _ => null,
        });
    }

    [Subscribe]
    public void OnBreakIncomingStatusUpdated(BreakIncomingStatusUpdatedEvent e) => ShowOnly(e.GamePhase switch
    {
        GamePhase.Warmup => _roundStartsMesseges,
        GamePhase.Attack => _breakStartsMesseges,
        _ => null,
    });

    // A round that ends with a point or before an overtime changes no phase.
    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => ShowOnly(null);

    /// <summary>0 when the ball lies in neither.</summary>
    public int GetTeamThatHasBallInTheBase()
    {
        if (_ballManager is not { Ball: { } ball, ZoneSpawnPoints: [var first, .., var last] })
            return 0;

        var toFirst = Vector3.Distance(ball.SceneObject.Position, first.SpawnPosition);
        var toLast = Vector3.Distance(ball.SceneObject.Position, last.SpawnPosition);
        return Math.Min(toFirst, toLast) > BaseRadius ? 0 : toFirst < toLast ? 1 : 2;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _ballManager?.OnPlayerWithBallChange += OnPlayerWithBallChange;
    }

    protected override void OnDestroyed()
    {
        _ballManager?.OnPlayerWithBallChange -= OnPlayerWithBallChange;
        base.OnDestroyed();
    }

    void OnPlayerWithBallChange()
    {
        if (_attackMesseges.Active || _deffendMesseges.Active)
            ShowOnly(IsDefending ? _deffendMesseges : _attackMesseges);
    }

    void ShowOnly(Widget? shown)
    {
        foreach (var line in (ReadOnlySpan<Widget>)[_roundStartsMesseges, _breakStartsMesseges, _attackMesseges, _deffendMesseges])
            line.Active = line == shown;
    }
}
