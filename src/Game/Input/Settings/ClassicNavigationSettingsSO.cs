namespace Zarvel.Game.Input;

/// <summary>The scheme of on-screen buttons. Its limits of looking up and down also hold for the mouse.</summary>
public sealed record ClassicNavigationSettingsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public float AimAccelerationY { get; init; } = 2;
    [GoogleSheet] public float AimSensitivityY { get; init; } = 1;
    [GoogleSheet] public float LeanOutTime { get; init; } = 0.5f;
    public float DownLookAngle { get; init; } = 30;
    public float UpLookAngle { get; init; } = 15;
}
