namespace Zarvel.Content;

/// <summary>Where a team's fighters enter a zone, from its middle, and their yaw there.</summary>
public sealed record ArenaSpawnPoint(Ownership Team, Vector3 At, float Turn, float TimeToRespawn);
