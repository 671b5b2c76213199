namespace Zarvel.Game.Input;

/// <summary>Firing over a cover without looking, and the two-finger swipe that starts it.</summary>
public sealed record BlindShootSettingsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public float RotationSpeed { get; init; } = 5;

    /// <summary>How far above the camera blind shots start.</summary>
    [GoogleSheet] public float ShootingYOffset { get; init; } = 1;

    /// <summary>How far a blind shot may stray, at the distance at which the gun's recoil counts.</summary>
    [GoogleSheet] public float Scatter { get; init; }

    /// <summary>The same for all pellets of a shot together, which spread by themselves and so hit more easily.</summary>
    [GoogleSheet] public float ScatterOfPellets { get; init; }

    [GoogleSheet] public float ShootingYCrosshairOffset { get; init; } = 100;
    [GoogleSheet] public float MaxTimeBetweenFingersDown { get; init; } = 0.5f;
    [GoogleSheet] public float MaxTimeToPerformGesture { get; init; } = 0.5f;
    [GoogleSheet] public float SwipeUpTime { get; init; } = 0.05f;
    [GoogleSheet] public float SwipeUpDistanceInch { get; init; } = 0.16f;
}
