namespace Zarvel.Content;

/// <summary>Neighbouring zones of an arena that a pillar mode plays as one.</summary>
public sealed record ArenaSection
{
    public required int FirstZone { get; init; }
    public required int LastZone { get; init; }
    public Ownership Owner { get; init; }

    /// <summary>From the arena's middle.</summary>
    public Vector3? Pillar { get; init; }

    /// <summary>The zone whose spawn points the team uses here.</summary>
    public int? Team1SpawnZone { get; init; }

    public int? Team2SpawnZone { get; init; }

    public Vector3 Middle => (Arena.MiddleOf(FirstZone) + Arena.MiddleOf(LastZone)) / 2;
    public float Depth => (LastZone - FirstZone + 1) * Arena.ZoneDepth;

    /// <summary>The section that lies opposite: turned by half a turn, and the teams changed over.</summary>
    internal ArenaSection Twin() => new()
    {
        FirstZone = Arena.ZoneCount - 1 - LastZone,
        LastZone = Arena.ZoneCount - 1 - FirstZone,
        Owner = Owner.Opposite(),
        Pillar = Pillar is { } at ? Arena.Turned(at) : null,
        Team1SpawnZone = Arena.ZoneCount - 1 - Team2SpawnZone,
        Team2SpawnZone = Arena.ZoneCount - 1 - Team1SpawnZone,
    };
}
