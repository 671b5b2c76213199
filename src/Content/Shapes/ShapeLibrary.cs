using System.Collections.Concurrent;

namespace Zarvel.Content;

/// <summary>Every hero, gun and prop of the shape files. Each is read once and shared.</summary>
public static class ShapeLibrary
{
    const string Common = "fighter-parts.txt";

    static readonly Lazy<ShapeSheet> HeroSheet = new(() => Read(Common, "hero-parts.txt"));
    static readonly Lazy<ShapeSheet> ThingSheet = new(() => Read(Common, "weapon-parts.txt", "prop-parts.txt"));
    static readonly ConcurrentDictionary<string, HeroShape> Heroes = [];
    static readonly ConcurrentDictionary<string, ThingShape> Things = [];

    /// <summary>
    /// The names of all guns and props; the shared pieces, whose lines belong to the caller's group ".", are not among them.
    /// </summary>
    public static IEnumerable<string> ThingNames =>
        ThingSheet.Value.Names.Where(name =>
            ThingSheet.Value.Section(name) is [var first, ..] && first.File != Common && first.Words[0][0] != '.');

    /// <param name="look">A hero's id, or "id_skin".</param>
    public static HeroShape Hero(string look) => Heroes.GetOrAdd(look, static name => new HeroShape(HeroSheet.Value, name));

    public static ThingShape Thing(string name) => Things.GetOrAdd(name, static name => new ThingShape(ThingSheet.Value, name));

    /// <summary>
    /// Builds what a match draws, so that no frame stalls when a hero or a gun first comes into view. Any thread may call it.
    /// </summary>
    public static void BuildMatchMeshes(string[] looks)
    {
        var gunParts = ThingNames.Select(Thing).Where(thing => thing.Muzzle is not null).SelectMany(gun => gun.Groups).ToList();
        foreach (var detail in new[] { Detail.Near, Detail.Far, Detail.Plain })
        {
            foreach (var mesh in looks.Select(look => Hero(look).Mesh(detail)).Concat(gunParts.Select(part => part.Mesh(detail))))
                _ = mesh.Bounds;
        }
    }

    static ShapeSheet Read(params string[] files) => new(files.SelectMany(NotationLine.Read));
}
