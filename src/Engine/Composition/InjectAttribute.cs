namespace Zarvel.Engine;

/// <summary>
/// Marks a field, property or method that a context fills. A nullable one may stay empty; all others must be bound.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute(string? id = null) : Attribute
{
    public string? Id => id;
}
