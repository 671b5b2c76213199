/*
 * Generates the points of all zones when the component starts on the server, and answers each
 * request from that list. A search gathers the points of the wanted zone, shuffles them and
 * returns the first that passes. While ZoneWaypoints is empty, a search returns false.
 */
namespace Zarvel.Game.Bots;

/// <summary>Hands out random places to stand in the zones of a yard.</summary>
public sealed class YardModeBotWaypoints : Component
{
    public Vector2 WaypointSpacing { private get; init; } = new(2, 2);
    public (int Columns, int Rows) WaypointCount { private get; init; } = (10, 5);

    [Inject] readonly SpaceReservation _spaceReservation = null!;

    /// <summary>
    /// Scratch list for one search; shuffling it leaves the order in ZoneWaypoints alone.
    /// </summary>
    readonly List<BotWaypoint> _tmpWaypoints = [];

    public List<BotZone> ZoneWaypoints { get; set; } = [];

    public WaypointGenerator Generator => field ??= new(WaypointSpacing, WaypointCount);

    protected override void OnStarted()
    {
        if (NetworkManager.IsServer)
            GenerateWaypoints();
    }

    public void GenerateWaypoints() => ZoneWaypoints = Generator.GenerateWaypoints();

    public bool FindRandomWaypoint(YardZone zone, bool notOccupiedOnly, out BotWaypoint waypoint)
    {
        _tmpWaypoints.Clear();
        foreach (var entry in ZoneWaypoints)
        {
            if (entry.Zone == zone)
                _tmpWaypoints.AddRange(entry.Waypoints);
        }

        App.Current.Random.Shuffle(_tmpWaypoints);
        foreach (var candidate in _tmpWaypoints)
        {
            waypoint = candidate;
            // The id 0 excludes nobody, so the spot where the asking bot itself stands, or which
            // it has reserved, is refused too.
            if (!notOccupiedOnly || !_spaceReservation.IsOccupiedByPlayerOrPawn(candidate.Position, 0))
                return true;
        }

        waypoint = default;
        return false;
    }
}
