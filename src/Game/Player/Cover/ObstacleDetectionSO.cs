namespace Zarvel.Game.Player;

/// <summary>How far a fighter feels walls and covers, and when he is pressed against them.</summary>
public sealed record ObstacleDetectionSO
{
    public LayerMask WallRaycastMask { get; init; }
    public float SphereCastRadius { get; init; } = 1;

    /// <summary>Height of the detection sphere's centre above the feet.</summary>
    public float StartYOffest { get; init; }

    /// <summary>A gap to the wall up to this is left alone.</summary>
    public float MinWallSnapDistance { get; init; } = 0.2f;

    /// <summary>A wall farther than this from the fighter's middle does not pull him.</summary>
    public float MaxWallSnapDistance { get; init; } = 0.5f;

    // Kept in the asset for its designers; the game goes by none of these.
    public float RayDistance { get; init; } = 1;
    public float BottomRaycast { get; init; } = 1;
    public int RaycastCount { get; init; } = 16;
    public float RayRadius { get; init; } = 360;
}
