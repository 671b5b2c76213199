namespace Zarvel.Game.Combat;

/// <summary>Carries a shot to the server, which alone decides what it hits, and the outcome back to every client.</summary>
/// <remarks>The shooter shows his own shot as he fires it; from the server he takes only the news that it hit.</remarks>
public abstract class PlayerShootingController : NetworkComponent
{
    // The wire lets only finite numbers through, but huge ones would overflow in the ray test.
    const float FarthestPlace = 1e4f;

    public required LayerMask _shootRaycastMask;

    readonly RayAllowance _allowance = new();
    int _frameOfLastHitSound = -1;

    /// <summary>Whether the fighter fires over his cover without looking.</summary>
    public bool BlindShooting { get; private set; }

    /// <summary>The shots of the current series, which select the recoil.</summary>
    protected int ShotsInSerie { get; set; }

    protected PlayerAnimationController Animation => field ??= SceneObject.Need<PlayerAnimationController>();
    protected PlayerWeaponController WeaponController => field ??= SceneObject.Need<PlayerWeaponController>();
    protected PlayerStance Stance => field ??= SceneObject.Need<PlayerStance>();
    protected PlayerVitals Vitals => field ??= SceneObject.Need<PlayerVitals>();

    PlayerCollidersController Colliders => field ??= SceneObject.Need<PlayerCollidersController>();

    public void StartBlindShooting()
    {
        if (BlindShooting || !Stance.CurrentStance.Has(PlayerStance.Stance.LookingAtObstacle))
            return;

        BlindShooting = true;
        Post(new BlindShootStartedEvent());
    }

    public void EndBlindShooting()
    {
        if (!BlindShooting)
            return;

        BlindShooting = false;
        Post(new BlindShootEndedEvent());
    }

    public virtual void ResetShotsInSerie() => ShotsInSerie = 0;

    /// <summary>Fires one ray. The screen position is where the hit marker goes; (0, 0) asks for none.</summary>
    public void Shoot(Vector3 from, Vector3 to, Vector2 screenPos, bool playAnimation, bool incrementShotsInSerie)
    {
        if (incrementShotsInSerie)
            ShotsInSerie++;

        if (IsServer)
            ServerShoot(from, to, screenPos, playAnimation);
        else
            CmdShoot(from, to, screenPos, playAnimation);
    }

    [Command]
    public void CmdShoot(Vector3 from, Vector3 to, Vector2 screenPos, bool playAnimation)
    {
        if (Sent(from, to, screenPos, playAnimation))
            return;
        if (!Vitals.TeamController.CanAttackFrom(from) || to.Length() >= FarthestPlace)
            return;

        if (WeaponController.CurrentSettings is { } weapon && _allowance.TryTake(weapon))
            ServerShoot(from, to, screenPos, playAnimation);
    }

    public void ServerShoot(Vector3 from, Vector3 to, Vector2 screenPos, bool playAnimation)
    {
        if (NotServer())
            return;
        if (WeaponController.CurrentSettings is not { } weapon)
            return;

        ServerBroadCastShoot(weapon.Weapon);
        var hit = CastPastOwnBody(from, to - from);
        if (!hit.Found)
        {
            SpawnProjectile(to, playAnimation, bulletHitPlayer: false);
            return;
        }

        ShootHitSurface(hit.Point, hit.Normal);
        var hitPlayer = Strike(hit, weapon, from, screenPos);
        SpawnProjectile(hit.Point, playAnimation, hitPlayer);
        if (hitPlayer && HasAuthority)
            PlayHitSound();
    }

    public void ServerBroadCastShoot(WeaponSettingsSO.WeaponType weaponType) =>
        Post(new ServerWeaponShootEvent(Vitals.RuntimeIdentity, weaponType));

    protected void ShowTracer(Vector3 endPos)
    {
        if (WeaponController.CurrentSettings?.BulletTemplate is not { } name)
            return;

        var tracer = PoolManager.SpawnObject(Resources.Need<Template>(name), WeaponController.GetBulletExitPosition(), Quaternion.Identity);
        tracer.Need<BulletEffect>().Move(endPos);
    }

    Hit CastPastOwnBody(Vector3 from, Vector3 direction)
    {
        Colliders.SetRaycastCollisionEnabled(false);
        try
        {
            using var past = NetworkManager.AsSeenBy(Connection);
            return Physics.Cast(from, direction, Ballistics.Range, _shootRaycastMask);
        }
        finally
        {
            Colliders.SetRaycastCollisionEnabled(true);
        }
    }

    /// <summary>Does the damage of a hit and tells whether it struck a fighter, friend or foe.</summary>
    bool Strike(in Hit hit, WeaponSettingsSO weapon, Vector3 from, Vector2 screenPos)
    {
        var struck = hit.Collider!.SceneObject;
        if (struck.Get<IDamageable>() is { } obstacle)
        {
            obstacle.DealDamage(
                Ballistics.CalculateDamageBasedOnDistance(hit.Distance, weapon.ObstaclesDamage, weapon.LinearDamageCalculations));
            return false;
        }

        if (struck.Get<PlayerVitals>(In.Parents) is not { } victim || victim == Vitals)
            return false;

        if (victim.TeamController.TeamId == Vitals.TeamController.TeamId)
            BroadCastDamageDealt(Vitals.RuntimeIdentity.MappedNetId, victim.RuntimeIdentity.MappedNetId);
        else
            Wound(victim, hit, weapon, from, screenPos);
        return true;
    }

    void Wound(PlayerVitals victim, in Hit hit, WeaponSettingsSO weapon, Vector3 from, Vector2 screenPos)
    {
        var change = new VitalsChangeData(victim.MaxArmor, victim.MaxHealth)
        {
            HealthBefore = victim.CurrentHealth,
            ArmorBefore = victim.CurrentArmor,
            Headshot = weapon.HeadshotsEnabled && hit.Collider!.SceneObject.Name.Contains("Head", StringComparison.Ordinal),
        };
        var damage = Ballistics.CalculateDamageBasedOnDistance(hit.Distance, weapon.PlayerDamage, weapon.LinearDamageCalculations);
        var levelFactor = 1 + WeaponController.WeaponUpgradeStats.DamageIncrease / 100f;
        victim.DealDamage(
            damage * levelFactor, DamageSource.Weapon, weapon.Weapon, new WeaponIdentifier(weapon.Weapon), change.Headshot, from,
            Vitals.RuntimeIdentity.MappedNetId, victim.RuntimeIdentity.MappedNetId, hit.Point, weapon.RagdollWeaponForce);

        if (screenPos == Vector2.Zero || Connection is null)
            return;

        // A host's call to himself would come a frame after the shot.
        change = change with { HealthAfter = victim.CurrentHealth, ArmorAfter = victim.CurrentArmor };
        if (HasAuthority)
            Post(new UIBulletShootEvent(screenPos, hit.Point, change));
        else
            ShootPlayertHit(screenPos, hit.Point, change);
    }

    // Once for all the pellets of a shot.
    void PlayHitSound()
    {
        if (_frameOfLastHitSound == Time.Frame)
            return;

        _frameOfLastHitSound = Time.Frame;
        WeaponController.PlayHitSound();
    }

    [ToAll]
    void BroadCastDamageDealt(uint from, uint to)
    {
        if (Sent(from, to))
            return;
        Post(new DemageDealtEvent(from, to));
    }

    [ToAll]
    void ShootHitSurface(Vector3 hitPosition, Vector3 hitnormal)
    {
        if (Sent(hitPosition, hitnormal))
            return;
        if (!HasAuthority)
            Post(new BulletHitRegisteredEvent(hitPosition, hitnormal));
    }

    [ToAll]
    void SpawnProjectile(Vector3 endPos, bool playAnimation, bool bulletHitPlayer)
    {
        if (Sent(endPos, playAnimation, bulletHitPlayer))
            return;
        if (HasAuthority)
        {
            if (bulletHitPlayer && !IsServer)
                PlayHitSound();
            return;
        }

        if (playAnimation)
        {
            Animation.PlayShootAnimation();
            WeaponController.PlayShootSound(endPos);
        }

        ShowTracer(endPos);
    }

    [ToOne]
    void ShootPlayertHit(Vector2 hitScreenPosition, Vector3 hitWorldPosition, VitalsChangeData vitalsChangeData)
    {
        if (Sent(hitScreenPosition, hitWorldPosition, vitalsChangeData))
            return;
        if (HasAuthority)
            Post(new UIBulletShootEvent(hitScreenPosition, hitWorldPosition, vitalsChangeData));
    }
}
