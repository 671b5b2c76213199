namespace Zarvel.Engine;

/// <summary>The walkable ground as joined triangles. It never changes, so any number of games may share one.</summary>
public sealed class NavMesh
{
    internal const int None = -1;

    /// <summary>Smaller scraps of ground lie shut in between obstacles: nobody should be sent or snapped there.</summary>
    const float SmallestIsland = 2;

    readonly NavTriangle[] _triangles;
    readonly int[] _neighbours;
    readonly int[] _islands;
    readonly TriangleGrid _grid;

    internal NavMesh(NavTriangle[] triangles)
    {
        _triangles = WithoutScraps(triangles);
        _neighbours = Join(_triangles);
        _islands = LabelIslands(_neighbours);
        _grid = new TriangleGrid(_triangles);
    }

    /// <summary>A mesh without any ground.</summary>
    public static NavMesh Empty { get; } = new([]);

    /// <summary>The number of pieces of ground between which no way leads.</summary>
    public int IslandCount => _islands.Distinct().Count();

    internal ReadOnlySpan<NavTriangle> Triangles => _triangles;

    internal int Neighbour(int triangle, int edge) => _neighbours[3 * triangle + edge];

    internal int IslandOf(int triangle) => _islands[triangle];

    /// <summary>Finds the walkable point nearest to <paramref name="point"/>, if one lies within the radius.</summary>
    public bool Nearest(Vector3 point, float radius, out Vector3 found) => Locate(point, radius, None, out found) != None;

    /// <summary>Whether there is ground, at any height, under this spot.</summary>
    internal bool Covers(Vector2 spot)
    {
        var (column, row) = _grid.CellOf(spot);
        foreach (var index in _grid[column, row])
        {
            if (_triangles[index].Contains(spot))
                return true;
        }
        return false;
    }

    /// <summary>The triangle of the nearest point, on the given island or on any.</summary>
    internal int Locate(Vector3 point, float radius, int island, out Vector3 found)
    {
        var spot = point.XZ;
        var (column, row) = _grid.CellOf(spot);
        var best = None;
        var bestSquared = radius * radius;
        var nearest = point;

        var rings = Math.Max(_grid.Columns, _grid.Rows);
        for (var ring = 0; ring < rings && bestSquared > 0; ring++)
        {
            var leastAway = Math.Max(0, ring - 1) * TriangleGrid.CellSize;
            if (leastAway * leastAway > bestSquared)
                break;

            for (var z = Math.Max(0, row - ring); z <= Math.Min(_grid.Rows - 1, row + ring); z++)
            {
                var stride = Math.Abs(z - row) == ring ? 1 : 2 * ring;
                for (var x = column - ring; x <= column + ring; x += stride)
                    Search(x, z);
            }
        }

        found = nearest;
        return best;

        void Search(int x, int z)
        {
            if (x < 0 || x >= _grid.Columns)
                return;

            foreach (var index in _grid[x, z])
            {
                if (island != None && _islands[index] != island)
                    continue;

                var candidate = _triangles[index].Nearest(spot).AtHeight(_triangles[index].Height);
                var squared = Vector3.DistanceSquared(candidate, point);
                if (squared <= bestSquared)
                    (best, bestSquared, nearest) = (index, squared, candidate);
            }
        }
    }

    static NavTriangle[] WithoutScraps(NavTriangle[] triangles) =>
    [
        .. triangles.Zip(LabelIslands(Join(triangles)))
            .GroupBy(entry => entry.Second, entry => entry.First)
            .Where(island => island.Sum(triangle => triangle.Area) >= SmallestIsland)
            .SelectMany(island => island),
    ];

    static int[] Join(NavTriangle[] triangles)
    {
        var neighbours = new int[3 * triangles.Length];
        Array.Fill(neighbours, None);
        var open = new Dictionary<(Vector2 Left, Vector2 Right, float Height), int>();
        for (var slot = 0; slot < neighbours.Length; slot++)
        {
            var triangle = triangles[slot / 3];
            var (left, right) = triangle.Edge(slot % 3);
            if (open.Remove((right, left, triangle.Height), out var opposite))
                (neighbours[slot], neighbours[opposite]) = (opposite / 3, slot / 3);
            else
                open[(left, right, triangle.Height)] = slot;
        }
        return neighbours;
    }

    /// <summary>Labels each triangle with the first triangle of its island.</summary>
    static int[] LabelIslands(int[] neighbours)
    {
        var islands = new int[neighbours.Length / 3];
        Array.Fill(islands, None);
        var reached = new Stack<int>();
        for (var first = 0; first < islands.Length; first++)
        {
            reached.Push(first);
            while (reached.TryPop(out var triangle))
            {
                if (triangle == None || islands[triangle] != None)
                    continue;

                islands[triangle] = first;
                for (var edge = 0; edge < 3; edge++)
                    reached.Push(neighbours[3 * triangle + edge]);
            }
        }
        return islands;
    }
}
