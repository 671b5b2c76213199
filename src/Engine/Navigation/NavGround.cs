namespace Zarvel.Engine;

/// <summary>Makes a mesh the game's walkable ground for as long as this component exists.</summary>
public sealed class NavGround(NavMesh mesh) : Component
{
    protected override void OnCreated() => Navigation.Finder = new PathFinder(mesh);

    protected override void OnDestroyed()
    {
        if (Navigation.Mesh == mesh)
            Navigation.Finder = new PathFinder(NavMesh.Empty);
    }
}
