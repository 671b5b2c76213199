using Zarvel.Game.Standalone.GridPaths;
using Agent = Zarvel.Game.Standalone.GridPaths.Agent;

namespace Zarvel.Content.Standalone;

/// <summary>A board on which to try the grid's path finder: a left click blocks a tile, a right click sends the ball there.</summary>
public static class GridDemo
{
    /// <summary>The far row first; # is blocked.</summary>
    static readonly string[] Plan =
    [
        "............",
        "..####..#...",
        ".....#..#...",
        "###..#..###.",
        ".....#......",
        "..####..##..",
        "........#...",
        "...#....#...",
    ];

    static readonly Mesh Slab = Painted(mesh => mesh.Box(new(0.94f, 0.1f, 0.94f), bevel: 0.02f), 0x8391B5);
    static readonly Mesh Block = Painted(mesh => mesh.Box(new(0.9f, 0.6f, 0.9f), bevel: 0.06f), 0xFF9F2E);
    static readonly Mesh Ball = Painted(mesh => mesh.Ball(new(0.7f), sides: 16), 0x2F7DFF);

    public static RoomCamera View { get; } = new("Above", At: new(5.5f, 9.5f, -2.5f), To: new(5.5f, 0, 3), Fov: 50);

    public static SceneObject Create()
    {
        var (width, depth) = (Plan[0].Length, Plan.Length);
        List<(int X, int Y, int Z)> cells = [.. from x in Enumerable.Range(0, width) from z in Enumerable.Range(0, depth) select (x, 0, z)];
        var finder = new PathfindingManager();
        finder.CreateMap((width, depth), cells.Where(IsBlocked));

        var agent = new Agent { MoveSpeed = 0.1f };
        var board = new SceneObject("Grid")
        {
            new Atmosphere(new() { ShadowReach = width }),
            new MouseInputHandler { Agent = agent, PathfindingManager = finder },
            new SceneObject("Agent") { new Renderer { Mesh = Ball }, agent },
        };
        agent.SceneObject.LocalPosition = new(0, 0.4f, 0);
        cells.ForEach(cell => board.Add(TileAt(cell)));
        return board;
    }

    static bool IsBlocked((int X, int Y, int Z) cell) => Plan[^(cell.Z + 1)][cell.X] == '#';

    static SceneObject TileAt((int X, int Y, int Z) cell)
    {
        var tile = new SceneObject("Tile") { Layer = GameLayers.Tile, LocalPosition = new(cell.X, 0, cell.Z) };
        var obstacle = tile.Add(new SceneObject("Obstacle") { LocalPosition = new(0, 0.35f, 0) });
        obstacle.Add(new Renderer { Mesh = Block });
        tile.Add(new Renderer { Mesh = Slab });
        tile.Add(new Collider { Half = new(0.5f, 0.05f, 0.5f) });
        tile.Add(new Tile { IsBlocked = IsBlocked(cell), Obstacle = obstacle });
        return tile;
    }

    static Mesh Painted(Action<MeshBuilder> draw, uint rgb) => new(mesh =>
    {
        mesh.Coat = new(Colour.Hex(rgb).Rgb);
        draw(mesh);
    });
}
