namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>The bounds of an arena of unit cells, whose centres lie on whole coordinates from 0 on.</summary>
public sealed class Map : Component
{
    /// <summary>The cells along the world's x and z.</summary>
    public required (int X, int Y) MapDimensions { get; init; }

    public bool IsPointInMapBounds(Vector3 point) =>
        point.X >= 0 && point.X <= MapDimensions.X - 1 && point.Z >= 0 && point.Z <= MapDimensions.Y - 1;

    /// <summary>The lines between the cells, for a tool to draw.</summary>
    public static List<(Vector3 From, Vector3 To)> DrawGrid((int X, int Y) grid) =>
    [
        .. Enumerable.Range(0, grid.X + 1).Select(x => (Corner(x, 0), Corner(x, grid.Y))),
        .. Enumerable.Range(0, grid.Y + 1).Select(z => (Corner(0, z), Corner(grid.X, z))),
    ];

    static Vector3 Corner(int x, int z) => new Vector3(x, 0, z) - new Vector3(0.5f);
}

/// <summary>The layout of an arena of cells.</summary>
public sealed record MapDataAsset(Vector2 MapDimensions, IReadOnlyList<Vector3> SpawnPoints, IReadOnlyList<Vector3> WallPoints);

/// <summary>How the cubes of an arena of cells come back.</summary>
public sealed record MapSettingsSO
{
    public bool UseCustumPositions { get; init; }
    public float CubeRegenertaionTime { get; init; }
    public float CubeSpawnPositionOffset { get; init; }
    public float CubeSpawnedDropTime { get; init; } = 0.3f;
}
