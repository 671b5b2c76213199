namespace Zarvel.Game.Player;

/// <summary>The wall or cover that is nearest to a position. Its holder has it overwritten in place.</summary>
public sealed class ObstacleData
{
    public bool ObstacleFound { get; set; }

    /// <summary>Of the collider's bounding box.</summary>
    public float Height { get; set; }

    public float Distance { get; set; }
    public Collider? ObstacleCollider { get; set; }
    public Vector3 ClosestPoint { get; set; }

    /// <summary>The cover face's normal; for a plain wall the direction from it to the position.</summary>
    public Vector3 Normal { get; set; }

    public bool HasCover { get; set; }
    public CoverFace CoverFace { get; set; }
    public bool LeftCornerAvailable { get; set; }
    public bool RightCornerAvailable { get; set; }
}
