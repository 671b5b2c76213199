namespace Zarvel.Game.Match;

// The sudden death that follows equal points: how it begins, and how deaths or quitting decide it.
public partial class YardModePointsManager
{
    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e) => CheckElimination();

    /// <summary>
    /// A server without a client hears of no death but by this; it waits a frame, as a host does, for the kill to be booked.
    /// </summary>
    public override void OnPlayerKilled(ServerPlayerKilledEvent e)
    {
        base.OnPlayerKilled(e);
        if (OverTimer && !IsClient)
            this.RunNextFrame(CheckElimination);
    }

    public override void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        base.OnPlayerLeftGame(e);
        if (OverTimer && IsServer && IsLive)
            this.RunNextFrame(CheckElimination);
    }

    /// <summary>Only where the server runs: a guest cannot end everybody's match.</summary>
    public bool CanFinishGameDuringMatch() => IsServer && GameInProgress && RoundInProgress;

    /// <summary>Ends a sudden death without playing it out: the more living fighters a team has, the likelier it wins.</summary>
    public void FinishGameAndQuit()
    {
        if (!CanFinishGameDuringMatch())
            return;

        ForceWin(GetRandomTeamBasedOnWeight(LivingOf(1), LivingOf(2)), RoundEndReason.WholeTeamEliminated);
        EndGame(instantFinishNoReplay: true, showSummary: false);

        int LivingOf(int teamId) => TeamPlayers.Count(player => player.TeamId == teamId && player.Vitals.IsAlive);
    }

    public static int GetRandomTeamBasedOnWeight(int weight1, int weight2) =>
        weight1 + weight2 == 0 ? App.Current.Random.Range(1, 3) : App.Current.Random.Range(0, weight1 + weight2) < weight1 ? 1 : 2;

    protected void StartOverTime()
    {
        StopRoutines();
        EndRound(RoundEndReason.TimeEnd, nextRoundIsOvertime: true);
        WaitForOverTime(OverTimeViewTime);
    }

    void WaitForOverTime(float seconds)
    {
        SyncOverTime(OverTimer, true);
        Run(WaitToStart(seconds, () =>
        {
            Post(new OverTimeStartedEvent());
            Log.Info("OverTime Started");
        }));
    }

    /// <summary>Deaths before the sudden death has begun, or after it is decided, change nothing.</summary>
    void CheckElimination()
    {
        if (!OverTimer || !CanFinishGameDuringMatch())
            return;

        var team1Lives = _playerLifeTracker.IsTeamAlive(1);
        if (team1Lives && _playerLifeTracker.IsTeamAlive(2))
            return;

        Log.Info(team1Lives ? "Team 2 is dead. Team 1 wins" : "Team 1 is dead. Team 2 wins");
        GivePoint(team1Lives ? Ownership.Team1 : Ownership.Team2);
        EndAndResetRound(RoundEndReason.WholeTeamEliminated);
        EndGame(instantFinishNoReplay: false, showSummary: true);
    }
}
