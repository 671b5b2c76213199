namespace Zarvel.Content;

/// <summary>Where a team's fighters enter a zone, from its middle, and their yaw there.</summary>
public sealed record ArenaSpawnPoint(Ownership Team, Vector3 At, float Turn, float TimeToRespawn)
{
    /// <param name="parentOffset">How far from the zone's middle the object stands that it will be added to.</param>
    public SceneObject Create(Vector3 parentOffset) =>
        new SceneObject("Spawn Point") { LocalPosition = At - parentOffset, LocalAngles = new(0, Turn, 0) }
            .Add(new PlayerSpawnPoint { Team = Team, TimeToRespawn = TimeToRespawn }).SceneObject;
}
