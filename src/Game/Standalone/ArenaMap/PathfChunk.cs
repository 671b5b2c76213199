namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>A stretch of a way from cell to cell, at least one cell long.</summary>
public readonly record struct PathfChunk(List<(int X, int Y, int Z)> PATH)
{
    public PathfChunk(IEnumerable<Vector3> points) : this(Utilities.ConvertToVectorInt(points))
    {
    }

    public (int X, int Y, int Z) START => PATH[0];

    public (int X, int Y, int Z) END => PATH[^1];

    public bool Contains(Vector3 pos) => PATH.Contains(Utilities.ConvertToVectorInt(pos));

    /// <summary>A cell that ends one chunk and starts the next is there twice.</summary>
    public static List<Vector3> GetFullPath(IEnumerable<PathfChunk> path) =>
        [.. path.SelectMany(chunk => chunk.PATH).Select(cell => new Vector3(cell.X, cell.Y, cell.Z))];
}
