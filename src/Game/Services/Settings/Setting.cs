namespace Zarvel.Game.Services;

/// <summary>The player's settings that hold for every weapon. Their names are their keys in the save file.</summary>
public enum Setting
{
    None = 0,
    MovementSensitivity = 1,
    DragToSlideSensitivity = 2,
    [ToggleSetting(false)] DodgesEnabled = 3,
    DodgesSensitivity = 4,
    [ToggleSetting(false)] SlideCombosEnabled = 5,
    HideWeaponSensitivity = 6,
    ReloadSensitivity = 7,
    SwapWeaponSensitivity = 8,
    [ToggleSetting(true)] MusicEnabled = 12,
    WeaponActivationSensitivity = 16,
    LookAroundSensitivity = 18,
}

/// <summary>The player's settings that each weapon has by itself.</summary>
public enum WeaponSetting
{
    None,
    [ToggleSetting(true)] ShootingStyleCasual,
    AimSensitivity,
    [ToggleSetting(true)] AimSensitivityCasual,
    AimSensitivityX,
    AimSensitivityY,
    LookAroundSensitivity,
    LookAroundAcceleration,
    AccelerationX,
    AccelerationY,
    SensitivityAcceleration,
}

/// <summary>Marks a setting as a switch rather than a slider.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ToggleSetting(bool value) : Attribute
{
    public bool Value => value;
}
