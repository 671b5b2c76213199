namespace Zarvel.Game.Match;

/// <summary>Where the ball appears in a fight zone.</summary>
public sealed class BallSpawnPoint : Component
{
    /// <summary>Without one, this object's own place.</summary>
    public SceneObject? SpawnPoint { get; init; }

    public Vector3 SpawnPosition => (SpawnPoint ?? SceneObject).Position;
}
