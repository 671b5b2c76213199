namespace Zarvel.Game.Match;

/// <summary>Not built yet: where the ball appears in a zone.</summary>
public class BallSpawnPoint : Component
{
    public Vector3 SpawnPosition => SceneObject.Position;
}
