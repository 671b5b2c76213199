namespace Zarvel.Game.Core;

/// <summary>Request to the aim panels to stop shooting (in cover).</summary>
public readonly record struct RequestStopShootingEvent;

public readonly record struct LocalPlayerWeaponChangedEvent(Weapon Weapon);

public readonly record struct ServerWeaponShootEvent(PlayerRuntimeIdentity Shooter, WeaponSettingsSO.WeaponType WeaponType);

/// <summary>Apply the camera's shot effects.</summary>
public readonly record struct ApplyShootWeaponEffectsEvent;

/// <summary>The local player's automatic fire at an enemy under the crosshair began.</summary>
public readonly record struct AutoFireAtEnemyStartedEvent;

public readonly record struct AutoFireAtEnemyStoppedEvent;

/// <summary>Progress (0..1) of the delay before automatic fire at an enemy starts.</summary>
public readonly record struct AutoFireProgressChangedEvent(float Progress);

/// <summary>A player ended blind fire from cover.</summary>
public readonly record struct BlindShootEndedEvent;

/// <summary>A player began blind fire from cover.</summary>
public readonly record struct BlindShootStartedEvent;

/// <summary>A bullet hit a surface, on every client.</summary>
public readonly record struct BulletHitRegisteredEvent(Vector3 HitPosition, Vector3 Hitnormal);

/// <summary>The local crosshair came onto an enemy.</summary>
public readonly record struct CrosshairOnEnemyStartedEvent;

public readonly record struct CrosshairOnEnemyStoppedEvent;

public readonly record struct FireModeChangeFailedEvent;

/// <summary>The local shot's world aim point without and with recoil.</summary>
public readonly record struct RecoilAppliedEvent(Vector3 WorldShootPositionWithoutRecoil, Vector3 WorldShootPositionWithRecoil);

public readonly record struct ReloadStartedEvent;

/// <summary>The local shot series (recoil growth) was reset.</summary>
public readonly record struct ResetShotsInSerieEvent;

public readonly record struct SetSecondaryFireModeEvent;

public readonly record struct ShootEvent(
    Vector2 ScreenPosition,
    float RecoilSize,
    WeaponSettingsSO WeaponSettings,
    Vector3 BulletExitPoint);

/// <summary>A shot of the local player hit a player.</summary>
public readonly record struct UIBulletShootEvent(Vector2 ScreenPosition, Vector3 WorldPosition, VitalsChangeData VitalsChangeData);

public readonly record struct WeaponFireModeChangedEvent(
    int SceneObjectId,
    WeaponSettingsSO.FireMode FireMode,
    bool UsingPrimaryFireMode,
    bool ChangedAltFire);

public readonly record struct WeaponReloadedEvent(int SceneObjectId);

/// <summary>Local weapon state each frame.</summary>
public record struct WeaponStatusEvent
{
    public int Bullets;
    public int BulletsMax;
    public int AvailableBullets;
    public float AimSize;
    public float ReloadTimeRemaining;
    public float ReloadTime;
    public float FireRateTime;
    public float FireRateTimeRemaining;
    public float AutoFireTime;
    public float AutoFireTimeRemaining;
}
