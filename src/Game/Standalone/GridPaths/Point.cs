namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>A corner of a grid's cells: the cell (x, y) reaches from the corner (x, y) to the corner (x + 1, y + 1).</summary>
public readonly record struct Point(Node[,] Nodes, int X, int Y)
{
    /// <summary>Whether no cell that the line runs through is blocked. Those that it only touches do not count.</summary>
    public bool IsLineOfSight(Point end) => Math.Abs(end.X - X) > Math.Abs(end.Y - Y)
        ? IsOpen(X, Y, end.X - X, end.Y - Y, alongX: true)
        : IsOpen(Y, X, end.Y - Y, end.X - X, alongX: false);

    /// <summary>Walks along the line's longer axis, on which each step passes through one cell or two.</summary>
    bool IsOpen(int along, int across, int length, int rise, bool alongX)
    {
        var (steps, direction) = (Math.Abs(length), MyMathf.Sign(length));
        for (var step = 0; step < steps; step++)
        {
            var cell = along + step * direction + Math.Min(direction, 0);
            var enters = across + (float)(step * rise) / steps;
            var leaves = across + (float)((step + 1) * rise) / steps;
            var (lower, upper) = ((int)Math.Min(enters, leaves), (int)Math.Max(enters, leaves));
            var passesTwo = lower != upper && !MyMathf.IsInt(enters) && !MyMathf.IsInt(leaves);
            if (IsBlocked(cell, lower, alongX) || (passesTwo && IsBlocked(cell, upper, alongX)))
                return false;
        }
        return true;
    }

    bool IsBlocked(int along, int across, bool alongX) => (alongX ? Nodes[along, across] : Nodes[across, along]).IsBlocked;
}

/// <summary>The four corners of a cell.</summary>
public record struct Point4(Point Point0, Point Point1, Point Point2, Point Point3)
{
    public const int Count = 4;

    public Point this[int index]
    {
        readonly get => index switch { 0 => Point0, 1 => Point1, 2 => Point2, 3 => Point3, _ => throw OutOfRange(index) };
        set => this = index switch
        {
            0 => this with { Point0 = value },
            1 => this with { Point1 = value },
            2 => this with { Point2 = value },
            3 => this with { Point3 = value },
            _ => throw OutOfRange(index),
        };
    }

    static InvalidOperationException OutOfRange(int index) => new($"Point index out of range{index}");
}
