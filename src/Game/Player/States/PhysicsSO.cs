namespace Zarvel.Game.Player;

/// <summary>What a thrown grenade bounces off, for the preview of its flight.</summary>
public sealed record PhysicsSO
{
    public LayerMask CollisionDetectionMask { get; init; }
}
