/*
 * Turns two flags, back closed and front closed, into open or shut barriers around one zone, and
 * derives from them which zones heal. The server sets the flags in ServerSetBarriersClosed,
 * applies them and sends them on, and each client runs the same UpdateBarriersClosed on its own
 * copy. Back and front are relative to the owner, so Ownership must be right before the flags are
 * applied. A zone writes CanHeal on its neighbours too, which makes the order of calls along the
 * line matter. Apart from this, the server runs a timer that posts money events for the owner.
 */
namespace Zarvel.Game.Match;

/// <summary>One zone of a territory's line: it has barriers on both sides, may heal its owner's fighters, and pays them.</summary>
public class TerritoryZone(TerritoryZone.Setup setup) : ZoneBase, IFrameStep
{
    readonly List<Collider> _zoneColliders = [];
    [Inject] GameModeBase _gameMode = null!;
    /// <summary>
    /// Seconds counted towards the next payment. It falls back to zero whenever paying stops, so a
    /// part of an interval is not kept.
    /// </summary>
    float _timer;

    /// <summary>On the side of team 1's end.</summary>
    public IReadOnlyList<TerritoryBarrier> Team1Barriers => setup.Team1Barriers;

    public IReadOnlyList<TerritoryBarrier> Team2Barriers => setup.Team2Barriers;

    /// <summary>The neighbour towards team 1's end.</summary>
    public TerritoryZone? Team1PreviousZone { get; set; }

    public TerritoryZone? Team2PreviousZone { get; set; }
    public PlayerSpawnPoint? Team1SpawnPoint => setup.Team1SpawnPoint;
    public PlayerSpawnPoint? Team2SpawnPoint => setup.Team2SpawnPoint;
    public EconomyDamageSO? Team1EconomySettings => setup.Team1EconomySettings;
    public EconomyDamageSO? Team2EconomySettings => setup.Team2EconomySettings;

    public bool BackClosed { get; private set; }
    public bool FrontClosed { get; private set; }
    /// <summary>
    /// The neighbours write this too, in their UpdateBarriersClosed, so it can change without a
    /// call on this zone.
    /// </summary>
    public bool CanHeal { get; private set; }

    /// <summary>On the side of its owner's end.</summary>
    public IReadOnlyList<TerritoryBarrier> BackBarriers => Ownership == Ownership.Team1 ? Team1Barriers : Team2Barriers;

    /// <summary>
    /// A neutral zone takes the second branch here and in BackBarriers. That does no harm, because
    /// both sides then get the same owner and stay open.
    /// </summary>
    public IReadOnlyList<TerritoryBarrier> FrontBarriers => Ownership == Ownership.Team1 ? Team2Barriers : Team1Barriers;

    protected GameModeBase GameMode => _gameMode;

    /// <summary>Only then does it pay: nobody earns between two rounds.</summary>
    protected virtual bool IsFoughtFor => GameMode.RoundInProgress;

    SpawnPointRota SpawnPoints => field ??= new(SceneObject);

    public virtual void FrameStep()
    {
        if (IsServer)
            UpdateTimer();
    }

    public override bool CheckIfInZone(Vector3 position)
    {
        foreach (var collider in _zoneColliders)
        {
            // The collider's bounds decide, not its exact shape.
            if (collider.Bounds.Contains(position))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The owner is compared as well because CanHeal can outlast him: UpdateBarriersClosed leaves
    /// it alone while the zone is neutral.
    /// </summary>
    public bool Heals(Ownership team) => CanHeal && Ownership == team;

    public void SetHealingStatus(bool status) => CanHeal = status;

    /// <summary>The point by which the way to the zone is measured.</summary>
    public PlayerSpawnPoint? SpawnPointOf(Ownership team) => team.Pick(Team1SpawnPoint, Team2SpawnPoint, null);

    public override float GetTimeToRespawn(Ownership team) => SpawnPointOf(team)?.TimeToRespawn ?? 0;

    /// <summary>
    /// The rota goes first, and the fixed point serves only when the rota has none for the team.
    /// </summary>
    public override PlayerSpawnPoint? GetSpawnPoint(Ownership team) => SpawnPoints.Next(team) ?? SpawnPointOf(team);

    public override EconomyDamageSO? GetEconomySettings(Ownership ownership) =>
        ownership.Pick(Team1EconomySettings, Team2EconomySettings, null);

    public void ServerSetBarriersClosed(bool backClosed, bool frontClosed)
    {
        if (NotServer())
            return;
        (BackClosed, FrontClosed) = (backClosed, frontClosed);
        // Reads the two flags, so they must be set before it. The server applies them here because
        // ClientUpdateClosed stops short of that on a server.
        UpdateBarriersClosed();
        ClientUpdateClosed(backClosed, frontClosed);
    }

    public void RequestUpdateOwnershipOnClient(bool updateColiders)
    {
        if (NotServer())
            return;
        ClientUpdateOwnership(Ownership, updateColiders);
    }

    /// <summary>What lies behind a closed barrier is safe, and heals.</summary>
    public void UpdateBarriersClosed()
    {
        var owned = Ownership != Ownership.Neutral;
        // A neutral zone stands open whatever the flags say, yet the flags keep their values.
        SetBarriersClosed(BackBarriers, owned && BackClosed);
        SetBarriersClosed(FrontBarriers, owned && FrontClosed);
        if (!owned)
            return;
        // An open front takes nothing away here, since the neighbour may already have granted
        // healing.
        CanHeal |= FrontClosed;
        // If team 1 closes the backs of its zones 0, 1 and 2 in that order, zone 1 lets 0 heal and
        // zone 2 lets 1 heal, while the front, 2, was cleared by 1. In the reverse order zone 0
        // would come last and clear 1 again.
        Team1PreviousZone?.CanHeal = BackClosed && Ownership == Ownership.Team1;
        Team2PreviousZone?.CanHeal = BackClosed && Ownership == Ownership.Team2;
    }

    public static void SetBarriersClosed(IReadOnlyList<TerritoryBarrier> barriers, bool closed)
    {
        foreach (var barrier in barriers)
            barrier.SetClosed(closed);
    }

    public void UpdateBarriersOwnership(bool updateColiders)
    {
        SetBarriersOwnership(BackBarriers, Ownership, updateColiders);
        SetBarriersOwnership(FrontBarriers, Ownership, updateColiders);
    }

    /// <summary>A barrier stops the local player unless it is his team's.</summary>
    public static void SetBarriersOwnership(IReadOnlyList<TerritoryBarrier> barriers, Ownership ownership, bool updateColiders)
    {
        foreach (var barrier in barriers)
        {
            barrier.UpdateOwnership(ownership);
            // The barrier's own Ownership is compared, so this has to follow UpdateOwnership.
            // Without a team there is nothing to compare, and the colliders stay as they are until
            // LocalPlayerSetToTeamEvent brings another update.
            if (updateColiders && LocalPlayerTeamController.LocalController is { JoinedTeam: true } local)
                barrier.SetCollidersStatus(local.Team != barrier.Ownership);
        }
    }

    protected override void OnCreated()
    {
        // Inactive colliders are collected too, and the loop below switches them on.
        SceneObject.GetAll(_zoneColliders, In.Children, inactive: true);
        foreach (var collider in _zoneColliders)
            collider.SceneObject.Active = true;
        (Pillar as TerritoryPillar)?.SetZone(this);
        Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    protected override void OnOwnershipChanged() => UpdateBarriersOwnership(updateColiders: true);

    /// <summary>A spectator who comes late has missed the calls, and no fighter's entry repeats them for him.</summary>
    protected override void WriteState(WireWriter writer, bool full)
    {
        base.WriteState(writer, full);
        if (!full)
            return;
        // ReadState takes the flags in this same order, after the base's part, and under the same
        // condition on full.
        writer.WriteBool(BackClosed);
        writer.WriteBool(FrontClosed);
    }

    protected override void ReadState(WireReader reader, bool full)
    {
        base.ReadState(reader, full);
        if (!full)
            return;
        (BackClosed, FrontClosed) = (reader.ReadBool(), reader.ReadBool());
        UpdateBarriersOwnership(updateColiders: false);
        // With both flags false the call is left out, because an owned zone would then clear
        // CanHeal on both its neighbours.
        if (BackClosed || FrontClosed)
            UpdateBarriersClosed();
    }

    protected void UpdateTimer()
    {
        // A neutral zone has no economy settings and ends up here too.
        if (!IsFoughtFor || GetEconomySettings(Ownership) is not { } economy)
        {
            _timer = 0;
            return;
        }

        _timer += Time.Delta;
        if (_timer < economy.MoneyEarnTime)
            return;
        UpdateTeamZoneMoneyEarn(economy);
        UpdatePlayerZoneMoneyEarn(economy);
        // The surplus is dropped, not carried over: with a MoneyEarnTime of 5, a frame that brings
        // the timer to 5.3 pays once and the count starts again from 0.
        _timer = 0;
    }

    void UpdateTeamZoneMoneyEarn(EconomyDamageSO economy) =>
        Post(new ServerTeamZoneEarnMoneyEvent(Ownership, economy.TeamZoneMoneyPerEarn));

    void UpdatePlayerZoneMoneyEarn(EconomyDamageSO economy) =>
        Post(new ServerPlayerZoneEarnMoneyEvent(Ownership, economy.PlayerZoneMoneyPerEarn));

    // A host has done this already; repeated a frame later with its newer flags, it would muddle which zones heal.
    [ToAll]
    void ClientUpdateClosed(bool backClosed, bool frontClosed)
    {
        if (Sent(backClosed, frontClosed))
            return;
        if (IsServer)
            return;
        (BackClosed, FrontClosed) = (backClosed, frontClosed);
        UpdateBarriersClosed();
    }

    [ToAll]
    void ClientUpdateOwnership(Ownership ownership, bool updateColiders)
    {
        if (Sent(ownership, updateColiders))
            return;

        // The call may overtake the variable, whose hook would then find nothing changed and tell nobody.
        if (!IsServer && ownership != Ownership)
            SyncOwnership(Ownership, ownership);
        UpdateBarriersOwnership(updateColiders);
    }

    /// <summary>What the scene gives a zone.</summary>
    public sealed record Setup
    {
        public IReadOnlyList<TerritoryBarrier> Team1Barriers { get; init; } = [];
        public IReadOnlyList<TerritoryBarrier> Team2Barriers { get; init; } = [];
        public PlayerSpawnPoint? Team1SpawnPoint { get; init; }
        public PlayerSpawnPoint? Team2SpawnPoint { get; init; }
        public EconomyDamageSO? Team1EconomySettings { get; init; }
        public EconomyDamageSO? Team2EconomySettings { get; init; }
    }
}
