namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>One cell of a grid, with what the latest search has found out about it. Its y runs along the world's z.</summary>
public sealed class Node(Node[,] nodes, int x, int y) : IComparable<Node>
{
    public int X => x;

    public int Y => y;

    public Vector3 WorldPosition => new(x, 0, y);

    public bool IsBlocked { get; set; }

    /// <summary>Of the way from the search's start to here.</summary>
    public int ToCost { get; set; }

    /// <summary>Of the way from here to the destination, as estimated.</summary>
    public int FromCost { get; set; }

    public int Cost => ToCost + FromCost;

    /// <summary>Where the leg that ends here begins.</summary>
    public Node? From { get; set; }

    public int LastHeapIndex { get; set; }

    /// <summary>Positive when this node is the cheaper one, or as cheap and nearer to the destination.</summary>
    public int CompareTo(Node? other) => other is null ? -1 : (other.Cost, other.FromCost).CompareTo((Cost, FromCost));

    public Point4 GetContainingPoints() => new(new(nodes, x, y), new(nodes, x + 1, y), new(nodes, x, y + 1), new(nodes, x + 1, y + 1));

    /// <summary>Whether the whole cell could slide to the other one without passing over a blocked one.</summary>
    public bool IsLineOfSight(Node end)
    {
        if (x == end.X || y == end.Y)
            return IsStraightLineOpen(end);

        var (corners, endCorners) = (GetContainingPoints(), end.GetContainingPoints());
        for (var i = 0; i < Point4.Count; i++)
        {
            if (!corners[i].IsLineOfSight(endCorners[i]))
                return false;
        }
        return true;
    }

    bool IsStraightLineOpen(Node end)
    {
        var node = this;
        while (!node.IsBlocked && node != end)
            node = nodes[node.X + MyMathf.Sign(end.X - x), node.Y + MyMathf.Sign(end.Y - y)];
        return !node.IsBlocked;
    }
}
