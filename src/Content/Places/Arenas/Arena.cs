using System.Collections.Concurrent;

namespace Zarvel.Content;

/// <summary>
/// A whole arena. Its file holds one half; every entry there has a twin, half a turn about the middle, so no arena is unfair.
/// </summary>
public sealed class Arena
{
    public const int ZoneCount = 9;
    public const float ZoneDepth = 10;
    public const float Width = 20;
    public const float Length = ZoneCount * ZoneDepth;

    static readonly Lazy<Arena[]> LazyAll = new(() =>
        [.. KindCatalogue.PlacesIn("arenas").Select(name => Read($"arenas/{name}.json"))]);

    readonly ConcurrentDictionary<(Kind, Vector3 Size, bool Fine), Mesh> _meshes = new();
    readonly ArenaFile _file;

    internal Arena(ArenaFile file, string fileName)
    {
        Check(file, fileName);
        _file = file;
        var half = file.Zones[..^1];
        Zones = [.. half, file.Zones[^1].WithOwnTwin(), .. Enumerable.Reverse(half).Select(zone => zone.Twin())];
        Fittings = [.. PlaceBoxes().SelectMany(box => KindCatalogue.Arenas.Fit(box, fileName)).Select(InItsZone)];
        Marks = [.. file.Floor.SelectMany(WithTwin).SelectMany(InEachZone)];
        Palette = KindCatalogue.Arenas.Palette.With(file.Colours);
        Picture = new(() => ArenaPicture.Make(this));
    }

    public static IReadOnlyList<Arena> All => LazyAll.Value;

    public string Name => _file.Name;

    /// <summary>A sentence or two for the player.</summary>
    public string About => _file.About;

    /// <summary>The path of its scene for each game mode.</summary>
    public IReadOnlyDictionary<string, string> Scenes => _file.Scenes;

    public Lighting Lighting => _file.Lighting;

    public ArenaFixtures Fixtures => _file.Fixtures;

    /// <summary>All nine, from team 1's base.</summary>
    public IReadOnlyList<ArenaZone> Zones { get; }

    /// <summary>Everything that stands in and around it.</summary>
    public IReadOnlyList<Fitting> Fittings { get; }

    /// <summary>All paint on its floor, from the arena's middle.</summary>
    public IReadOnlyList<FloorMark> Marks { get; }

    internal float FloorTile => _file.FloorTile;

    internal Palette Palette { get; }

    internal Lazy<SceneryPicture> Picture { get; }

    public static Arena Named(string name) => All.FirstOrDefault(arena => arena.Name == name)
        ?? throw new ArgumentException($"There is no arena {name}. Choose one of {string.Join(", ", All.Select(arena => arena.Name))}.");

    public static IReadOnlyList<Arena> With(string mode) => [.. All.Where(arena => arena.Scenes.ContainsKey(mode))];

    /// <summary>How a pillar mode divides the arena, from team 1's end to team 2's.</summary>
    public IReadOnlyList<ArenaSection> SectionsFor(string mode) =>
        _file.Sections.GetValueOrDefault(mode) is [.. var half, var middle] && middle.Twin() == middle
            ? [.. half, middle, .. Enumerable.Reverse(half).Select(section => section.Twin())]
            : throw new DataException($"arenas/{Name}.json", $"Sections.{mode}", "expected a list whose last section is its own twin.");

    public static Vector3 MiddleOf(int zone) => new(0, 0, (zone - ZoneCount / 2) * ZoneDepth);

    /// <summary>The zone at this z, or the base nearest to it.</summary>
    public static int ZoneAt(float z) => Math.Clamp((int)MathF.Floor(z / ZoneDepth + ZoneCount / 2f), 0, ZoneCount - 1);

    /// <summary>Half a turn about the origin.</summary>
    public static Vector3 Turned(Vector3 point) => new(-point.X, point.Y, -point.Z);

    internal static IEnumerable<PlacedBox> TwinsOf(IEnumerable<PlacedBox> boxes) =>
        boxes.Where(box => !box.Alone).Select(box => box with { At = Turned(box.At), Turn = (box.Turn + 180) % 360 });

    /// <summary>The mesh of one thing alone, around the middle of its underside. Things that look alike share it.</summary>
    internal Mesh MeshOf(Fitting fitting, bool fine) => _meshes.GetOrAdd((fitting.Kind, fitting.Size, fine), _ => new Mesh(mesh =>
    {
        var alone = new Fitting(fitting.Kind, new() { Kind = fitting.Kind.Name, Size = fitting.Size });
        new FittingMesh(alone, Palette, fine).AddPieces(mesh);
    }));

    static Arena Read(string file) => new(Values.File<ArenaFile>(file), file);

    IEnumerable<PlacedBox> PlaceBoxes()
    {
        var inZones =
            from zone in Zones
            from box in zone.Boxes.Concat(_file.EveryZone).Concat(TwinsOf(_file.EveryZone))
            select box with { At = zone.Middle + box.At };
        return inZones.Concat(_file.Scenery).Concat(TwinsOf(_file.Scenery));
    }

    static Fitting InItsZone(Fitting fitting) => fitting with { Zone = ZoneAt(fitting.Box.At.Z) };

    static IEnumerable<FloorMark> WithTwin(FloorMark mark) =>
        mark.Alone ? [mark] : [mark, mark with { At = -mark.At, Turn = mark.Turn + 180 }];

    IEnumerable<FloorMark> InEachZone(FloorMark mark) => mark.EachZone
        ? Zones.Where(zone => !zone.IsBase).Select(zone => mark with { At = mark.At + new Vector2(0, zone.Middle.Z) })
        : [mark];

    static void Check(ArenaFile file, string fileName)
    {
        if (!file.Zones.Select(zone => zone.Zone).SequenceEqual(Enumerable.Range(0, ZoneCount / 2 + 1)))
            throw new DataException(fileName, "Zones", $"expected the zones 0 to {ZoneCount / 2} in order.");
        if (file.Zones.FirstOrDefault(zone => zone.ZoneType is not ("Base" or "Zone")) is { } odd)
            throw new DataException(fileName, $"Zones[{odd.Zone}].ZoneType", $"expected Base or Zone, found \"{odd.ZoneType}\".");
        if (file.Floor.FirstOrDefault(mark => mark.Size.Length != mark.SizesNeeded) is { } mark)
            throw new DataException(fileName, $"Size of the {mark.Mark} at {mark.At}", $"expected {mark.SizesNeeded} numbers.");

        var boxes = file.Zones.SelectMany(zone => zone.Boxes);
        if (boxes.FirstOrDefault(box => box is { ActiveFaces.Length: not 4 } or { ActiveFaceCorners.Length: not 4 }) is { } box)
            throw new DataException(fileName, $"{box.Kind} at {box.At}", "expected four faces: front, right, back, left.");
    }
}
