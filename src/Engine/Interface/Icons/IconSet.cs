namespace Zarvel.Engine;

/// <summary>The icons that pictures and labels of the running app can name, in any case of letters.</summary>
public sealed class IconSet
{
    readonly Dictionary<string, IconShape> _shapes = new(StringComparer.OrdinalIgnoreCase);

    public static IconSet Current => App.Current.One<IconSet>();

    public IReadOnlyCollection<IconShape> All => _shapes.Values;

    public void Add(IEnumerable<IconShape> shapes)
    {
        foreach (var shape in shapes)
            _shapes[shape.Name] = shape;
    }

    public IconShape? Find(ReadOnlySpan<char> name) =>
        _shapes.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var shape) ? shape : null;
}
