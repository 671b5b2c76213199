using System.Collections.Concurrent;

namespace Zarvel.Content;

/// <summary>The walkable ground of the arenas. A crate counts as an obstacle even while it is shot away, since it comes back.</summary>
public static class ArenaGround
{
    static readonly ConcurrentDictionary<string, NavMesh> Meshes = [];

    public static SceneObject Create(Arena arena) => new("Walkable Ground") { new NavGround(MeshOf(arena)), new NavMeshPathfinding() };

    public static NavMesh MeshOf(Arena arena) => Meshes.GetOrAdd(arena.Name, _ => new NavMeshBuilder().Build(
        [WalkSurface.Rectangle(Vector3.Zero, new Vector2(Arena.Width, Arena.Length))],
        [.. arena.Fittings.Where(fitting => fitting.Kind.Class != KindClass.Scenery).Select(Obstacle)]));

    static WalkObstacle Obstacle(Fitting fitting) =>
        new(fitting.Box.At + Vector3.Up * fitting.Size.Y / 2, fitting.Size / 2, fitting.Box.Turn);
}
