namespace Zarvel.Game.Match;

/// <summary>Rounds without a clock around free-standing pillars: each held one scores, and holding all of them wins at once.</summary>
public sealed class DominationModeManager : GameModeBase
{
    DominationZone[] _dominationZones = [];
    DominationPillar[] _pillars = [];
    Interval _zoneCheckTimer;

    public required DominationSettingsSO DominationSettings { get; init; }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => _zoneCheckTimer = default;

    [Subscribe]
    public void OnPillarFull(PillarFullServerEvent e) => AddPillarScore(e.TeamId, DominationSettings.PillarSettings.ScoreEarnedForPillar);

    [Subscribe]
    public void OnPillarChangeOwnership(PillarChangeOwnershipEvent e)
    {
        if (IsServer && RoundInProgress && Math.Max(PillarsOf(Ownership.Team1), PillarsOf(Ownership.Team2)) == _pillars.Length)
            EndRound(RoundEndReason.Score);
    }

    /// <summary>The end panel tells the rounds won.</summary>
    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => Post(new DominationEndedEvent(
        e.RoundsResults.Count(round => round.WinnerTeamId == 1), e.RoundsResults.Count(round => round.WinnerTeamId == 2)));

    /// <summary>A team always comes back at its own end.</summary>
    public override ZoneBase? GetClosestRespawnZone(Vector3 position, Ownership team) =>
        _dominationZones.FirstWith(team, zone => zone.Ownership);

    protected override void OnInitialize()
    {
        _dominationZones = [.. Scenes.FindAll<DominationZone>()];
        _pillars = [.. Scenes.FindAll<DominationPillar>()];
        SetSettings(DominationSettings);
    }

    protected override void OnStarted()
    {
        var objects = Scenes.FindAll<DominationObject>();
        foreach (var zone in _dominationZones)
        {
            zone.ResetData();
            objects.ForEach(zone.AddToZoneIfCan);
            zone.SetDominationSettings(DominationSettings);
        }
    }

    protected override void StartIntroduction()
    {
        ResetRound();
        base.StartIntroduction();
    }

    /// <summary>The news of the round has frozen every fighter; being placed sets him free.</summary>
    protected override void OnRoundStarted()
    {
        foreach (var player in TeamPlayers)
            PlaceIn(GetClosestRespawnZone(player.SceneObject.Position, player.Team), player);
    }

    protected override void OnRoundUpdate()
    {
        if (!_zoneCheckTimer.IsDue(every: DominationSettings.ZoneCheckSeconds))
            return;
        for (var i = 0; i < TeamPlayers.Count; i++)
            HurtInEnemyZones(TeamPlayers[i]);
    }

    protected override RoundResultBase GetRoundResult(bool forceWinner, int teamId)
    {
        var (team1, team2) = (PillarsOf(Ownership.Team1), PillarsOf(Ownership.Team2));
        var team2Wins = team1 != _pillars.Length && (team2 == _pillars.Length || Team2Score > Team1Score);
        return new DominationRoundResult(team2Wins ? 2 : 1, Team1Score, Team2Score, team1, team2);
    }

    void HurtInEnemyZones(PlayerTeamController player)
    {
        foreach (var zone in _dominationZones)
        {
            if (zone.Ownership == player.Team || !zone.CheckIfInZone(player.SceneObject.Position))
                continue;
            player.Vitals.DealDamage(
                DominationSettings.DamageInEnemyZone, DamageSource.EnemyZone, WeaponSettingsSO.WeaponType.All, default, false,
                default, 0, 0, default, default);
        }
    }

    int PillarsOf(Ownership team) => PillarBase.GetPillarsTakenCount(team, _pillars);
}
