namespace Zarvel.Game.Player;

/// <summary>A hero's top speeds, one table for each gait.</summary>
public sealed record MoveSpeedParameters
{
    public SpeedBasedOnDirection WalkSpeed { get; init; } = new();
    public SpeedBasedOnDirection SprintSpeed { get; init; } = new();
    public SpeedBasedOnDirection CrouchWalkSpeed { get; init; } = new();
    public SpeedBasedOnDirection WeaponReadyWalkSpeed { get; init; } = new();
}
