namespace Zarvel.Game.Combat;

/// <summary>The ranges of aiming speed that guns and grenades share, blended by the user's settings for that weapon.</summary>
public abstract record AimTuning : GoogleSheetSettingsObject
{
    [GoogleSheet] public float AimSensitivityXMin { get; init; } = 0.5f;
    [GoogleSheet] public float AimSensitivityXMax { get; init; } = 4;
    [GoogleSheet] public float AimSensitivityYMin { get; init; } = 0.5f;
    [GoogleSheet] public float AimSensitivityYMax { get; init; } = 4;
    [GoogleSheet] public float AimAccelerationXMin { get; init; }
    [GoogleSheet] public float AimAccelerationXMax { get; init; } = 40;
    [GoogleSheet] public float AimAccelerationYMin { get; init; }
    [GoogleSheet] public float AimAccelerationYMax { get; init; } = 40;
    [GoogleSheet] public float StandbyAimSensitivityXMin { get; init; } = 0.5f;
    [GoogleSheet] public float StandbyAimSensitivityXMax { get; init; } = 4;
    [GoogleSheet] public float StandbyAccelerationXMin { get; init; } = 10;
    [GoogleSheet] public float StandbyAccelerationXMax { get; init; } = 30;

    public float AimSensitivityX => Sensitivity(WeaponSetting.AimSensitivityX, AimSensitivityXMin, AimSensitivityXMax);

    public float AimSensitivityY => Sensitivity(WeaponSetting.AimSensitivityY, AimSensitivityYMin, AimSensitivityYMax);

    public float AimAccelerationX => FineTuned(WeaponSetting.AccelerationX, AimAccelerationXMin, AimAccelerationXMax);

    public float AimAccelerationY => FineTuned(WeaponSetting.AccelerationY, AimAccelerationYMin, AimAccelerationYMax);

    public float StandbyAimSensitivityX =>
        FineTuned(WeaponSetting.LookAroundSensitivity, StandbyAimSensitivityXMin, StandbyAimSensitivityXMax);

    public float StandbyAccelerationX =>
        FineTuned(WeaponSetting.LookAroundAcceleration, StandbyAccelerationXMin, StandbyAccelerationXMax);

    /// <summary>The weapon under whose name the user's settings are stored.</summary>
    protected abstract WeaponSettingsSO.WeaponType SettingsKey { get; }

    bool Casual => SettingsManager.GetBool(SettingsKey, WeaponSetting.AimSensitivityCasual);

    // A casual player has one slider for both axes, and the middle of every other range.
    float Sensitivity(WeaponSetting axis, float min, float max) =>
        SettingsManager.LerpFloat(SettingsKey, Casual ? WeaponSetting.AimSensitivity : axis, min, max);

    float FineTuned(WeaponSetting setting, float min, float max) =>
        Casual ? (min + max) / 2 : SettingsManager.LerpFloat(SettingsKey, setting, min, max);
}
