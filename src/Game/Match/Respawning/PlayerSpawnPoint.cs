namespace Zarvel.Game.Match;

/// <summary>Marks, by its object's pose, where a team's fighters come back in a zone.</summary>
public sealed class PlayerSpawnPoint : Component
{
    public required Ownership Team { get; init; }

    public required float TimeToRespawn { get; init; }
}
