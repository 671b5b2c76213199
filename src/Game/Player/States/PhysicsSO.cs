namespace Zarvel.Game.Player;

/// <summary>What a thrown grenade bounces off, for the preview of its flight.</summary>
public sealed record PhysicsSO
{
    public LayerMask CollisionDetectionMask { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    public float BounceForceDamping { get; init; }
    public float SpeedReductionAtBounce { get; init; }
    public float GranadeMaxSpeed { get; init; }
    public float MinSpeed { get; init; }
    public float DragSpeedReduction { get; init; }
    public float FallingSpeedAjdustment { get; init; }
}
