namespace Zarvel.Content;

/// <summary>Where the things that every fight zone has stand, from the zone's middle and as team 1 sees it.</summary>
public sealed record ArenaFixtures
{
    public required ZoneObject YardZone { get; init; }
    public Vector3 YardModeGuide { get; init; }
    public Vector3 YardPointer { get; init; }
    public Vector3 YardZoneOffsideLine { get; init; }
    public Vector3[] YardZoneOffsidePoles { get; init; } = [];
    public required Volume YardGate { get; init; }
    public Vector3[] YardZoneLights { get; init; } = [];
    public required Volume PathController { get; init; }

    /// <summary>Team 1's, from the arena's middle.</summary>
    public required Volume TeamGate { get; init; }

    /// <summary>Team 1's, from the arena's middle.</summary>
    public Vector3 TeamDirectionBase { get; init; }

    /// <summary>
    /// The zone's own object, and its trigger from there. The object stands off the middle so that the bots' grid is centred.
    /// </summary>
    public sealed record ZoneObject(Vector3 At, Volume Collider);
}
