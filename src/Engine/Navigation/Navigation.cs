namespace Zarvel.Engine;

/// <summary>Questions about the walkable ground of the running game, which a <see cref="NavGround"/> in the scene provides.</summary>
public static class Navigation
{
    /// <summary>The mesh in force; an empty one while no scene has ground.</summary>
    public static NavMesh Mesh => Finder.Mesh;

    internal static PathFinder Finder
    {
        get => App.Current.One<State>().Finder;
        set => App.Current.One<State>().Finder = value;
    }

    /// <inheritdoc cref="NavMesh.Nearest"/>
    public static bool Nearest(Vector3 point, float radius, out Vector3 found) => Mesh.Nearest(point, radius, out found);

    /// <inheritdoc cref="PathFinder.Find"/>
    public static PathResult Path(Vector3 from, Vector3 to, List<Vector3> corners) => Finder.Find(from, to, corners);

    sealed class State
    {
        public PathFinder Finder { get; set; } = new(NavMesh.Empty);
    }
}
