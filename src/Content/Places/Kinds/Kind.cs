namespace Zarvel.Content;

/// <summary>A kind of thing that stands in arenas and rooms: a barrier, a container, a stand.</summary>
public sealed class Kind
{
    readonly Func<PlacedBox, Vector3, IEnumerable<Piece>> _lay;

    internal Kind(string name, KindClass @class, Vector3 usualSize, bool shades, Func<PlacedBox, Vector3, IEnumerable<Piece>> lay)
    {
        (Name, Class, UsualSize, _lay) = (name, @class, usualSize, lay);
        Shades = shades || @class != KindClass.Scenery;
    }

    public string Name { get; }
    public KindClass Class { get; }
    public Vector3 UsualSize { get; }

    /// <summary>Whether it throws a shadow.</summary>
    public bool Shades { get; }

    internal IEnumerable<Piece> Lay(PlacedBox box) => _lay(box, box.Size ?? UsualSize);
}
