namespace Zarvel.Game.Match;

// From the start of a game through its rounds to its end, in that order.
public abstract partial class GameModeBase
{
    protected virtual void StartGame()
    {
        if (NotServer())
            return;
        if (GameInProgress)
        {
            Log.Error("Game is already in progress");
            return;
        }

        RoundsResults = [];
        CountRoundsWon();
        GameInProgress = true;
        CurrentRound = 0;

        // Who joins between two games starts the next before the break is over.
        SyncBreakTimer(BreakTimer, 0);
        StartIntroduction();
    }

    protected virtual void StartIntroduction()
    {
        _gameStartSequence.IntroductionTime = GameModeSettings.IntroductionTime;
        _gameStartSequence.Play(EndIntroduction);
    }

    protected virtual void EndIntroduction() => StartRound();

    protected virtual void StartRound()
    {
        if (NotServer() || RefusesSecondRound())
            return;

        CountRound();
        SyncRoundTimer(RoundTimer, GameModeSettings.RoundTime);
        ResetRound();
        RespawnHeroesAtStartPositions();
        AnnounceRoundStart();
    }

    protected virtual void ResetRound()
    {
        if (NotServer())
            return;

        SyncTeam1Score(Team1Score, 0);
        SyncTeam2Score(Team2Score, 0);
        SyncOverTime(OverTimer, false);
        Post(new ResetRoundEvent());
        BroadcastResetRoundToClients();
    }

    protected virtual void OnRoundStarted()
    {
    }

    protected virtual void ServerStep()
    {
        if (RoundInProgress)
        {
            RunTimer();
            OnRoundUpdate();
        }
        else if (BreakTimer > 0)
        {
            RunBreakTimer();
        }
    }

    protected virtual void RunTimer()
    {
        if (!TimerOn || !RoundTimeRunsOut())
            return;

        if (OverTimer)
            EvaluateRoundEnd();
        else
            BeginOverTime(GameModeSettings.RoundOvertime);
    }

    protected virtual void OnRoundUpdate()
    {
    }

    protected virtual void CheckEndRoundByScore()
    {
        var limit = GameModeSettings.MaxScore;
        if (RoundInProgress && limit != 0 && Math.Max(Team1Score, Team2Score) >= limit)
            EndRound(RoundEndReason.Score);
    }

    protected virtual void EvaluateRoundEnd() => EndRound(RoundEndReason.TimeEnd);

    protected virtual void EndRound(
        RoundEndReason roundEndReason, bool nextRoundIsOvertime = false, bool forceWinner = false, int teamId = 0)
    {
        if (NotServer() || !CloseRound())
            return;

        RoundsResults.Add(GetRoundResult(forceWinner, teamId));
        CountRoundsWon();
        AnnounceRoundEnd(roundEndReason, RoundsResults[^1].WinnerTeamId, nextRoundIsOvertime);
        if (IsGameAvailableToFinish())
        {
            EndGame(instantFinishNoReplay: false, showSummary: true);
        }
        else if (CurrentRound < GameModeSettings.RoundsCount)
        {
            WaitForNextRound();
        }
        else
        {
            Log.Info("EndGame");
            EndGame(instantFinishNoReplay: false, showSummary: true);
        }
    }

    protected virtual RoundResultBase GetRoundResult(bool forceWinner, int teamId) =>
        forceWinner ? new(teamId, 0, 0) : new(Team2Score > Team1Score ? 2 : 1, Team1Score, Team2Score);

    protected virtual bool IsGameAvailableToFinish() =>
        Math.Max(Team1RoundsWon, Team2RoundsWon) >= Maths.CeilToInt(GameModeSettings.RoundsCount * 0.5f);

    protected virtual void WaitForNextRound()
    {
        Log.Info("Waiting for next round to begin");
        SyncBreakTimer(BreakTimer, GameModeSettings.TimeBetweenStartingRounds);
    }

    protected virtual void RunBreakTimer()
    {
        SyncBreakTimer(BreakTimer, MathF.Max(BreakTimer - Time.Delta, 0));
        if (BreakTimer > 0)
            return;

        if (GameInProgress)
            StartRound();
        else
            StartGame();
    }

    /// <summary>After the break a new game starts by itself; modes that must not restart replace this.</summary>
    protected virtual void EndGame(bool instantFinishNoReplay, bool showSummary)
    {
        if (NotServer() || RefusesEndDuringRound())
            return;

        Log.Info("Game ended");
        var winner = GetWinnerTeamId();
        GameInProgress = false;
        Post(new GameEndedEvent(winner, RoundsResults));
        BroadcastEndGameToClients(winner, RoundResults.SerializeResults(RoundsResults));
        WaitForNextRound();
    }

    protected virtual int GetWinnerTeamId() => Team2RoundsWon > Team1RoundsWon ? 2 : 1;

    /// <summary>A routine that has this peer leave the match after a while.</summary>
    protected static IEnumerator<Wait> SwitchToSummary(float time, bool showSummary = false)
    {
        yield return Wait.Seconds(time);
        Post(new ShowMatchEndSequenceEvent(showSummary));
    }

    protected bool RefusesSecondRound()
    {
        if (RoundInProgress)
            Log.Error("Round is in progress");
        return RoundInProgress;
    }

    protected bool RefusesEndDuringRound()
    {
        if (RoundInProgress)
            Log.Error("Round is in progress, end it first");
        return RoundInProgress;
    }

    protected void CountRound()
    {
        CurrentRound++;
        RoundInProgress = true;
        Log.Info($"Starting round {CurrentRound}");
    }

    /// <summary>Lets a frame of the round pass.</summary>
    protected bool RoundTimeRunsOut()
    {
        SyncRoundTimer(RoundTimer, MathF.Max(RoundTimer - Time.Delta, 0));
        return RoundTimer == 0;
    }

    protected void BeginOverTime(float seconds)
    {
        SyncOverTime(OverTimer, true);
        SyncRoundTimer(RoundTimer, seconds);
    }

    /// <summary>False where there was no round to close.</summary>
    protected bool CloseRound()
    {
        var open = RoundInProgress;
        if (!open)
            Log.Info("Round already ended");
        RoundInProgress = false;
        return open;
    }

    protected void AnnounceRoundStart()
    {
        Post(new RoundStartedEvent(CurrentRound, GameModeSettings.RoundsCount, OverTimer, ResetData: true));
        BroadcastRoundStartedToClients(CurrentRound);
        OnRoundStarted();
    }

    protected void AnnounceRoundEnd(RoundEndReason reason, int winnerTeamId, bool nextRoundIsOvertime)
    {
        Post(new RoundEndedEvent(
            CurrentRound, GameModeSettings.RoundsCount, winnerTeamId, OverTimer, reason, nextRoundIsOvertime, RoundsResults));
        BradcastRoundEndedToClients(reason, CurrentRound, winnerTeamId, nextRoundIsOvertime, RoundResults.SerializeResults(RoundsResults));
    }

    [ToAll]
    void BroadcastRoundStartedToClients(int round)
    {
        if (Sent(round))
            return;
        if (IsServer)
        {
            Log.Info($"<color=green>Round started: {round}</color>");
            return;
        }

        CurrentRound = round;
        Log.Info($"<color=yellow>Round started: {round}</color>");
        Post(new RoundStartedEvent(round, GameModeSettings.RoundsCount, OverTimer, ResetData: true));
    }

    [ToAll]
    void BradcastRoundEndedToClients(
        RoundEndReason roundEndReason, int round, int winnerTeamId, bool nextRoundIsOvertime, byte[] serializedResults)
    {
        if (Sent(roundEndReason, round, winnerTeamId, nextRoundIsOvertime, serializedResults))
            return;
        if (IsServer)
            return;

        Log.Info("<color=yellow>BradcastRoundEndedToClients</color>");
        var results = RoundResults.DeserializeResults(serializedResults);
        Post(new RoundEndedEvent(
            round, GameModeSettings.RoundsCount, winnerTeamId, OverTimer, roundEndReason, nextRoundIsOvertime, results));
    }

    [ToAll]
    void BroadcastEndGameToClients(int winnerTeamId, byte[] serializedResults)
    {
        if (Sent(winnerTeamId, serializedResults))
            return;
        if (!IsServer)
            Post(new GameEndedEvent(winnerTeamId, RoundResults.DeserializeResults(serializedResults)));
    }

    [ToAll]
    void BroadcastResetRoundToClients()
    {
        if (Sent())
            return;
        if (!IsServer)
            Post(new ResetRoundEvent());
    }

    void CountRoundsWon()
    {
        Team1RoundsWon = RoundsResults.Count(result => result.WinnerTeamId == 1);
        Team2RoundsWon = RoundsResults.Count(result => result.WinnerTeamId == 2);
    }
}
