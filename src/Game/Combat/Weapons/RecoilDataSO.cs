namespace Zarvel.Game.Combat;

/// <summary>Offsets of the aim point: one for each shot of a series, or one for each pellet of a shot.</summary>
public sealed record RecoilDataSO
{
    // The offsets are lengths at these distances, so a longer distance is a steadier aim.
    public float TargetDistance { get; init; } = 5;
    public float TargetDistanceCrouch { get; init; } = 5;
    public float SecondaryFireModeTargetDistance { get; init; } = 5;
    public float SecondaryFireModeTargetDistanceCrouch { get; init; } = 5;

    public Vector2[] Recoil { get; init; } = [];
}
