/*
 * Snaps the middle of each zone to the navigation mesh, then snaps a grid of points around the
 * zone and keeps those that a complete path joins to that middle. All path checks write into the
 * same list, of which only the result code is used. A zone without ground near its middle still
 * gets its BotZone, with an empty list.
 */
namespace Zarvel.Game.Bots;

/// <summary>Lays a grid over each zone and keeps the points that can be reached from its middle.</summary>
public sealed class WaypointGenerator(Vector2 spacing, (int Columns, int Rows) count)
{
    const float MiddleRadius = 2;
    const float SampleRadius = 0.3f;

    readonly List<Vector3> _path = [];

    public List<BotZone> GenerateWaypoints() =>
        [.. Scenes.FindAll<YardZone>().Select(zone => new BotZone(zone, GenerateWaypointsForZone(zone)))];

    public List<BotWaypoint> GenerateWaypointsForZone(YardZone zone)
    {
        List<BotWaypoint> waypoints = [];
        if (!Navigation.Nearest(zone.SceneObject.Position, MiddleRadius, out var middle))
        {
            Log.Error($"Zone {zone.SceneObject.Name} is not on NavMesh. This is required for AI movement.", zone);
            return waypoints;
        }

        for (var column = 0; column < count.Columns; column++)
        {
            for (var row = 0; row < count.Rows; row++)
            {
                // Dividing by 2f keeps the half of an odd count: 5 rows at a spacing of 2 run from
                // -5 to 3, and 10 columns from -10 to 8.
                var offset = spacing * new Vector2(column - count.Columns / 2f, row - count.Rows / 2f);
                if (SampleWaypoint(zone.SceneObject.Position + offset.OnFloor, out var waypoint) && HasPath(middle, waypoint.Position))
                    waypoints.Add(waypoint);
            }
        }
        return waypoints;
    }

    public static bool SampleWaypoint(Vector3 point, out BotWaypoint waypoint)
    {
        var found = Navigation.Nearest(point, SampleRadius, out var nearest);
        waypoint = found ? new BotWaypoint(nearest) : default;
        return found;
    }

    /// <summary>
    /// A path that ends short of the point does not count, which drops spots on ground cut off from
    /// the middle.
    /// </summary>
    bool HasPath(Vector3 start, Vector3 end) => Navigation.Path(start, end, _path) == PathResult.Complete;
}
