namespace Zarvel.Game.Combat;

/// <summary>How a weapon fires by itself while a finger keeps the crosshair on an enemy.</summary>
public sealed record AutoFireAtEnemySettingsSO : GoogleSheetSettingsObject
{
    /// <summary>The seconds off an enemy after which the delay starts anew.</summary>
    [GoogleSheet] public float ResetStartShootingTime { get; init; } = 0.5f;

    /// <summary>The seconds for which the fire goes on after the enemy is lost.</summary>
    [GoogleSheet] public float StopShootingTime { get; init; } = 0.1f;

    public AutoFireCollidersSettings FullAutoCollidersSettings { get; init; } = new();
    public AutoFireCollidersSettings SingleFireCollidersSettings { get; init; } = new();
    public float DistanceForMaxColliderSize { get; init; } = 10;
}

/// <summary>The widths of the boxes that count as an enemy, from close by to far away.</summary>
public sealed record AutoFireCollidersSettings
{
    public float StandingColliderMinSize { get; init; } = 0.5f;
    public float StandingColliderMaxSize { get; init; } = 1.25f;
    public float CrouchingColliderMinSize { get; init; } = 0.5f;
    public float CrouchingColliderMaxSize { get; init; } = 1.25f;
}
