namespace Zarvel.Engine;

/// <summary>Searches short ways over one mesh. It keeps its working memory, so a search allocates nothing.</summary>
public sealed class PathFinder(NavMesh mesh)
{
    /// <summary>How far from the ground the ends of a path may lie.</summary>
    const float SnapRadius = 5;

    readonly Visit[] _visits = new Visit[mesh.Triangles.Length];
    readonly PriorityQueue<int, float> _open = new(mesh.Triangles.Length);
    readonly List<(Vector2 Left, Vector2 Right)> _portals = new(mesh.Triangles.Length);
    int _search;

    /// <summary>How a search got into a triangle: from which one, over which of that one's edges, where, and after what distance.</summary>
    record struct Visit(int Search, int From, int Edge, Vector2 Entry, float Cost, bool Closed = false);

    public NavMesh Mesh => mesh;

    /// <summary>Replaces the content of <paramref name="corners"/> by the path, both ends snapped to the ground and included.</summary>
    public PathResult Find(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        var first = mesh.Locate(from, SnapRadius, NavMesh.None, out var start);
        var last = mesh.Locate(to, SnapRadius, NavMesh.None, out var goal);
        if (first == NavMesh.None || last == NavMesh.None)
            return PathResult.None;

        var reachable = mesh.IslandOf(first) == mesh.IslandOf(last);
        if (!reachable)
            last = mesh.Locate(to, float.PositiveInfinity, mesh.IslandOf(first), out goal);

        Search(first, start.XZ, last, goal.XZ);
        CollectPortals(last, goal.XZ);
        PullTaut(start, corners);
        if (corners.Count == 1 || corners[^1] != goal)
            corners.Add(goal);

        return reachable ? PathResult.Complete : PathResult.Partial;
    }

    void Search(int first, Vector2 start, int last, Vector2 goal)
    {
        _search++;
        _open.Clear();
        _visits[first] = new Visit(_search, NavMesh.None, 0, start, 0);
        _open.Enqueue(first, 0);

        while (_open.TryDequeue(out var triangle, out _) && triangle != last)
        {
            if (_visits[triangle].Closed)
                continue;

            _visits[triangle].Closed = true;
            for (var edge = 0; edge < 3; edge++)
                Leave(triangle, edge, goal);
        }
    }

    void Leave(int triangle, int edge, Vector2 goal)
    {
        var next = mesh.Neighbour(triangle, edge);
        if (next == NavMesh.None)
            return;

        ref var known = ref _visits[next];
        var seen = known.Search == _search;
        if (seen && known.Closed)
            return;

        var here = _visits[triangle];
        var entry = Crossing(here.Entry, goal, mesh.Triangles[triangle].Edge(edge));
        var cost = here.Cost + Vector2.Distance(here.Entry, entry);
        var estimate = cost + Vector2.Distance(entry, goal);
        if (seen && estimate >= known.Cost + Vector2.Distance(known.Entry, goal))
            return;

        known = new Visit(_search, triangle, edge, entry, cost);
        _open.Enqueue(next, estimate);
    }

    /// <summary>
    /// The point of a portal that makes the least detour between two points. Midpoints would give ways up to 80 % too long.
    /// </summary>
    static Vector2 Crossing(Vector2 from, Vector2 to, (Vector2 Left, Vector2 Right) portal)
    {
        var along = portal.Right - portal.Left;
        var before = Math.Abs(Vector2.Cross(along, from - portal.Left));
        var after = Math.Abs(Vector2.Cross(along, to - portal.Left));
        var crossing = before + after == 0 ? from : Vector2.Lerp(from, to, before / (before + after));
        return GroundPlane.NearestOnSegment(crossing, portal.Left, portal.Right);
    }

    void CollectPortals(int last, Vector2 goal)
    {
        _portals.Clear();
        _portals.Add((goal, goal));
        for (var visit = _visits[last]; visit.From != NavMesh.None; visit = _visits[visit.From])
            _portals.Add(mesh.Triangles[visit.From].Edge(visit.Edge));
        _portals.Reverse();
    }

    /// <summary>Narrows a funnel from the last corner through the portals; where one side crosses the other, the way bends.</summary>
    void PullTaut(Vector3 start, List<Vector3> corners)
    {
        corners.Add(start);
        var apex = start.XZ;
        var (left, right) = (apex, apex);
        var (leftAt, rightAt) = (0, 0);

        for (var at = 0; at < _portals.Count; at++)
        {
            var portal = _portals[at];

            // A portal on which the apex lies narrows nothing, and rounding would decide which of its ends is the left one.
            if (Vector2.DistanceSquared(apex, GroundPlane.NearestOnSegment(apex, portal.Left, portal.Right)) < 1e-8f)
                continue;

            if (Vector2.Cross(right - apex, portal.Right - apex) >= 0)
            {
                if (Vector2.Cross(left - apex, portal.Right - apex) > 0)
                {
                    at = BendAt(left, leftAt);
                    continue;
                }
                (right, rightAt) = (portal.Right, at);
            }

            if (Vector2.Cross(left - apex, portal.Left - apex) <= 0)
            {
                if (Vector2.Cross(right - apex, portal.Left - apex) < 0)
                {
                    at = BendAt(right, rightAt);
                    continue;
                }
                (left, leftAt) = (portal.Left, at);
            }
        }

        int BendAt(Vector2 corner, int portal)
        {
            corners.Add(corner.AtHeight(start.Y));
            apex = left = right = corner;
            leftAt = rightAt = portal;
            return portal;
        }
    }
}
