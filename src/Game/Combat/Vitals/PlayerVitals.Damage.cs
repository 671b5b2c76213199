namespace Zarvel.Game.Combat;

// How a fighter is hurt and dies, and what the clients learn of it.
public sealed partial class PlayerVitals
{
    PlayerActiveArmorPerkController? ActiveArmorPerk => field ??= Get<PlayerActiveArmorPerkController>();

    /// <summary>Applies one hit of any kind: to the armour first, and what that cannot take to the health.</summary>
    public void DealDamage(
        float damage, DamageSource damageSource, WeaponSettingsSO.WeaponType weaponType, WeaponIdentifier weaponId, bool headshot,
        Vector3 enemyPosition, uint killerNetId, uint victimNetId, Vector3 hitPoint, RagdollWeaponForce weaponForce)
    {
        if (NotServer())
            return;
        if (Invincible)
            damage = 0;
        if (!_gameMode.CanApplyDamage() || damage < 0 || !TeamController.IsInPlay)
            return;

        if (headshot)
            damage *= _vitalsSettings.HeadshotDamageMultiplier;
        damage = ActiveArmorPerk?.GetDamageModified(damage) ?? damage;

        var change = new VitalsChangeData(MaxArmor, MaxHealth)
        {
            Headshot = headshot,
            HealthBefore = CurrentHealth,
            ArmorBefore = CurrentArmor,
            HealthAfter = CurrentHealth - Math.Max(damage - CurrentArmor, 0),
            ArmorAfter = Math.Max(CurrentArmor - damage, 0),
        };
        var possibleDamage = Math.Min(damage, Math.Max(CurrentArmor + CurrentHealth, 0));

        _hurtInThisLife = true;
        _regenTimer = _vitalsSettings.SecondsToStartRegeneration;
        SyncArmor(CurrentArmor, change.ArmorAfter);
        var position = SceneObject.Position;
        Post(new ServerPlayerDealDamageEvent(killerNetId, victimNetId, damage, possibleDamage, position, damageSource, weaponType));
        HitDirection(enemyPosition, change);
        Hit();

        if (change.HealthAfter <= 0)
        {
            BroadcastDeathEvent(headshot, killerNetId, GetRagdollForce(enemyPosition, hitPoint, weaponForce), damageSource, weaponId);
            SyncPlayerStatus(IsAlive, false);
            SyncArmor(CurrentArmor, 0);
            AnnounceKill(killerNetId, victimNetId, headshot);
        }

        // Last, so that the server's kill handlers still read the health that the victim had.
        SyncHealth(change.HealthBefore, change.HealthAfter);
    }

    public void Suicide()
    {
        if (NotServer() || !IsAlive)
            return;
        Fall();
        AnnounceKill(RuntimeIdentity.MappedNetId, RuntimeIdentity.MappedNetId, headshot: false);
    }

    /// <summary>Without a kill that is booked to anybody, for whoever has fallen before.</summary>
    public void Fall()
    {
        if (NotServer())
            return;
        _hurtInThisLife = true;
        BroadcastDeathEvent(headshot: false, RuntimeIdentity.MappedNetId, default, DamageSource.Suicide, WeaponIdentifier.GetNone());
        SyncPlayerStatus(IsAlive, false);
        SyncHealth(CurrentHealth, 0);
    }

    public void DestroyArmor()
    {
        if (NotServer())
            return;
        if (!_gameMode.CanApplyDamage() || Invincible || !TeamController.IsInPlay)
            return;

        _hurtInThisLife = true;
        SyncArmor(CurrentArmor, 0);
    }

    RagdollForce GetRagdollForce(Vector3 enemyPosition, Vector3 hitPoint, RagdollWeaponForce weaponForce) =>
        new(hitPoint, (SceneObject.Position - enemyPosition).Normalized, weaponForce);

    void AnnounceKill(uint killerNetId, uint victimNetId, bool headshot)
    {
        Post(new ServerPlayerKilledEvent(TeamController.TeamId, killerNetId, victimNetId, headshot));
        Post(new ServerRespawnReqeust(TeamController, Instant: false));
    }

    [ToAll]
    void HitDirection(Vector3 enemyPosition, VitalsChangeData vitalsChange)
    {
        if (Sent(enemyPosition, vitalsChange))
            return;
        if (HasAuthority && Camera.Main is { } camera)
            Post(new LocalPlayerHitDirectionEvent(SceneObject.Position, enemyPosition, camera.SceneObject, vitalsChange));
    }

    [ToAll]
    void Hit()
    {
        if (Sent())
            return;
        Get<PlayerAnimationController>()?.PlayHitAnimation();
    }

    [ToAll]
    void BroadcastDeathEvent(
        bool headshot, uint killerNetId, RagdollForce ragdollForce, DamageSource damageSource, WeaponIdentifier weaponId)
    {
        if (Sent(headshot, killerNetId, ragdollForce, damageSource, weaponId))
            return;
        if (HasAuthority)
            Post(new LocalPlayerKilledEvent());
        Post(new PlayerKilledEvent(headshot, killerNetId, RuntimeIdentity.MappedNetId, ragdollForce, damageSource, weaponId));
    }
}
