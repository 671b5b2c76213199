namespace Zarvel.Game.Match;

/// <summary>
/// A line of zones, each owned by whoever owns its pillar. Pillars score; a round goes to the team that reaches the score,
/// owns them all, or owns more when the time is over.
/// </summary>
public partial class TerritoryModeManager : GameModeBase
{
    TerritoryPillar[] _pillars = [];
    Interval _zoneCheckTimer = new(first: 0);
    bool _resetting;

    public required TerritoryModeSettingsSO TerritorySettings { get; init; }

    [Subscribe]
    public virtual void OnPillarChangeOwnership(PillarChangeOwnershipEvent e)
    {
        // Pillars return to their first owners one by one, and one team may own them all on the way.
        if (!IsServer || !RoundInProgress || _resetting)
            return;
        UpdateBarriers();
        EvaluateRound();
    }

    /// <summary>Who waits to come back does so in the zone that is now nearest, and keeps the time that he has waited.</summary>
    [Subscribe]
    public void OnZoneOwnershipChanged(PillarChangeOwnershipEvent e)
    {
        foreach (var (player, waiting) in RespawnQueue.ToArray())
        {
            var zone = GetClosestRespawnZone(player.SceneObject.Position, player.Team);
            if (zone == waiting.Zone || zone?.SpawnPointOf(player.Team) is not { } point)
                continue;
            ServerInterruptPlayerRespawning(player);
            ServerRespawnHero(player, zone, point.TimeToRespawn, waiting.Timer);
        }
    }

    [Subscribe]
    public void OnPillarFull(PillarFullServerEvent e) => AddPillarScore(e.TeamId, TerritorySettings.ScoreEarnedForPillar);

    public override void OnPlayerKilled(ServerPlayerKilledEvent e)
    {
        base.OnPlayerKilled(e);
        CheckElimination();
    }

    public override void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        base.OnPlayerLeftGame(e);
        CheckElimination();
    }

    [Subscribe]
    public void OnAliveTeamStatusUpdated(AliveTeamStatusUpdated e)
    {
        if (IsServer && OverTimer && (e.Team1Count == 0 || e.Team2Count == 0))
            EndRound(RoundEndReason.WholeTeamEliminated, forceWinner: true, teamId: e.Team1Count != 0 ? 1 : 2);
    }

    protected override void OnInitialize()
    {
        SetSettings(TerritorySettings);
        _pillars = [.. Scenes.FindAll<TerritoryPillar>()];
    }

    protected override void OnPlayerJoinedGame(PlayerTeamController player) => UpdateBarriers();

    protected override void StartIntroduction()
    {
        ResetRound();
        SyncRoundTimer(RoundTimer, GameModeSettings.RoundTime);
        base.StartIntroduction();
    }

    protected override void ResetRound()
    {
        _resetting = true;
        base.ResetRound();
        _resetting = false;
    }

    protected override void RespawnHeroesAtStartPositions()
    {
        base.RespawnHeroesAtStartPositions();
        foreach (var player in TeamPlayers)
            PlaceIn(EndZoneOf(player.Team), player);
    }

    protected override void OnRoundStarted()
    {
        if (NotServer())
            return;
        SetTimerAvailbility(true);
        UpdateBarriers();
        ServerResetRespawnTimers();

        // The news of the round has frozen every fighter; being placed once more sets him free.
        RespawnHeroesAtStartPositions();
    }

    protected override void OnRoundUpdate()
    {
        UpdateRespawnTimer();
        if (!_zoneCheckTimer.IsDue(every: TerritorySettings.TimerForZoneCheck))
            return;
        for (var i = 0; i < TeamPlayers.Count; i++)
        {
            if (GetZoneAtPosition(TeamPlayers[i].SceneObject.Position) is { } zone)
                TeamPlayers[i].Vitals.SetHealStatus(zone.Heals(TeamPlayers[i].Team));
        }
    }

    /// <summary>Whether the round is decided, and has been ended.</summary>
    protected virtual bool EvaluateRound()
    {
        if (Math.Max(PillarsOf(Ownership.Team1), PillarsOf(Ownership.Team2)) < _pillars.Length)
            return false;
        EndRound(RoundEndReason.Score);
        return true;
    }

    /// <summary>While neither team holds more, the round goes on without a clock.</summary>
    protected override void EvaluateRoundEnd()
    {
        if (HeldBy(Ownership.Team1) == HeldBy(Ownership.Team2))
            SetTimerAvailbility(false);
        else
            EndRound(RoundEndReason.TimeEnd);
    }

    protected override RoundResultBase GetRoundResult(bool forceWinner, int teamId)
    {
        if (forceWinner)
            return new TerritoryRoundResult(teamId == 2 ? 2 : 1, Team1Score, Team2Score, AllOrNone(1), AllOrNone(2));
        var byScore = GameModeSettings.MaxScore != 0 && Math.Max(Team1Score, Team2Score) >= GameModeSettings.MaxScore;
        var team2Wins = byScore ? Team2Score > Team1Score : HeldBy(Ownership.Team2) > HeldBy(Ownership.Team1);
        return new TerritoryRoundResult(team2Wins ? 2 : 1, Team1Score, Team2Score, PillarsOf(Ownership.Team1), PillarsOf(Ownership.Team2));

        int AllOrNone(int team) => team == teamId ? _pillars.Length : 0;
    }

    /// <summary>What decides a round that nobody has won by score.</summary>
    protected virtual int HeldBy(Ownership team) => PillarsOf(team);

    /// <summary>Nobody who falls in an overtime comes back. Two who kill each other do so in one frame.</summary>
    void CheckElimination()
    {
        if (OverTimer && IsServer && IsLive)
            this.RunNextFrame(CountTheLiving);
    }

    void CountTheLiving()
    {
        if (RoundInProgress && OverTimer)
            Post(new AliveTeamStatusUpdated(LivingOf(Ownership.Team1), LivingOf(Ownership.Team2)));
    }

    /// <summary>Whoever fell before the overtime still comes back, and counts.</summary>
    int LivingOf(Ownership team) =>
        TeamPlayers.Count(player => player.Team == team && (player.Vitals.IsAlive || RespawnQueue.ContainsKey(player)));

    int PillarsOf(Ownership team) => PillarBase.GetPillarsTakenCount(team, _pillars);
}
