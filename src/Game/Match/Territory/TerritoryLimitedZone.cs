/*
 * The server runs the contest in FrameStep: ServerTakeover names the team that holds the pillar,
 * the other team's clock falls, and at zero the zone changes owner and an event tells the mode
 * manager. ServerInitData restores the zone for a new round, and ServerSetAsWarzone opens or ends
 * a contest. Values change through the Sync methods, which also refresh labels and materials and
 * post events. The barrier methods set up the local peer's curtains, while gate owners and locks
 * are changed on the server.
 */
namespace Zarvel.Game.Match;

/// <summary>
/// A zone that can become the war zone. It then has a clock for each team, which runs down while the other team holds the pillar;
/// the team whose clock runs out loses the zone.
/// </summary>
public sealed class TerritoryLimitedZone(TerritoryZone.Setup setup) : TerritoryZone(setup)
{
    /// <summary>
    /// Seconds that team 1 has left, falling while team 2 holds the pillar. The first value gives
    /// way to TakeOverTime when the clocks are wound up.
    /// </summary>
    [Synced(nameof(SyncTeam1Timer))] public float Team1TeamTimer { get; private set => Set(ref field, value); } = 30;
    [Synced(nameof(SyncTeam2Timer))] public float Team2TeamTimer { get; private set => Set(ref field, value); } = 30;
    /// <summary>
    /// Stays true from the moment a clock runs out until the zone is set up again, which keeps
    /// FrameStep from deciding the same contest twice.
    /// </summary>
    [Synced] public bool CompletedTakeOver { get; private set => Set(ref field, value); }
    /// <summary>
    /// Who holds the pillar, which is not yet who owns the zone. While it is Neutral both clocks
    /// stand still.
    /// </summary>
    [Synced(nameof(SyncTakOverOwnerShip))] public Ownership CurrentTakeOverTeam { get; private set => Set(ref field, value); }

    /// <summary>Whether this is the war zone.</summary>
    [Synced(nameof(SyncTakeOverAvailibility))] public bool AvailableToTakeOver { get; private set => Set(ref field, value); }

    [Synced] public Ownership InitialOwnership { get; set => Set(ref field, value); }

    public MaterialData[] MaterialsTochange { private get; init; } = [];
    public ZoneGates Gates { get; init; } = ZoneGates.None;

    /// <summary>The labels are the HUD's, so a dedicated server has none.</summary>
    public List<UI3DTeamZoneTimer> Team1Timers { get; } = [];

    public List<UI3DTeamZoneTimer> Team2Timers { get; } = [];

    protected override bool IsFoughtFor => GameModeManager is { Phase: GamePhase.Attack, RoundInProgress: true };

    TerritoryLimitedZoneModeManager GameModeManager => (TerritoryLimitedZoneModeManager)GameMode;
    TerritoryLimitedZoneModeSettingsSO Settings => GameModeManager.LimitedModeSettings;
    bool AClockHasRunOut => Math.Min(Team1TeamTimer, Team2TeamTimer) <= 0;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        // The labels last showed the countdown, so they are put back to the clocks.
        if (e.GamePhase == GamePhase.Attack)
            UpdateTimers();
    }

    /// <summary>Before an attack the labels count down to it.</summary>
    [Subscribe]
    public void OnRoundTimerUpdated(BreakTimeUpdatedEvent e)
    {
        if (e.GamePhase is GamePhase.Warmup or GamePhase.Break)
            ShowTimes(e.Time, e.Time);
    }

    public override void FrameStep()
    {
        if (!IsServer)
            return;
        UpdateTimer();

        // With TwoZonesMode a holder who already owns the zone has nothing to win, so no clock
        // runs.
        var contested = CurrentTakeOverTeam != Ownership.Neutral && !(Settings.TwoZonesMode && CurrentTakeOverTeam == Ownership);
        if (!AvailableToTakeOver || !IsFoughtFor || !contested || CompletedTakeOver)
            return;
        UpdateTeamTimer();
        ServerEvaluateZoneTakover();
        if (!CompletedTakeOver)
            return;
        // The new owner must be set before the event is posted, because the mode manager reads the
        // winner from the zone's Ownership.
        ServerEvaluateZoneOwnership();
        OnZoneTakeOverCompleted();
    }

    /// <summary>
    /// Puts back the first owner, full clocks and no holder, and leaves the zone closed to
    /// takeover. The mode manager afterwards marks the neutral zones as war zones.
    /// </summary>
    public void ServerInitData()
    {
        if (!IsServer)
            return;
        Ownership = InitialOwnership;
        WindUpClocks();
        SyncTakOverOwnerShip(CurrentTakeOverTeam, Ownership.Neutral);
        CompletedTakeOver = AvailableToTakeOver = false;
        SyncOwnership(Ownership, InitialOwnership);
    }

    /// <summary>
    /// Opens the zone to a contest or ends one; both ways the clocks are full again and nobody
    /// holds the pillar. Availability is set first, because SyncTakOverOwnerShip paints the
    /// holder's colour just while it is true. With false the owner stays: a zone that team 1 has
    /// won remains team 1's.
    /// </summary>
    public void ServerSetAsWarzone(bool status)
    {
        if (NotServer())
            return;
        AvailableToTakeOver = status;
        WindUpClocks();
        if (status)
            SyncOwnership(Ownership, Ownership.Neutral);
        SyncTakOverOwnerShip(CurrentTakeOverTeam, Ownership.Neutral);
        // By now Ownership is Neutral for a new war zone, so the pillar starts without an owner;
        // otherwise it goes to the zone's owner.
        Pillar?.ServerChangeOwnership(Ownership);
        Pillar?.ServerResetTime();
        CompletedTakeOver = false;
    }

    /// <summary>Taking the pillar does not win the zone yet: it starts the other team's clock.</summary>
    public override void ServerTakeover(Ownership ownership)
    {
        if (NotServer())
            return;
        SyncTakOverOwnerShip(Ownership.Neutral, ownership);
    }

    public void ServerUpdateGateOwnership(Ownership ownership)
    {
        if (NotServer())
            return;
        // Both sides go to one team, unlike in the war zone, where SetWarzoneBarriersOwnership
        // gives one side to each.
        Gates.SetOwners(ownership, ownership);
    }

    public void ServerUpdateGatesStatus(bool status)
    {
        if (IsServer)
            Gates.Lock(status);
    }

    public void UpdateGates() => Gates.UpdateVisuals();

    public void UpdateMaterials(Ownership ownership)
    {
        foreach (var material in MaterialsTochange)
            material.UpdateRender(ownership);
    }

    public void UpdateTimers() => ShowTimes(Team1TeamTimer, Team2TeamTimer);

    /// <summary>Also for whoever has joined while the clocks stand still.</summary>
    public void AnnounceTimers()
    {
        UpdateTimers();
        Post(new ZoneTimerUpdatedEvent(Team1TeamTimer, Team2TeamTimer, CurrentTakeOverTeam));
    }

    public void SetTimersVisibility(bool status)
    {
        foreach (var label in Team1Timers.Concat(Team2Timers))
            label.SceneObject.Active = status;
    }

    public void CloseBarriers()
    {
        SetBarriersClosed([.. Team1Barriers, .. Team2Barriers], closed: true);
        UpdateBarriersOwnership(updateColiders: true);
    }

    /// <summary>
    /// Changes the colour alone; the barriers keep their Ownership and their colliders.
    /// </summary>
    public void SetNeutralColor() => SetBarriersNetrualColor([.. Team1Barriers, .. Team2Barriers]);

    public static void SetBarriersNetrualColor(IReadOnlyList<TerritoryBarrier> barriers)
    {
        foreach (var barrier in barriers)
            barrier.SetNeutralMaterial();
    }

    /// <summary>Each side of the war zone is that team's way in.</summary>
    public void SetWarzoneBarriersOwnership()
    {
        SetBarriersOwnership(Team1Barriers, Ownership.Team1, updateColiders: true);
        SetBarriersOwnership(Team2Barriers, Ownership.Team2, updateColiders: true);
        if (IsServer)
            Gates.SetOwners(Ownership.Team1, Ownership.Team2);
    }

    /// <summary>
    /// For Neutral it does nothing. During an attack the mode manager passes the local player's
    /// team and false, so a fighter of team 1 can pass Team1Barriers while Team2Barriers still stop
    /// him.
    /// </summary>
    public void UpdateTeamBarriesStatus(Ownership team, bool colliderStatus) =>
        SetBarrierColliders(team.Pick(Team1Barriers, Team2Barriers, []), colliderStatus);

    public void CloseAllOwnedBarriers() => SetBarrierColliders(OwnedBarriers(), true);

    public void OpenAllOwnedBarriers() => SetBarrierColliders(OwnedBarriers(), false);

    /// <summary>
    /// Switches the colliders and not the curtain: a barrier that is closed stays lit even when a
    /// player can walk through it.
    /// </summary>
    public static void SetBarrierColliders(IEnumerable<TerritoryBarrier> barriers, bool status)
    {
        foreach (var barrier in barriers)
            barrier.SetCollidersStatus(status);
    }

    protected override void OnOwnershipChanged()
    {
        base.OnOwnershipChanged();
        UpdateMaterials(Ownership);
        // Neutral is left out, because a war zone's gates are divided between the teams elsewhere.
        if (IsServer && Ownership != Ownership.Neutral)
            ServerUpdateGateOwnership(Ownership);
    }

    /// <summary>
    /// A barrier has an owner of its own, so those whose owner differs from the zone's are passed
    /// over.
    /// </summary>
    IEnumerable<TerritoryBarrier> OwnedBarriers() => FrontBarriers.Concat(BackBarriers).Where(barrier => barrier.Ownership == Ownership);

    void WindUpClocks()
    {
        SyncTeam1Timer(Team1TeamTimer, Settings.TakeOverTime);
        SyncTeam2Timer(Team2TeamTimer, Settings.TakeOverTime);
    }

    /// <summary>
    /// The holder's opponent loses the time: if team 1 holds the pillar and team 2 has 12 seconds,
    /// a frame of 0.02 leaves 11.98. The else branch means team 2, since FrameStep has already
    /// returned for Neutral. The last step can go below zero, hence the test for zero or less.
    /// </summary>
    void UpdateTeamTimer()
    {
        if (CurrentTakeOverTeam == Ownership.Team1)
            SyncTeam2Timer(Team2TeamTimer, Team2TeamTimer - Time.Delta);
        else
            SyncTeam1Timer(Team1TeamTimer, Team1TeamTimer - Time.Delta);
    }

    void ServerEvaluateZoneTakover() => CompletedTakeOver |= AClockHasRunOut;

    void ServerEvaluateZoneOwnership()
    {
        // Just the clock of the team without the pillar falls, so the present holder is the
        // winner.
        if (AClockHasRunOut)
            SyncOwnership(Ownership, CurrentTakeOverTeam);
    }

    void OnZoneTakeOverCompleted() => Post(new ZoneTakeOverCompletedEvent(this));

    void ShowTimes(float team1, float team2)
    {
        foreach (var label in Team1Timers)
            label.OnUpdatedTimer(team1);
        foreach (var label in Team2Timers)
            label.OnUpdatedTimer(team2);
    }

    void SyncTeam1Timer(float oldValue, float newValue)
    {
        Team1TeamTimer = newValue;
        AnnounceTimers();
    }

    void SyncTeam2Timer(float oldValue, float newValue)
    {
        Team2TeamTimer = newValue;
        AnnounceTimers();
    }

    /// <summary>
    /// Outside the war zone the materials show the owner, so clearing the holder there must not
    /// paint them neutral.
    /// </summary>
    void SyncTakOverOwnerShip(Ownership oldValue, Ownership newValue)
    {
        CurrentTakeOverTeam = newValue;
        if (AvailableToTakeOver)
            UpdateMaterials(newValue);
        Post(new ZoneTakeOverUpdatedEvent(newValue));
    }

    void SyncTakeOverAvailibility(bool oldValue, bool newValue) => AvailableToTakeOver = newValue;
}
