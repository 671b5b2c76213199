/*
 * The server moves the match from phase to phase. OnRoundStarted sets up the zones and starts the
 * warm-up, OnRoundUpdate counts down the timed phases, and an attack lasts until a zone reports
 * its takeover. That either ends the match or makes the neighbouring zone the war zone, followed
 * by interlude, break and the next attack. Phase and BreakPhaseTime are synced, and their handlers
 * set the barriers and post the events that labels and shop follow.
 */
namespace Zarvel.Game.Match;

/// <summary>
/// A territory that is fought over one war zone at a time: warm-up, attack, and after each capture an interlude and a break.
/// The war zone moves towards the loser's end, until a team holds every zone but one.
/// </summary>
public sealed partial class TerritoryLimitedZoneModeManager : TerritoryModeManager
{
    /// <summary>
    /// Both the interval of the countdown and the amount taken off, so the two cannot drift apart.
    /// </summary>
    const float SecondsATick = 1;
    const float SecondsToEndSequence = 4;

    Interval _timer;

    /// <summary>The phase of a match that is fought over zones. The last three are only the yard's.</summary>
    public enum GamePhase
    {
        Default,
        Warmup,
        Break,
        Attack,
        Interlude,
        MatchEnd,
        RoundSummary,
        Introduction,
    }

    /// <summary>Whole seconds left of a warm-up, interlude or break.</summary>
    [Synced(nameof(SyncBreakTime))] public float BreakPhaseTime { get; private set => Set(ref field, value); }

    /// <summary>
    /// The zones read this too: their clocks run just while it is Attack.
    /// </summary>
    [Synced(nameof(SyncGamePhase))] public GamePhase Phase { get; private set => Set(ref field, value); }

    public override GamePhase CurrentPhase => Phase;

    public TerritoryLimitedZoneModeSettingsSO LimitedModeSettings => (TerritoryLimitedZoneModeSettingsSO)TerritorySettings;

    /// <summary>
    /// Recognised by having no owner, not by AvailableToTakeOver, so a zone has to be made neutral
    /// to be found here.
    /// </summary>
    public TerritoryLimitedZone? WarZone => (TerritoryLimitedZone?)Zones.FirstWith(Ownership.Neutral, zone => zone.Ownership);

    IEnumerable<TerritoryLimitedZone> LimitedZones => Zones.Cast<TerritoryLimitedZone>();

    [Subscribe]
    public void ServerOnPlayerJoinedTeam(PlayerJoinedTeamEvent e)
    {
        // ServerSetPhase reaches those who are on a team at that moment; whoever joins later gets
        // the present phase's protection here.
        if (IsServer)
            ServerEvaulatePlayerInvicibility(e.PlayerTeamController);
    }

    [Subscribe]
    public void OnPlayerJoinedTeamShopRequest(PlayerJoinedTeamEvent e)
    {
        if (e.TeamId != 0 && e.PlayerTeamController == LocalPlayerTeamController.LocalController)
            Post(new LocalOpenShopEvent { ShopOwner = ShopOwner.Respawn });
    }

    [Subscribe]
    public void OnGamePhaseChangedEvent(GamePhaseChangedEvent e)
    {
        if (e.GamePhase is GamePhase.Warmup or GamePhase.Break && LocalPlayerTeamController.LocalController is { JoinedTeam: true })
            Post(new LocalOpenShopEvent { ShopOwner = ShopOwner.Respawn });
    }

    /// <summary>Here a pillar only starts a clock.</summary>
    public override void OnPillarChangeOwnership(PillarChangeOwnershipEvent e)
    {
    }

    [Subscribe]
    public void OnZoneTakeOverCompleted(ZoneTakeOverCompletedEvent e)
    {
        var winner = e.Zone.Ownership;
        // The next war zone lies on the loser's side of the one just won: if team 1 wins, it is
        // that zone's Team2PreviousZone. Without such a zone nothing more is done.
        if (!IsServer || (winner == Ownership.Team1 ? e.Zone.Team2PreviousZone : e.Zone.Team1PreviousZone) is not TerritoryLimitedZone next)
            return;

        // The clocks that have decided the match stay on show.
        if (EvaluateRound())
            return;
        // Every zone is stopped first, the next one among them. In the other order the new war
        // zone would lose its availability again.
        ServerStopZonesTakeOver();
        ServerSetZoneAsWarzone(next);
        ServerStartInterludePhase();
        BroadcastTeamZoneTakOver(winner);
    }

    protected override void StartIntroduction()
    {
        ServerInitZones();
        base.StartIntroduction();
    }

    protected override void OnRoundStarted()
    {
        Log.Info("Start Round Phase ");
        // The zones need their first owners back before PrepareAttack, which looks for the neutral
        // ones. The phase comes last, when zones, barriers and fighters are in place.
        ServerInitZones();
        PrepareAttack();
        RespawnHeroesAtStartPositions();
        ServerStartWarmUpPhase();
    }

    /// <summary>Each team starts in the zone next to the war zone.</summary>
    protected override void RespawnHeroesAtStartPositions()
    {
        CancelAllRespawns();
        foreach (var player in TeamPlayers)
            PlaceIn(GetLastZone(player.Team), player);
    }

    protected override void OnRoundUpdate()
    {
        base.OnRoundUpdate();
        // An attack is not counted down here. In the other phases, 10 seconds become 0 after ten
        // ticks, and then an interlude leads to a break, and a warm-up or a break to the attack.
        if (Phase == GamePhase.Attack || !_timer.IsDue(every: SecondsATick))
            return;
        BreakPhaseTime -= SecondsATick;
        if (BreakPhaseTime > 0)
            return;
        if (Phase == GamePhase.Interlude)
            ServerStartBreakPhase();
        else
            ServerStartAttackPhase();
    }

    protected override bool EvaluateRound()
    {
        // With five zones, two for each team and a neutral one between them, a team that wins the
        // middle holds three and play goes on. The next zone turns neutral, and winning that too
        // makes four, one short of all, which ends the match.
        if (Math.Max(HeldBy(Ownership.Team1), HeldBy(Ownership.Team2)) != Zones.Length - 1)
            return false;
        EndRound(RoundEndReason.Score);
        ServerEndMatch();
        return true;
    }

    protected override int HeldBy(Ownership team) => Zones.Count(zone => zone.Ownership == team);

    void ServerInitZones()
    {
        foreach (var zone in LimitedZones)
            zone.ServerInitData();
    }

    /// <summary>
    /// Used before the warm-up and before each break. The neutral zones are marked as war zones
    /// again, which also refills their clocks.
    /// </summary>
    void PrepareAttack()
    {
        SetTimerAvailbility(true);
        SyncOverTime(OverTimer, false);
        ServerSetWarzone();
        ServerResetRespawnTimers();
        ServerCloseBarriers(Ownership.Team1);
        ServerCloseBarriers(Ownership.Team2);
    }

    void ServerSetWarzone()
    {
        foreach (var zone in ZonesOf(Ownership.Neutral))
            zone.ServerSetAsWarzone(true);
    }

    /// <summary>
    /// The gates are locked at once and stay so until the attack, when
    /// ServerUpdateWarzoneGatesStatus unlocks them.
    /// </summary>
    static void ServerSetZoneAsWarzone(TerritoryLimitedZone zone)
    {
        zone.ServerSetAsWarzone(true);
        zone.ServerUpdateGatesStatus(true);
    }

    void ServerStopZonesTakeOver()
    {
        foreach (var zone in LimitedZones)
            zone.ServerSetAsWarzone(false);
    }

    void ServerStartWarmUpPhase() => ServerSetPhase(GamePhase.Warmup, LimitedModeSettings.WarmupTime);

    void ServerStartAttackPhase() => ServerSetPhase(GamePhase.Attack, LimitedModeSettings.BreakTime);

    void ServerStartInterludePhase() => ServerSetPhase(GamePhase.Interlude, LimitedModeSettings.InterludeTime);

    void ServerStartBreakPhase()
    {
        PrepareAttack();
        ServerSetPhase(GamePhase.Break, LimitedModeSettings.BreakTime);
        RespawnHeroesAtStartPositions();
    }

    /// <summary>
    /// Phase must be set before the gates and the fighters are dealt with, since both steps read
    /// it: outside an attack the gates are locked and nobody can be hurt.
    /// </summary>
    void ServerSetPhase(GamePhase phase, float seconds)
    {
        BreakPhaseTime = seconds;
        Phase = phase;
        ServerUpdateWarzoneGatesStatus();
        Post(new GamePhaseChangedEvent(phase));
        foreach (var player in TeamPlayers)
            ServerEvaulatePlayerInvicibility(player);
    }

    void ServerEvaulatePlayerInvicibility(PlayerTeamController player) => player.Vitals.ServerSetInvicibility(Phase != GamePhase.Attack);

    void ServerEndMatch()
    {
        var (team1, team2) = (HeldBy(Ownership.Team1), HeldBy(Ownership.Team2));
        // With three or more zones there is no tie here: one team holds all but one, so the other
        // has one at most.
        Post(new ServerMatchEndedEvent(team1 > team2 ? 1 : 2, team1, team2));
        Run(SwitchToSummary(SecondsToEndSequence));
    }

    IEnumerable<TerritoryLimitedZone> ZonesOf(Ownership team) => LimitedZones.Where(zone => zone.Ownership == team);

    /// <summary>
    /// There is no test for the server, unlike in TeamManager's broadcasts, because
    /// OnZoneTakeOverCompleted does not post this event itself.
    /// </summary>
    [ToAll]
    void BroadcastTeamZoneTakOver(Ownership team)
    {
        if (Sent(team))
            return;
        Post(new ZoneTakeOverCompletedByTeamEvent(team));
    }

    void SyncGamePhase(GamePhase odlValue, GamePhase newValue)
    {
        // The barriers are set for the new phase before listeners hear of it.
        EvaluateBarriers(newValue);
        Post(new GamePhaseChangedEvent(newValue));
    }

    /// <summary>
    /// The phase goes along because zones show this time on their labels in a warm-up or break, but
    /// not in an interlude.
    /// </summary>
    void SyncBreakTime(float odlValue, float newValue) => Post(new BreakTimeUpdatedEvent(newValue, Phase));
}
