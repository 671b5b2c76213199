namespace Zarvel.Game.Input;

/// <summary>Firing over a cover without looking, and the two-finger swipe that starts it.</summary>
public sealed record BlindShootSettingsSO : GoogleSheetSettingsObject
{
    public float RotationSpeed { get; init; } = 5;

    /// <summary>How far above the camera blind shots start.</summary>
    public float ShootingYOffset { get; init; } = 1;

    public float ShootingYCrosshairOffset { get; init; } = 100;
    public float MaxTimeBetweenFingersDown { get; init; } = 0.5f;
    public float MaxTimeToPerformGesture { get; init; } = 0.5f;
    public float SwipeUpTime { get; init; } = 0.05f;
    public float SwipeUpDistanceInch { get; init; } = 0.16f;
}
