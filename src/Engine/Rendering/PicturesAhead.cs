namespace Zarvel.Engine;

/// <summary>Portraits that a screen of this scene will show. A window takes them off the list while nobody waits for them yet.</summary>
public sealed class PicturesAhead(IEnumerable<string> names) : Component
{
    public List<string> Names { get; } = [.. names];
}
