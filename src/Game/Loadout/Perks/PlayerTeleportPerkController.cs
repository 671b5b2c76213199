namespace Zarvel.Game.Loadout;

/// <summary>One press drops a beacon, the next takes the fighter back to it. The server keeps the beacon, the owner the recharge.</summary>
public sealed class PlayerTeleportPerkController : NetworkBusComponent, IPerkAbility, IFrameStep
{
    const float ArrivalHeight = 0.5f;

    public required LayerMask _floorLayerMask;
    public required Template _beaconTemplate;
    public required Template _teleportEffectTemplate;

    [Inject] TeleportPerkSettingsSO _teleportPerkSettings = null!;

    SceneObject? _beaconObject;
    Routine? _jump;
    float _regenTimer;

    [Synced(nameof(SyncBeaconIsPlaced))] public bool TeleportBeaconIsPlaced { get; private set => Set(ref field, value); }
    [Synced] public Vector3 BeaconPosition { get; private set => Set(ref field, value); }

    public Perk Perk => Perk.Teleport;

    public string Action => ActionNames.Teleport;

    public AbilityState State => TeleportBeaconIsPlaced
        ? AbilityState.AtWork(_regenTimer / RegenTimer, AbilityText.BeaconPlaced)
        : AbilityState.Recharging(_regenTimer / RegenTimer, RegenTimer);

    float RegenTimer => _teleportPerkSettings.RegenTimer;

    PlayerVitals Vitals => field ??= SceneObject.Need<PlayerVitals>();

    [Subscribe]
    public void OnTeleportInput(TeleportInputEvent e)
    {
        if (!HasAuthority || _regenTimer < RegenTimer || _jump is { IsDone: false })
            return;

        if (TeleportBeaconIsPlaced)
            _jump = Run(Jump());
        else
            PlaceBeacon();
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        if (IsServer)
            ServerDespawnTeleportBeacon();
    }

    public void FrameStep()
    {
        if (!HasAuthority || _regenTimer >= RegenTimer)
            return;

        _regenTimer = Math.Min(_regenTimer + Time.Delta, RegenTimer);
        Post(new TeleportPerkTimerUpdatedEvent(_regenTimer / RegenTimer));
    }

    /// <summary>A fighter has one beacon: a second press that overtook the server's answer moves the first.</summary>
    public void ServerPlaceTeleportBeacon(Vector3 position)
    {
        if (NotServer() || !NetworkManager.CanSpawnAt(position))
            return;

        RemoveBeaconObject();
        _beaconObject = NetworkManager.Spawn(_beaconTemplate, new Pose(position, Quaternion.Identity));
        BeaconPosition = position;
        TeleportBeaconIsPlaced = true;
    }

    public void ServerDespawnTeleportBeacon()
    {
        if (NotServer())
            return;

        RemoveBeaconObject();
        TeleportBeaconIsPlaced = false;
    }

    protected override void OnStartAuthority()
    {
        _regenTimer = RegenTimer;
        Post(new TeleportPerkTimerUpdatedEvent(1));
    }

    /// <summary>Who leaves the match takes his beacon along: nobody else would remove it.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (NetworkManager.IsServer)
            RemoveBeaconObject();
    }

    void PlaceBeacon()
    {
        if (Underfoot.Of(SceneObject, _floorLayerMask) is not { } spot)
            return;

        if (IsServer)
            ServerPlaceTeleportBeacon(spot);
        else
            CommandPlaceTeleportBeacon(spot);
    }

    IEnumerator<Wait> Jump()
    {
        var effect = _teleportEffectTemplate.Create(at: new Pose(SceneObject.Position with { Y = 0 }, Quaternion.Identity));
        var due = Time.Now + _teleportPerkSettings.TeleportDelayTime;
        while (Time.Now < due && CanJump())
            yield return Wait.Frame;

        effect.Destroy();
        if (!CanJump())
            yield break;

        SceneObject.Need<PlayerMovementController>().Teleport(BeaconPosition + Vector3.Up * ArrivalHeight);
        _regenTimer = 0;
        if (IsServer)
            ServerDespawnTeleportBeacon();
        else
            CommandDespawnTeleportBeacon();

        // A goal is for who carries the ball there.
        bool CanJump() => Vitals.IsAlive && TeleportBeaconIsPlaced && Get<PlayerBallController>() is not { HasBall: true };
    }

    void RemoveBeaconObject()
    {
        if (_beaconObject is { IsDoomed: false })
            NetworkManager.Despawn(_beaconObject);
        _beaconObject = null;
    }

    [Command]
    void CommandPlaceTeleportBeacon(Vector3 position)
    {
        if (Sent(position))
            return;
        ServerPlaceTeleportBeacon(position);
    }

    [Command]
    void CommandDespawnTeleportBeacon()
    {
        if (Sent())
            return;
        ServerDespawnTeleportBeacon();
    }

    void SyncBeaconIsPlaced(bool old, bool placed)
    {
        if (HasAuthority)
            Post(new TeleportBeaconStatusChangedEvent(placed));
    }
}
