namespace Zarvel.Game.Core;

public readonly record struct NextWeaponRequestEvent;

public readonly record struct RequestReloadWeaponEvent;

/// <summary>Request to fire the local weapon.</summary>
public readonly record struct ShootRequestEvent;

/// <summary>Request to switch to the weapon at an index.</summary>
public readonly record struct WeaponRequestEvent(int Index);

/// <summary>The crosshair moved.</summary>
public readonly record struct AimEvent(
    Vector2 CrosshairPosition,
    Vector2 CrosshairLocalPosition,
    Vector2 CrosshairMoveDelta,
    bool WeaponReady,
    bool RotateToCrosshair);

public readonly record struct AimingEndedEvent;

public readonly record struct AimingFingerDownEvent;

public readonly record struct AimingFingerUpEvent;

public readonly record struct AimingStartedEvent;

/// <summary>Blind-fire input released.</summary>
public readonly record struct BlindShootEndInputEvent;

/// <summary>Blind-fire input pressed.</summary>
public readonly record struct BlindShootStartInputEvent;

public readonly record struct DeactivateWeaponEvent;

public readonly record struct DisableFireModeAltEvent;

public readonly record struct EnableFireModeAltEvent;

/// <summary>Switch the local weapon to full-auto fire.</summary>
public readonly record struct EnableFullAutoEvent;

/// <summary>A fire-mode change is being prepared (flag).</summary>
public readonly record struct OnPreparingFireModeChangeEvent(bool IsPreparingFireModeChange);

/// <summary>Aim delta from a physical controller.</summary>
public readonly record struct PhysicalInputAimEvent(Vector2 CrosshairMoveDelta);

/// <summary>Request to complete the automatic-fire delay at once.</summary>
public readonly record struct SetAutoFireAtEnemyProgressFullEvent;

/// <summary>Request primary or secondary fire mode.</summary>
public readonly record struct SetFireModeEvent(bool UsePrimaryFireMode);

public readonly record struct SetPrimaryFireModeEvent;

/// <summary>The shooting panel detected a holster swipe.</summary>
public readonly record struct ShootingInputPanelHolsterEvent;

public readonly record struct ToggleFireModeEvent;

/// <summary>Leave the weapon (edge-swipe action).</summary>
public readonly record struct WeaponExitEvent;

public readonly record struct WeaponReadyEvent(int InputDragDirection);
