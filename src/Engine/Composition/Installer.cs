namespace Zarvel.Engine;

/// <summary>Makes the bindings of the scene it stands in, or of the copied tree whose root it is on.</summary>
public abstract class Installer : Component
{
    public Context Context { get; internal set; } = null!;

    public abstract void InstallBindings();
}
