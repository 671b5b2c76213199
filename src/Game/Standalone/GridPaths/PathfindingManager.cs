namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>Finds ways of a few straight legs over a grid of unit cells on the floor, never cutting a blocked cell's corner.</summary>
public sealed class PathfindingManager
{
    const int StraightCost = 10;
    const int DiagonalCost = 14;

    Node[,] _nodes = new Node[0, 0];

    /// <summary>How many maps it has created.</summary>
    public int Maps { get; private set; }

    int Width => _nodes.GetLength(0);

    int Height => _nodes.GetLength(1);

    public void CreateMap((int X, int Y) mapDimensions, IEnumerable<(int X, int Y, int Z)> occupiedPositions)
    {
        var occupied = occupiedPositions.ToHashSet();
        _nodes = new Node[mapDimensions.X, mapDimensions.Y];
        for (var x = 0; x < Width; x++)
        {
            for (var y = 0; y < Height; y++)
                _nodes[x, y] = new Node(_nodes, x, y) { IsBlocked = occupied.Contains((x, 0, y)) };
        }
        Maps++;
    }

    /// <summary>For a point outside the grid, the nearest node on its edge.</summary>
    public Node PositionToNode(Vector3 position) => _nodes[IndexOf(position.X, Width), IndexOf(position.Z, Height)];

    public void UpdateNode((int X, int Y) gridPosition, bool isBlocked) => _nodes[gridPosition.X, gridPosition.Y].IsBlocked = isBlocked;

    public List<Node> GetAdjacents(Node node)
    {
        List<Node> adjacents = [];
        for (var x = node.X - 1; x <= node.X + 1; x++)
        {
            for (var y = node.Y - 1; y <= node.Y + 1; y++)
            {
                var (movesX, movesY) = (x != node.X, y != node.Y);
                if (IsOpen(x, y) && (movesX && movesY ? IsOpen(node.X, y) && IsOpen(x, node.Y) : movesX || movesY))
                    adjacents.Add(_nodes[x, y]);
            }
        }
        return adjacents;
    }

    public static int PredictDistanceCost(Node dept, Node dest)
    {
        var (dx, dz) = (Math.Abs(dept.X - dest.X), Math.Abs(dept.Y - dest.Y));
        return DiagonalCost * Math.Min(dx, dz) + StraightCost * Math.Abs(dx - dz);
    }

    /// <summary>The end of each leg. Empty when the destination cannot be reached, or is the start.</summary>
    public List<Vector3> FindPath(Node deptNode, Node destNode)
    {
        Search(deptNode, destNode);
        List<Vector3> path = [];
        for (var node = destNode; node.From is not null; node = node.From)
            path.Add(node.WorldPosition);
        path.Reverse();
        return path;
    }

    public bool CheckPathExist(Node deptNode, Node destNode) => FindPath(deptNode, destNode).Count > 0;

    /// <summary>Takes out every node whose neighbours in the list see each other.</summary>
    public static void SmoothingPath(List<Node> path)
    {
        for (var i = 1; i < path.Count - 1;)
        {
            if (path[i - 1].IsLineOfSight(path[i + 1]))
                path.RemoveAt(i);
            else
                i++;
        }
    }

    /// <summary>What earlier searches left on the nodes does no harm: each on the destination's chain gets its parent anew.</summary>
    void Search(Node start, Node destination)
    {
        var open = new NodeHeap(capacity: 4);
        HashSet<Node> closed = [];
        (start.ToCost, start.FromCost, start.From, destination.From) = (0, 0, null, null);
        open.Add(start);
        while (open.Count > 0 && open.Pop() is var node && node != destination)
        {
            closed.Add(node);
            foreach (var next in GetAdjacents(node))
            {
                if (!closed.Contains(next))
                    Offer(next, parent: node.From is { } before && before.IsLineOfSight(next) ? before : node);
            }
        }

        void Offer(Node node, Node parent)
        {
            var cost = parent.ToCost + PredictDistanceCost(parent, node);
            var known = open.Contains(node);
            if (known && cost >= node.ToCost)
                return;

            (node.ToCost, node.FromCost, node.From) = (cost, PredictDistanceCost(node, destination), parent);
            if (known)
                open.UpdateItem(node);
            else
                open.Add(node);
        }
    }

    bool IsOpen(int x, int y) => x >= 0 && x < Width && y >= 0 && y < Height && !_nodes[x, y].IsBlocked;

    static int IndexOf(float coordinate, int cells) => float.IsFinite(coordinate) ? Math.Clamp((int)coordinate, 0, cells - 1) : 0;
}
