namespace Zarvel.Game.Match;

/// <summary>
/// The yard as it is played: pushing the line all the way scores a point, the team with more points when the game's time is over wins,
/// and equal points lead to one round of sudden death.
/// </summary>
public partial class YardModePointsManager : YardModeManager
{
    [Inject] readonly GameLaunchSettings? _launchSettings = null;
    [Inject] readonly PlayerLifeTracker _playerLifeTracker = null!;

    [Synced(nameof(SyncTeam1Points))] public int Team1Points { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncTeam2Points))] public int Team2Points { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncGameTimer))] public float GameTimer { get; private set => Set(ref field, value); }

    public required YardModePointsTacticsSettingsSO PointsTacticsSettings { get; init; }

    public override float GameTime => GameTimer;

    /// <summary>The last round ends with the match, also when that takes a little longer: there is no time for another.</summary>
    protected override float NextRoundTime =>
        !OverTimer && GameTimer - GameModeSettings.RoundTime < YardModeSettingsSO.ShortestRound ? GameTimer : GameModeSettings.RoundTime;

    protected bool OneTeamHoldsAll =>
        Math.Max(GetTeamZonesCount(Ownership.Team1), GetTeamZonesCount(Ownership.Team2)) == YardZonesOnly.Count;

    /// <summary>Otherwise the shop before it would be open for longer than the fight.</summary>
    bool HasTimeForARound => GameTimer >= YardModeSettingsSO.ShortestRound;

    public override bool CanApplyDamage() => Phase is not (GamePhase.RoundSummary or GamePhase.Warmup);

    public bool IsAnyPlayerInScoreZone(int teamID) => teamID switch
    {
        1 => YardZonesOnly[^1].BlueMembersCount > 0,
        2 => YardZonesOnly[0].RedMembersCount > 0,
        _ => false,
    };

    public override int GetTacticsScoreForPlayer(PlayerTeamController player)
    {
        var side = player.Team switch { Ownership.Team1 => 1, Ownership.Team2 => -1, _ => 0 };
        var zonesAhead = GetTeamZonesCount(player.Team) - GetTeamZonesCount(player.Team.Opposite());
        var standing = PointsTacticsSettings.ScoreOfStanding(side * (Team1Points - Team2Points), zonesAhead);
        return base.GetTacticsScoreForPlayer(player) + standing +
            GetHeldZonesCount(Ownership.Neutral) * PointsTacticsSettings.NeutralYardScore;
    }

    public override void DebugWin(int teamId)
    {
        Log.Info("Using debug to end game. Winning team: " + teamId);
        StopRoutines();
        ForceWin(teamId, RoundEndReason.Score);
        EndGame(instantFinishNoReplay: false, showSummary: true);
    }

    public override void SkipGameTime()
    {
        SyncGameTimer(GameTimer, 1);
        SkipRoundTime();
    }

    public void SkipRoundTime() => SyncRoundTimer(RoundTimer, 1);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        GameModeType = GameModeType.YardModePoints;
        if (_launchSettings?.LocalYardModeSettingsOverride is { } launched)
            SetSettings(launched);
        SetTacticsSettings(PointsTacticsSettings);
    }

    protected override void OnStartServer() => SyncGameTimer(GameTimer, GameModeSettings.GameTime);

    protected override void OnStarted()
    {
        base.OnStarted();
        SetPoints(Team1Points, Team2Points);
    }

    protected override void StartRound()
    {
        if (NotServer() || RefusesSecondRound())
            return;
        if (OverTimer && Team1Points != Team2Points)
        {
            EndGame(instantFinishNoReplay: false, showSummary: true);
            return;
        }

        CountRound();
        AnnounceRoundStart();
        if (Phase != GamePhase.RoundSummary)
            StartWarmup();
    }

    protected override void RunTimer()
    {
        if (!TimerOn || OverTimer)
            return;

        SyncGameTimer(GameTimer, MathF.Max(GameTimer - Time.Delta, 0));
        var roundIsOver = RoundTimeRunsOut();
        var scored = EvaluateScore();
        if (GameTimer > 0)
        {
            if (roundIsOver && !scored)
                EndRoundOrGoOn();
        }
        else if (!scored && Team1Points == Team2Points)
        {
            StartOverTime();
        }
        else
        {
            EndAndResetRound(RoundEndReason.TimeEnd);
            EndGame(instantFinishNoReplay: true, showSummary: true);
        }
    }

    protected override void EvaluateData()
    {
        UpdateOwners();
        if (!EvaluateScore())
            return;

        if (OverTimer)
        {
            EndRound(RoundEndReason.Score);
            EndGame(instantFinishNoReplay: false, showSummary: true);
        }
        else
        {
            EndRoundProcedure(RoundEndReason.Score, startNewRound: true);
        }
    }

    /// <summary>
    /// Whether a point was scored. The teams' scores are the yards that they hold. The clock asks in every frame too, but only the next
    /// evaluation of the line ends the round: who scores otherwise than by the line gives his point once, and says yes until then.
    /// </summary>
    protected override bool EvaluateScore()
    {
        if (!RoundInProgress)
            return false;

        UpdateTeamScores();
        if (YardModeSettingsSO.EndRoundOnPlayerOnScoreZone)
        {
            if (!IsAnyPlayerInScoreZone(1) && !IsAnyPlayerInScoreZone(2))
                return false;
            GivePoint(IsAnyPlayerInScoreZone(1) ? Ownership.Team1 : Ownership.Team2);
            return true;
        }

        if (!OneTeamHoldsAll)
            return false;
        GivePoint(GetWinner());
        return true;
    }

    protected void UpdateTeamScores()
    {
        SyncTeam1Score(Team1Score, YardsOf(Ownership.Team1, YardZonesOnly));
        SyncTeam2Score(Team2Score, YardsOf(Ownership.Team2, YardZonesOnly));
    }

    /// <summary>Here only points end a round.</summary>
    protected override void CheckEndRoundByScore()
    {
    }

    protected void EndRoundProcedure(RoundEndReason reason, bool startNewRound)
    {
        EndAndResetRound(reason);

        var limit = GameModeSettings.MaxScore;
        if (reason == RoundEndReason.Score && limit > 0 && Math.Max(Team1Points, Team2Points) >= limit)
        {
            EndGame(instantFinishNoReplay: false, showSummary: true);
        }
        else if (startNewRound)
        {
            GoOnAfterPoint();
        }
    }

    void GoOnAfterPoint()
    {
        if (HasTimeForARound)
            Run(WaitToStart(ScoreReplayTime));
        else if (Team1Points == Team2Points)
            WaitForOverTime(ScoreReplayTime);
        else
            EndGame(instantFinishNoReplay: false, showSummary: true);
    }

    /// <summary>The last seconds of a match belong to the round that is running.</summary>
    void EndRoundOrGoOn()
    {
        if (HasTimeForARound)
            StartNewBreak();
        else
            SyncRoundTimer(RoundTimer, GameTimer);
    }

    /// <summary>The round's time is over: after the summary the next one goes on with the line as it is.</summary>
    protected void StartNewBreak()
    {
        StopRoutines();
        EndRound(RoundEndReason.TimeEnd);
        StartRoundSummary();
        StartRound();
    }

    /// <summary>Keeps no result: only points count in this mode.</summary>
    protected override void EndRound(
        RoundEndReason roundEndReason, bool nextRoundIsOvertime = false, bool forceWinner = false, int teamId = 0)
    {
        if (NotServer() || !CloseRound())
            return;
        AnnounceRoundEnd(roundEndReason, GetRoundResult(forceWinner, teamId).WinnerTeamId, nextRoundIsOvertime);
    }

    protected override RoundResultBase GetRoundResult(bool forceWinner, int teamId)
    {
        if (forceWinner)
            return new(teamId, 0, 0);

        var winner = !OneTeamHoldsAll ? 0 : Team2Score > Team1Score ? 2 : 1;
        if (OverTimer)
            winner = Team2Points > Team1Points ? 2 : 1;
        if (YardModeSettingsSO.EndRoundOnPlayerOnScoreZone)
            winner = IsAnyPlayerInScoreZone(2) ? 2 : IsAnyPlayerInScoreZone(1) ? 1 : winner;
        return new(winner, Team1Score, Team2Score);
    }

    protected override void ResetRound()
    {
        if (NotServer())
            return;

        foreach (var zone in YardZonesOnly)
            zone.UpdatePlayersPosition(0, 0);
        UpdateOwners();
        base.ResetRound();
    }

    protected override void EndGame(bool instantFinishNoReplay, bool showSummary)
    {
        if (NotServer() || RefusesEndDuringRound())
            return;
        if (!GameInProgress)
        {
            Log.Error("Game already ended! This should never happen.");
            return;
        }

        var winner = Team1Points > Team2Points ? 1 : 2;
        Log.Info($"Game ended -> {winner} ");
        EnterMatchEnd(winner);
        Post(new ServerMatchEndedEvent(winner, Team1Points, Team2Points));
        SendEndProcedure(winner, instantFinishNoReplay, showSummary);
    }

    IEnumerator<Wait> WaitToStart(float time, Action? callback = null)
    {
        Log.Info("WaitToStart");
        yield return Wait.Seconds(time);
        StartRound();
        callback?.Invoke();
    }

    void EndAndResetRound(RoundEndReason reason)
    {
        EndRound(reason);
        ResetRound();
        StopRoutines();
    }

    void ForceWin(int teamId, RoundEndReason reason)
    {
        if (teamId == 1)
            SetPoints(Math.Max(Team1Points, Team2Points + 1), Team2Points);
        else
            SetPoints(Team1Points, Math.Max(Team2Points, Team1Points + 1));
        EndRound(reason, forceWinner: true, teamId: teamId);
    }

    protected void GivePoint(Ownership team) =>
        SetPoints(Team1Points + (team == Ownership.Team1 ? 1 : 0), Team2Points + (team == Ownership.Team2 ? 1 : 0));

    void SetPoints(int team1, int team2)
    {
        SyncTeam1Points(Team1Points, team1);
        SyncTeam2Points(Team2Points, team2);
    }

    void SyncTeam1Points(int oldValue, int newValue)
    {
        Team1Points = newValue;
        Post(new YardPointsUpdatedEvent(Team1Points, Team2Points));
    }

    void SyncTeam2Points(int oldValue, int newValue)
    {
        Team2Points = newValue;
        Post(new YardPointsUpdatedEvent(Team1Points, Team2Points));
    }

    void SyncGameTimer(float oldValue, float newValue) => GameTimer = newValue;
}
