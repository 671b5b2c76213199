/*
 * Files triangles under the unit squares they reach, so that a search tests only those near a
 * spot. The constructor measures the bounds, then enters each index through CellsUnder; nothing
 * changes afterwards. Callers turn a point into a cell with CellOf and read indices into the
 * constructor's list, where one triangle may stand in several cells.
 */
namespace Zarvel.Engine;

/// <summary>Tells which triangles reach into each square of the ground.</summary>
sealed class TriangleGrid
{
    public const float CellSize = 1;

    readonly Vector2 _origin;
    readonly int[][] _cells;

    public TriangleGrid(IReadOnlyList<NavTriangle> triangles)
    {
        // Without triangles, origin and size are zero, which leaves one empty cell to look up.
        _origin = triangles.Select(Low).DefaultIfEmpty().Aggregate(Vector2.Min);
        var size = triangles.Select(High).DefaultIfEmpty().Aggregate(Vector2.Max) - _origin;
        // The extra column holds the far edge: width 3 gives 4 columns, and x = 3 lands in column
        // 3.
        Columns = (int)(size.X / CellSize) + 1;
        Rows = (int)(size.Y / CellSize) + 1;

        // CellsUnder needs the origin, Columns and Rows, so they are set before.
        var byCell = Enumerable.Range(0, triangles.Count)
            .SelectMany(index => CellsUnder(triangles[index]), (index, cell) => (index, cell))
            .ToLookup(entry => entry.cell, entry => entry.index);
        _cells = [.. Enumerable.Range(0, Columns * Rows).Select(cell => byCell[cell].ToArray())];
    }

    public int Columns { get; }

    public int Rows { get; }

    public ReadOnlySpan<int> this[int column, int row] => _cells[row * Columns + column];

    /// <summary>The cell that holds the point, or the nearest one for a point outside.</summary>
    public (int Column, int Row) CellOf(Vector2 point)
    {
        var cell = (point - _origin) / CellSize;
        return (Math.Clamp((int)cell.X, 0, Columns - 1), Math.Clamp((int)cell.Y, 0, Rows - 1));
    }

    IEnumerable<int> CellsUnder(NavTriangle triangle)
    {
        // Slightly above √0.5 ≈ 0.7071, so the circle encloses the square: a triangle reaching in
        // is not missed, though one just outside may be listed.
        const float halfDiagonal = 0.71f * CellSize;
        var first = CellOf(Low(triangle));
        var last = CellOf(High(triangle));
        for (var row = first.Row; row <= last.Row; row++)
        {
            for (var column = first.Column; column <= last.Column; column++)
            {
                var middle = _origin + new Vector2(column + 0.5f, row + 0.5f) * CellSize;
                if (Vector2.Distance(middle, triangle.Nearest(middle)) <= halfDiagonal)
                    yield return row * Columns + column;
            }
        }
    }

    static Vector2 Low(NavTriangle triangle) => Vector2.Min(Vector2.Min(triangle.A, triangle.B), triangle.C);

    static Vector2 High(NavTriangle triangle) => Vector2.Max(Vector2.Max(triangle.A, triangle.B), triangle.C);
}
