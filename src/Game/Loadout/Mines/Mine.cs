namespace Zarvel.Game.Loadout;

/// <summary>Waits until it sees an enemy's chest close by, then strips the armour of all enemies in reach and hurts them.</summary>
public sealed class Mine : NetworkBusComponent, ITriggerStay
{
    /// <summary>Room for all hit boxes of a full match.</summary>
    const int MostColliders = 128;

    const float BallTimer = 1;

    public required LayerMask _explosionLayerMask;
    public required LayerMask _obstaclesLayerMask;
    public required SceneObject _raycastsPosition;
    public required SceneObject _radiusVisualizerFloor;
    public required SceneObject _radiusVisualizerWall;

    [Inject] MineSettingsSO _mineSettings = null!;
    [Inject] GranadeManger _grenadeManager = null!;
    [Inject] ThrowerSettings _throwerSettings = null!;

    /// <summary>Exploded or cleared away; a host keeps it for one more frame.</summary>
    bool _spent;

    public event Action<int>? TeamSet;

    public int TeamId => Placement.TeamId;

    /// <summary>A variable, so that a guest who joins later sees the mine in its colour too.</summary>
    [Synced(nameof(SyncPlacement))] public PlayerMinesController.MineSpawnData Placement { get; private set => Set(ref field, value); }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => InitializeVisuals();

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        if (IsServer)
            Destroy();
    }

    public void TriggerStay(Collider other)
    {
        if (!IsServer || _spent || other.SceneObject.Root is not { Tag: Tags.Player } root)
            return;

        if (root.Get<PlayerTeamController>() is { } player && IsTarget(player) && player.Body.Chest is { } chest && Sees(chest))
            Explode();
    }

    public void Initialize(int teamId, bool attachedToWall, Vector3 wallNormal)
    {
        if (NotServer())
            return;

        Placement = new(SceneObject.Position, teamId, attachedToWall, wallNormal);
    }

    public void Destroy()
    {
        if (NotServer() || _spent)
            return;

        _spent = true;
        NetworkManager.Despawn(SceneObject);
    }

    bool IsTarget(PlayerTeamController player) => player.TeamId != TeamId && player.IsInPlay;

    bool Sees(SceneObject thing) => !Physics.Line(_raycastsPosition.Position, thing.Position, _obstaclesLayerMask).Found;

    void Explode()
    {
        foreach (var victim in Victims())
        {
            Hurt(victim.Vitals);
            KnockBallAway(victim);
        }

        Post(new ServerMineExplodedEvent(SceneObject.Position));
        Destroy();
    }

    List<PlayerTeamController> Victims()
    {
        var inReach = new Collider[MostColliders];
        var count = Physics.Overlap(SceneObject.Position, _mineSettings.ExplosionRadius, _explosionLayerMask, inReach);
        return
        [
            .. inReach.Take(count)
                .Where(collider => Sees(collider.SceneObject))
                .Select(collider => collider.Get<PlayerTeamController>(In.Parents))
                .OfType<PlayerTeamController>()
                .Where(IsTarget)
                .Distinct(),
        ];
    }

    /// <summary>The armour is added to the damage, so that it goes and the whole of the damage still reaches the health.</summary>
    void Hurt(PlayerVitals vitals) => vitals.DealDamage(
        _mineSettings.Damage + Math.Max(vitals.CurrentArmor, 0), DamageSource.Mine, WeaponSettingsSO.WeaponType.Mine,
        WeaponIdentifier.GetNone(), headshot: false, enemyPosition: default, killerNetId: 0, victimNetId: 0, hitPoint: default, default);

    void KnockBallAway(PlayerTeamController victim)
    {
        if (victim.Get<PlayerBallController>() is not { HasBall: true } || victim.Body.Head is not { } head)
            return;

        var ball = _grenadeManager.IndexOfSettings(_grenadeManager.GrenadeSettings.GetGrenadeSettings(GrenadeType.Ball)!);
        victim.Get<Thrower>()?.ServerSpawnAndThrowGrenade(head.Position, Vector3.Up, _throwerSettings.GrenadeGravity, BallTimer, ball, 0);
    }

    void SyncPlacement(PlayerMinesController.MineSpawnData old, PlayerMinesController.MineSpawnData now)
    {
        TeamSet?.Invoke(TeamId);
        InitializeVisuals();
    }

    /// <summary>Only the mine's own side sees how far it reaches.</summary>
    void InitializeVisuals()
    {
        var shown = LocalSide.Player is not { } player || player.TeamId == TeamId;
        _radiusVisualizerFloor.Active = shown && !Placement.AttachedToWall;
        _radiusVisualizerWall.Active = shown && Placement.AttachedToWall;
        if (Placement.AttachedToWall)
            _radiusVisualizerWall.Angles = _radiusVisualizerWall.Angles with { Y = Placement.WallNormal.Yaw };
    }
}
