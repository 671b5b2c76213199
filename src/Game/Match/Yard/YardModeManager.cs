/*
 * Drives the phases of a yard match on the server and tells the peers about them. ServerStep
 * chooses the work by Phase: warm-up and summary count down, while attack runs the round's clock
 * and checks ownership at intervals. A check counts fighters, settles the owners and then adds up
 * yards, which may end the match through EndGame. Phase changes go through SyncGamePhase, which
 * stores the value and posts the event that others react to. The clocks are synced values, and
 * UpdateTimers makes each peer post them to its own listeners about once a second.
 */
namespace Zarvel.Game.Match;

/// <summary>
/// The tug of war over a line of zones: its phases, the evaluation of who holds what, the clocks sent to the clients, the match's end.
/// </summary>
public partial class YardModeManager : GameModeBase
{
    const float SecondsToFirstOwnershipCheck = 0.5f;
    const float SecondsBetweenOwnershipChecks = 0.2f;
    const float SecondsBetweenClockBroadcasts = 1;
    const float SecondsOfBreakWarning = 5;
    const float SecondsToEndSequence = 4;

    Interval _ownershipCheckTimer = new(first: SecondsToFirstOwnershipCheck);
    Interval _timersUpdateInterval;
    /// <summary>
    /// Counts down in real time until the warm-up, for the summary and for RunIntroductionTimer
    /// alike.
    /// </summary>
    float _roundSummaryTimer;

    [Synced(nameof(SyncGamePhase))] public GamePhase Phase { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncWarmUpTimer))] public float WarmUpTimer { get; private set => Set(ref field, value); }

    /// <summary>The scene's own settings. A launch may replace those of <see cref="GameModeBase.GameModeSettings"/>, never these.</summary>
    public required YardModeSettingsSO YardModeSettingsSO { get; init; }

    /// <summary>Leaves the zones' member counts as they are given, for trying the line without fighters.</summary>
    public bool MockUpPlayers { get; set; }

    public override GamePhase CurrentPhase => Phase;

    public override bool EndsWithSummary => true;

    public float RoundSummaryTime => YardModeSettingsSO.RoundSummaryTime;

    public float ScoreReplayTime => YardModeSettingsSO.ScoreReplayTime;

    public float ScoreReplayTimeGameEnd => YardModeSettingsSO.ScoreReplayTimeGameEnd;

    public float OverTimeViewTime => YardModeSettingsSO.OverTimeViewTime;

    /// <summary>Seconds left of the match.</summary>
    public virtual float GameTime => GameModeSettings.RoundTime * (GameModeSettings.RoundsCount - CurrentRound) + RoundTimer;

    /// <summary>What the clock of a round begins with.</summary>
    protected virtual float NextRoundTime => GameModeSettings.RoundTime;

    /// <summary>For a mode that opens the shop to whoever joins. A yard opens it with the warm-up.</summary>
    [Subscribe]
    public virtual void OnPlayerJoinedTeamShopRequest(PlayerJoinedTeamEvent e)
    {
    }

    [Subscribe]
    public virtual void OnGamePhaseChangedEvent(GamePhaseChangedEvent e)
    {
        // Runs on every peer that gets the event, but opens the shop only for a local player who
        // has joined a team.
        var shopping = e.GamePhase is GamePhase.Warmup or GamePhase.Break;
        if (shopping && LocalPlayerTeamController.LocalController is { JoinedTeam: true })
            Post(new LocalOpenShopEvent { ShopOwner = ShopOwner.Break });
    }

    /// <summary>Who joins in a warm-up has missed its news. The HUD first shows him his match.</summary>
    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) =>
        this.RunNextFrame(() => OnGamePhaseChangedEvent(new GamePhaseChangedEvent(Phase)));

    /// <summary>
    /// Lets others ask for an evaluation at once instead of waiting for the next interval.
    /// </summary>
    [Subscribe]
    public virtual void OnYardZoneEvaluateZoneReqeust(YardZoneEvaluateZoneReqeustEvent e)
    {
        if (IsServer)
            OnEvaluateOwnerships();
    }

    public virtual Ownership GetWinner() =>
        (Team1Score - Team2Score) switch { > 0 => Ownership.Team1, < 0 => Ownership.Team2, _ => Ownership.Neutral };

    protected override void OnInitialize()
    {
        // The three calls below read the arrays that this one fills, so it comes first.
        CollectZones();
        SetUpNextZoneInZones();
        UpdateSpawnPoints();
        InitVisualOwnership();
        SetSettings(YardModeSettingsSO);
    }

    /// <summary>Tells a peer the phase that it joins in.</summary>
    protected override void OnStarted()
    {
        // Old and new value are the same here: the call serves only to post the event.
        SyncGamePhase(Phase, Phase);
        if (IsServer)
            OnEvaluateOwnerships();
    }

    /// <summary>A yard is played once: who joins after its end starts no second game.</summary>
    protected override void StartGame()
    {
        if (Phase != GamePhase.MatchEnd)
            base.StartGame();
    }

    /// <summary>His clocks would read zero until their next tick.</summary>
    protected override void OnPlayerJoinedGame(PlayerTeamController player) => UpdateTimers();

    protected override void StartIntroduction()
    {
        SyncRoundTimer(RoundTimer, GameModeSettings.RoundTime);
        base.StartIntroduction();
        SyncGamePhase(Phase, GamePhase.Introduction);
    }

    protected override void EndIntroduction()
    {
        SetTimerAvailbility(true);
        ResetRound();
        base.EndIntroduction();
    }

    protected override void StartRound()
    {
        if (NotServer() || RefusesSecondRound())
            return;

        // The reset precedes the count, so ResetRound still sees the number of the previous round.
        ResetRound();
        CountRound();
        AnnounceRoundStart();
    }

    protected virtual void StartWarmup()
    {
        Log.Info("StartWarmup");
        // The phase and both clocks are set before UpdateTimers, which reads them: in any other
        // phase it would post BreakTimer in place of the warm-up's time.
        SyncGamePhase(Phase, GamePhase.Warmup);
        SyncWarmUpTimer(WarmUpTimer, YardModeSettingsSO.WarmUpTime);
        SyncRoundTimer(RoundTimer, NextRoundTime);
        UpdateTimers();
        // Phase is Warmup by now, so GetLastRespawnTeamZone goes by the number of zones held and
        // not by ZoneSpawnLocation.
        ServerRespwanAtYardLastAvaibablePosition();
    }

    protected virtual void ServerRespwanAtYardLastAvaibablePosition()
    {
        if (NotServer())
            return;
        ForgetDepartures();
        foreach (var player in TeamPlayers)
            RespawnAtClosestPosition(player, instant: true);
    }

    protected override void ServerStep()
    {
        // Goes on in every phase, also in those for which the branches below do nothing.
        if (_timersUpdateInterval.IsDue(every: SecondsBetweenClockBroadcasts))
            UpdateTimers();
        if (Phase == GamePhase.Warmup)
        {
            RunWarmUpTimer();
        }
        else if (Phase == GamePhase.RoundSummary)
        {
            RunRoundSummaryTimer();
        }
        else if (Phase is GamePhase.Attack or GamePhase.Introduction)
        {
            // The base's step is confined to these two phases, so it does not run during the
            // warm-up or the summary.
            base.ServerStep();

            // The round's time may just have run out, and the next round must not score before its warm-up.
            if (Phase == GamePhase.Attack && _ownershipCheckTimer.IsDue(every: SecondsBetweenOwnershipChecks))
                OnEvaluateOwnerships();
        }
    }

    protected virtual void RunWarmUpTimer()
    {
        // The clamp lets the time land on exactly 0, which the comparison below relies on.
        SyncWarmUpTimer(WarmUpTimer, MathF.Max(WarmUpTimer - Time.Delta, 0));
        if (WarmUpTimer == 0)
            StartAttackPhase();
    }

    protected virtual void StartAttackPhase()
    {
        // A new interval for each attack puts the first regular check half a second after its
        // start, however long ago the last one ran.
        _ownershipCheckTimer = new(first: SecondsToFirstOwnershipCheck);
        SyncGamePhase(Phase, GamePhase.Attack);
        SetTimerAvailbility(true);
        // Settles owners and score at once from the member counts that the zones already hold,
        // without counting the fighters anew.
        EvaluateData();
    }

    protected virtual void OnEvaluateOwnerships()
    {
        // Between rounds and after the end nothing changes hands, even when a check is asked for
        // by event.
        if (!RoundInProgress || Phase == GamePhase.MatchEnd)
            return;

        // The owners are derived from these counts, so the counting has to come first.
        EvaluatePlayersPositions();
        EvaluateData();
    }

    protected virtual void EvaluateData()
    {
        // The score adds up the zones by owner, so the owners must be settled before it.
        UpdateOwners();
        EvaluateScore();
    }

    /// <summary>Whether this evaluation decided something.</summary>
    protected virtual bool EvaluateScore()
    {
        var wanted = YardModeSettingsSO.MaxScore;
        // The yards of all zones that a team owns, bases included, are added up and compared for
        // equality: with a MaxScore of 100, teams at 60 and 40 play on.
        if (YardsOf(Ownership.Team1, YardZones) != wanted && YardsOf(Ownership.Team2, YardZones) != wanted)
            return false;

        // EndGame asks RefusesEndDuringRound, so the round is closed before the call.
        RoundInProgress = false;
        EndGame(instantFinishNoReplay: false, showSummary: true);
        return true;
    }

    protected override void RunTimer()
    {
        // While the timer is off, RoundTimeRunsOut is not called at all.
        if (!TimerOn || !RoundTimeRunsOut())
            return;

        // Overtime needs the last round, equal scores and no overtime yet. A tie in an earlier
        // round takes the ordinary way out.
        if (!OverTimer && IsGameAvailableToFinish() && Team1Score == Team2Score)
            BeginOverTime(YardModeSettingsSO.RoundOvertime);
        else
            EvaluateRoundEnd();
    }

    protected override void EvaluateRoundEnd()
    {
        // Only a tie in overtime holds the round open; it then goes on until a later call finds a
        // leader or the yards decide the match.
        if (!OverTimer || Team1Score != Team2Score)
            base.EvaluateRoundEnd();
    }

    protected override bool IsGameAvailableToFinish() => CurrentRound == YardModeSettingsSO.RoundsCount;

    /// <summary>
    /// There is no pause of its own here: the next round is started straight away.
    /// </summary>
    protected override void WaitForNextRound() => StartRound();

    protected void StartRoundSummary()
    {
        Log.Info("StartRoundSummary");
        SyncGamePhase(Phase, GamePhase.RoundSummary);
        _roundSummaryTimer = RoundSummaryTime;
    }

    protected virtual void RunRoundSummaryTimer() => CountDownToWarmup();

    /// <summary>For a mode whose introduction is a wait like the summary's.</summary>
    protected virtual void RunIntroductionTimer() => CountDownToWarmup();

    void CountDownToWarmup()
    {
        // RealDelta is used here, whereas the warm-up counts in Delta.
        _roundSummaryTimer -= Time.RealDelta;
        if (_roundSummaryTimer <= 0)
            StartWarmup();
    }

    protected override void EndGame(bool instantFinishNoReplay, bool showSummary)
    {
        if (NotServer() || RefusesEndDuringRound())
            return;

        // Equal scores give 2 here, while GetWinner answers Neutral.
        var winner = Team1Score > Team2Score ? 1 : 2;
        // The phase is MatchEnd before the clients are told, and StartGame and
        // OnEvaluateOwnerships do nothing from then on.
        EnterMatchEnd(winner);
        SendEndProcedure(winner, instantFinishNoReplay, showSummary);
        Post(new ServerMatchEndedEvent(winner, GetHeldZonesCount(Ownership.Team1), GetHeldZonesCount(Ownership.Team2)));
    }

    protected void EnterMatchEnd(int winnerTeamId)
    {
        GameInProgress = false;
        // Posted before the phase changes, so whoever handles it at once still reads the old
        // Phase.
        Post(new GameEndedEvent(winnerTeamId, RoundsResults));
        SyncGamePhase(Phase, GamePhase.MatchEnd);
    }

    protected void SendEndProcedure(int winnerTeamId, bool atOnce, bool showSummary)
    {
        // The results travel as bytes, which the receiving clients turn back with
        // DeserializeResults.
        var results = RoundResults.SerializeResults(RoundsResults);
        EndGameProcedureToClients(atOnce ? 0 : SecondsToEndSequence, showSummary, winnerTeamId, results);
    }

    protected virtual void SyncGamePhase(GamePhase oldValue, GamePhase newValue)
    {
        // Stored first, so that a listener who reads Phase finds the new value. The event is
        // posted even if nothing has changed, which OnStarted makes use of.
        Phase = newValue;
        Post(new GamePhaseChangedEvent(Phase));
    }

    protected virtual void SyncWarmUpTimer(float oldValue, float newValue) => WarmUpTimer = newValue;

    /// <summary>
    /// The call carries no values: each peer posts what its own synced clocks show.
    /// </summary>
    [ToAll]
    void UpdateTimers()
    {
        if (Sent())
            return;

        Post(new BreakTimeUpdatedEvent(MathF.Round(Phase == GamePhase.Warmup ? WarmUpTimer : BreakTimer), Phase));
        // Posts only the warning itself, on each tick of the last 5 seconds; no event with false
        // comes from here.
        if (RoundTimer <= SecondsOfBreakWarning && !OverTimer)
            Post(new BreakIncomingStatusUpdatedEvent(true, Phase));
        // With 3 rounds of 120 seconds, 45 seconds left in round 1 make a GameTime of 120 * 2 + 45
        // = 285.
        Post(new GameTimerUpdatedEvent(GameTime));
        Post(new RoundTimerUpdatedEvent(RoundTimer, GameModeSettings.RoundTime, OverTimer, CurrentRound, GameModeSettings.RoundsCount));
    }

    [ToAll]
    void EndGameProcedureToClients(float time, bool showSummary, int winnerTeamId, byte[] serializedResults)
    {
        if (Sent(time, showSummary, winnerTeamId, serializedResults))
            return;

        // The server has posted this event already in EnterMatchEnd, so a host would otherwise get
        // it twice.
        if (!IsServer)
            Post(new GameEndedEvent(winnerTeamId, RoundResults.DeserializeResults(serializedResults)));
        Log.Info("<color=yellow>BroadcastEndGameProcedureToClients</color>");
        Run(SwitchToSummary(time, showSummary));
    }
}
