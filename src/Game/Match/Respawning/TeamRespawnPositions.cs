namespace Zarvel.Game.Match;

/// <summary>Marks the object below which a team's spawn points stand.</summary>
public sealed class TeamRespawnPositions : Component
{
    public required int TeamId { get; init; }
}
