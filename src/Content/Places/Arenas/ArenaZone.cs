namespace Zarvel.Content;

/// <summary>One of an arena's zones. Its places are meant from its <see cref="Middle"/>.</summary>
public sealed record ArenaZone
{
    /// <summary>Its index in the line, from team 1's base.</summary>
    public required int Zone { get; init; }

    /// <summary>"Base" or "Zone".</summary>
    public required string ZoneType { get; init; }

    public Ownership Ownership { get; init; }
    public required int YardsValue { get; init; }
    public required int ZonesVisibleForward { get; init; }
    public required int ZonesVisibleBack { get; init; }
    public required string Team1EconomySettings { get; init; }
    public required string Team2EconomySettings { get; init; }
    public PlacedBox[] Boxes { get; init; } = [];
    public ArenaSpawnPoint[] PlayerSpawnPoints { get; init; } = [];
    public Vector3? BallSpawnPoint { get; init; }

    public bool IsBase => ZoneType == "Base";

    public Vector3 Middle => Arena.MiddleOf(Zone);

    /// <summary>The zone that lies opposite: all turned by half a turn, and the teams changed over.</summary>
    internal ArenaZone Twin() => this with
    {
        Zone = Arena.ZoneCount - 1 - Zone,
        Ownership = Other(Ownership),
        ZonesVisibleForward = ZonesVisibleBack,
        ZonesVisibleBack = ZonesVisibleForward,
        Team1EconomySettings = Team2EconomySettings,
        Team2EconomySettings = Team1EconomySettings,
        Boxes = [.. Arena.TwinsOf(Boxes)],
        PlayerSpawnPoints = Array.ConvertAll(PlayerSpawnPoints, point =>
            point with { Team = Other(point.Team), At = Arena.Turned(point.At), Turn = (point.Turn + 180) % 360 }),
        BallSpawnPoint = BallSpawnPoint is { } ball ? Arena.Turned(ball) : null,
    };

    /// <summary>The middle zone is its own twin, and holds both halves.</summary>
    internal ArenaZone WithOwnTwin()
    {
        var twin = Twin();
        return this with { Boxes = [.. Boxes, .. twin.Boxes], PlayerSpawnPoints = [.. PlayerSpawnPoints, .. twin.PlayerSpawnPoints] };
    }

    static Ownership Other(Ownership team) => team switch
    {
        Ownership.Team1 => Ownership.Team2,
        Ownership.Team2 => Ownership.Team1,
        _ => team,
    };
}
