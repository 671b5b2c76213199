namespace Zarvel.Game.Core;

public readonly record struct LocalPlayerAliveStatusUpdatedEvent;

public readonly record struct LocalPlayerArmorRegeneratedEvent;

public readonly record struct LocalPlayerArmorUpdatedEvent(float Armor, float ArmorMax);

public readonly record struct LocalPlayerHealthUpdatedEvent(float CurrentHealth, float MaxHealth, float PreviousHealth);

/// <summary>Where a hit on the local player came from, for the hit indicator.</summary>
public readonly record struct LocalPlayerHitDirectionEvent(
    Vector3 Origin,
    Vector3 EnemyPosition,
    SceneObject LookDirectionTransform,
    VitalsChangeData VitalsChange);

/// <summary>The local player's health dropped.</summary>
public readonly record struct LocalPlayerHitEvent(float CurrentHealth, float MaxHealth);

public readonly record struct LocalPlayerKilledEvent;

/// <summary>The local player's vitals component started; posted when it gains authority.</summary>
public readonly record struct LocalPlayerVitalsInitializedEvent(uint LocalPlayerNetId, PlayerVitals PlayerVitals);

/// <summary>Server: damage was dealt.</summary>
public readonly record struct ServerPlayerDealDamageEvent(
    uint KillerNetId,
    uint VictimNetId,
    float DamageDealt,
    float PossibleDamage,
    Vector3 VictimPosition,
    DamageSource DamageSource,
    WeaponSettingsSO.WeaponType WeaponType);

/// <summary>Server: a player died.</summary>
public readonly record struct ServerPlayerKilledEvent(int TeamId, uint KillerNetId, uint VictimNetId, bool Headshot);

/// <summary>Server: a player is to respawn, at once or after the respawn wait.</summary>
public readonly record struct ServerRespawnReqeust(PlayerTeamController Controller, bool Instant);

/// <summary>One player damaged another, on every client.</summary>
public readonly record struct DemageDealtEvent(uint From, uint TO);

/// <summary>A player died, on every client.</summary>
public readonly record struct PlayerKilledEvent(
    bool KilledByHeadshot,
    uint KillerNetId,
    uint VictimNetId,
    RagdollForce RagdollForce,
    DamageSource DamageSource,
    WeaponIdentifier DamageWeaponId);
