namespace Zarvel.Game.Core;

/// <summary>Request to select the next grenade.</summary>
public readonly record struct NextGranadeRequestEvent;

/// <summary>A grenade exploded, on each client.</summary>
public readonly record struct LocalGranadeExplosionEvent(uint OwnerNetId, GranadeSO Settings, Vector3 Position);

/// <summary>Fill (0..1) of the local grenade's cook timer.</summary>
public readonly record struct LocalGranadeTimerUpdateEvent(float Fill);

/// <summary>The local player picked a grenade to throw.</summary>
public readonly record struct LocalGrenadeActivatedEvent(GranadeSO Settings);

/// <summary>Status of each grenade slot of the local thrower.</summary>
public readonly record struct LocalGrenadeStatusUpdated(Thrower.GrenadeStatus[] Grenades);

public readonly record struct LocalGrenadeUsedEvent(GrenadeType Grenade);

/// <summary>Server: a grenade asks to explode.</summary>
public readonly record struct ServerGrenadeExplosionEvent(uint OwnerNetId, GranadeBase Granade);

/// <summary>Server: a scan grenade revealed one player to another within a radius.</summary>
public readonly record struct ServerScanGrenadeEvent(PlayerVisibilityComponent SeenBy, PlayerVisibilityComponent Seen, float Radius);

/// <summary>The element record of SetEquippedGrenades's list: grenade type and amount; never posted by itself.</summary>
public readonly record struct GrenadeData(GrenadeType Grenade, int Amount);

/// <summary>The throw animation reached its release frame (animation event of one character).</summary>
public readonly record struct GrenadeThrowAnimationEvent(int SceneObjectId);

public readonly record struct GrenadeThrowEndAnimationEvent(int SceneObjectId);

/// <summary>The thrower's aim transform, for trajectory and input.</summary>
public readonly record struct SetThrowerContainersEvent(SceneObject AimTransform);

/// <summary>Switch the local grenade thrower (grenade mode) on or off.</summary>
public readonly record struct SetThrowerStatus(bool Status);

/// <summary>The grenade cook timer was started or stopped.</summary>
public readonly record struct ThrowingTimerToggledEvent(bool TimerEnabled);
