namespace Zarvel.Engine;

/// <summary>
/// Marks a field, property or method that a context fills. A nullable one may stay empty; all others must be bound.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute(string? id = null) : Attribute
{
    public string? Id => id;

    /// <summary>
    /// On a networked object: filled only on the client that owns it, just before the authority hooks. For a player's own things,
    /// such as his camera and his profile, which a server does not have.
    /// </summary>
    public bool ForOwner { get; init; }
}
