using System.Collections.Concurrent;

namespace Zarvel.Content;

/// <summary>The walkable ground of the arenas. A crate counts as an obstacle even while it is shot away, since it comes back.</summary>
public static class ArenaGround
{
    static readonly ConcurrentDictionary<string, NavMesh> Meshes = [];

    public static SceneObject Create(Arena arena) => Holding(MeshOf(arena));

    /// <summary>For a place that is no arena, with a floor of that size about the origin.</summary>
    public static SceneObject Create(string place, Vector2 size, IEnumerable<Fitting> fittings) => Holding(MeshOf(place, size, fittings));

    public static NavMesh MeshOf(Arena arena) => MeshOf(arena.Name, new Vector2(Arena.Width, Arena.Length), arena.Fittings);

    static SceneObject Holding(NavMesh mesh) => new("Walkable Ground") { new NavGround(mesh), new NavMeshPathfinding() };

    static NavMesh MeshOf(string place, Vector2 size, IEnumerable<Fitting> fittings) => Meshes.GetOrAdd(place, _ =>
        new NavMeshBuilder().Build(
            [WalkSurface.Rectangle(Vector3.Zero, size)],
            [.. fittings.Where(fitting => fitting.Kind.Class != KindClass.Scenery).Select(Obstacle)]));

    static WalkObstacle Obstacle(Fitting fitting) =>
        new(fitting.Box.At + Vector3.Up * fitting.Size.Y / 2, fitting.Size / 2, fitting.Box.Turn);
}
