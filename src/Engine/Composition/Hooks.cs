namespace Zarvel.Engine;

/// <summary>
/// Marks a field, property or method that a context fills. A nullable one may stay empty; all others must be bound.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute(string? id = null) : Attribute
{
    public string? Id => id;
}

/// <summary>A service that is told once that its context has started and the objects around it are created.</summary>
public interface IInitialize
{
    void Initialize();
}

/// <summary>A service with work in every frame.</summary>
public interface ITick
{
    void Tick();
}

/// <summary>A service that is told of its context's end after all of them have been disposed.</summary>
public interface ILateDispose
{
    void LateDispose();
}

/// <summary>Makes the bindings of the scene it stands in, or of the copied tree whose root it is on.</summary>
public abstract class Installer : Component
{
    public Context Context { get; internal set; } = null!;

    public abstract void InstallBindings();
}
