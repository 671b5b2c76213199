/*
 * Holds PlayerWithBall, the server's word on who carries the ball, and brings Ball and
 * PlayerBallController into line with it. Events of the match lead to a few steps: Equip gives the
 * ball to a fighter, Unequip takes it away, and MoveBallToSpawn or DropFrom puts it somewhere. A
 * round's end settles where the next one starts and shuts pickups; its start places the ball and
 * opens them after a delay. Clients receive PlayerWithBall and pass its change on as
 * OnPlayerWithBallChange.
 */
namespace Zarvel.Game.Match;

/// <summary>Decides on the server who carries the ball, when he loses it, and where it lies when a round begins.</summary>
public sealed class BallManager : NetworkBusComponent, IFrameStep
{
    const float SecondsWithoutRetaking = 1.5f;
    const float SecondsToFirstPickup = 1;
    const float DropHeight = 0.125f;

    [Inject] BallModeManager _ballModeManager = null!;

    /// <summary>
    /// Team 1 or 2, or 0 for none. With 0, _moveBallToNeutralZone decides: false until a first
    /// round has ended, which gives the centre, and true after a round without a winner.
    /// </summary>
    int _nextTeamStartingWithBall;
    bool _moveBallToNeutralZone;
    bool _allowPickup;

    /// <summary>On every peer, once for each change.</summary>
    public event Action? OnPlayerWithBallChange;

    [Synced(nameof(SyncPlayerWithBall))] public PlayerBallController? PlayerWithBall { get; private set => Set(ref field, value); }

    public required Ball Ball { get; init; }

    /// <summary>One for each fight zone, from team 1's end.</summary>
    public required IReadOnlyList<BallSpawnPoint> ZoneSpawnPoints { get; init; }

    public bool IsBallPickedUp => PlayerWithBall is not null;

    IgnoreBallCollisionForSeconds IgnoreBallCollision => field ??= new(Ball.PickupCollider, SecondsWithoutRetaking);

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        if (!IsServer)
            return;
        if (_nextTeamStartingWithBall != 0)
            MoveBallInTeamSpawn(_nextTeamStartingWithBall);
        else if (_moveBallToNeutralZone)
            MoveToNeutralSpawn();
        else
            MoveBallInCenterSpawn();
        this.RunAfter(SecondsToFirstPickup, () => _allowPickup = true);
    }

    [Subscribe]
    public void OnPlayerEnterBallTrigger(ServerPlayerEnterBallTriggerEvent e)
    {
        var inPlay = _ballModeManager.Phase is GamePhase.Default or GamePhase.Warmup or GamePhase.Break or GamePhase.Attack;
        // The trigger reports again as long as a fighter stays in reach, so one turned down now
        // gets the ball once all of this holds.
        if (IsServer && !IsBallPickedUp && _allowPickup && inPlay && CanCarry(e.PlayerBallController.TeamController))
            Equip(e.PlayerBallController);
    }

    [Subscribe]
    public void OnPlayerDropBallRequest(ServerPlayerDropBallRequest e) => DropFrom(e.RequesterNetId);

    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e) => DropFrom(e.NetId);

    [Subscribe]
    public void OnPlayerKilled(ServerPlayerKilledEvent e) => DropFrom(e.VictimNetId);

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e) => DropFrom(e.PlayerTeamController.NetId);

    [Subscribe]
    public void OnBallFallFromMap(ServerBallFallFromMapEvent e) => MoveBallInCenterSpawn();

    [Subscribe]
    public void OnBallIsInUnsafeArea(ServerBallIsInUnsafeAreaEvent e) => MoveBallInCenterSpawn();

    /// <summary>Whoever has conceded begins the next round with the ball.</summary>
    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        if (!IsServer)
            return;
        _nextTeamStartingWithBall = e.WinnerTeamId switch { 1 => 2, 2 => 1, _ => 0 };
        _moveBallToNeutralZone = _nextTeamStartingWithBall == 0;
        _allowPickup = false;
        // Stops a pickup delay still running, which would open pickups again after the round's
        // end.
        StopRoutines();
    }

    public void FrameStep()
    {
        if (!IsServer)
            return;
        IgnoreBallCollision.Check();

        // Whoever falls or leaves has lost it by then: this is for a carrier whose game has crashed.
        if (PlayerWithBall is { TeamController.HoldsGround: false } carrier)
            DropFrom(carrier.NetId);
    }

    public void Equip(PlayerBallController carrier)
    {
        if (NotServer())
            return;
        // A former carrier is relieved first, so passing the ball straight to another fighter
        // raises the event twice: once with nobody, once with the new carrier.
        Unequip(setIsKinematic: true);
        PlayerWithBall = carrier;
        // Handlers run before the carrier and Ball are told, so during the event only
        // PlayerWithBall is up to date.
        OnPlayerWithBallChange?.Invoke();
        carrier.Equip();
        Ball.SetKinematic(true);
        Ball.SetCarrier(carrier);
    }

    public void Unequip(bool setIsKinematic)
    {
        if (NotServer() || PlayerWithBall is not { } carrier)
            return;
        IgnoreBallCollision.Ignore(carrier.TeamController);
        carrier.Unequip();
        PlayerWithBall = null;
        OnPlayerWithBallChange?.Invoke();
        Ball.SetCarrier(null);
        Ball.SetKinematic(setIsKinematic);
    }

    public void MoveBallInCenterSpawn() => MoveBallToSpawn(GetCenterSpawn());

    public void MoveBallInTeamSpawn(int teamId)
    {
        if (teamId is not (1 or 2))
            Log.Error($"Moving ball to the center. Wrong teamId: {teamId}", this);
        MoveBallToSpawn(teamId switch { 1 => GetBlueSpawn(), 2 => GetRedSpawn(), _ => GetCenterSpawn() });
    }

    /// <summary>
    /// ZoneSpawnPoints must run in the same order as YardZonesOnly, as the index found in the one
    /// is used in the other. With -1 there is no such point and the centre serves.
    /// </summary>
    public void MoveToNeutralSpawn() => MoveBallToSpawn(ZoneSpawnPoints.ElementAtOrDefault(FindNeutralZoneIndex()) ?? GetCenterSpawn());

    /// <summary>A carrier loses the ball first, or it would jump back to him.</summary>
    public void MoveBallToSpawn(BallSpawnPoint spawn)
    {
        if (NotServer())
            return;
        Unequip(setIsKinematic: true);
        Ball.SetKinematic(true);
        Ball.PlaceAt(spawn.SpawnPosition);
    }

    /// <summary>
    /// The list must not be empty. Five points give index 2, the true middle; four give 2 as well,
    /// the one nearer to team 2's end.
    /// </summary>
    public BallSpawnPoint GetCenterSpawn() => ZoneSpawnPoints[ZoneSpawnPoints.Count / 2];

    public BallSpawnPoint GetBlueSpawn() => ZoneSpawnPoints[0];

    public BallSpawnPoint GetRedSpawn() => ZoneSpawnPoints[^1];

    /// <summary>Among the fight zones; -1 when all are held.</summary>
    public int FindNeutralZoneIndex() => _ballModeManager.YardZonesOnly.IndexWith(Ownership.Neutral, zone => zone.Ownership);

    protected override void OnStartServer() => Ball.SceneObject.Position = GetCenterSpawn().SpawnPosition;

    /// <summary>Whoever still chooses his hero leaves it to the others.</summary>
    static bool CanCarry(PlayerTeamController fighter) =>
        fighter is { HoldsGround: true, State: PlayerTeamController.PlayerState.Alive };

    /// <summary>A fighter who has reconnected is named by his first id in some events.</summary>
    void DropFrom(uint netId)
    {
        if (!IsServer || PlayerWithBall is not { } carrier)
            return;
        // The events may name any fighter, and those who do not carry the ball are passed over
        // here.
        if (netId != carrier.NetId && netId != carrier.TeamController.Identity.MappedNetId)
            return;
        Unequip(setIsKinematic: true);
        // The ball is left kinematic, so it does not fall from here: a radius of 0.25 puts it
        // 0.375 above the carrier's position.
        Ball.PlaceAt(carrier.SceneObject.Position + Vector3.Up * (Ball.Radius + DropHeight));
    }

    void SyncPlayerWithBall(PlayerBallController? oldValue, PlayerBallController? newValue)
    {
        // The server raises the event itself in Equip and Unequip; without this test a host could
        // raise it twice.
        if (!IsServer)
            OnPlayerWithBallChange?.Invoke();
    }
}
