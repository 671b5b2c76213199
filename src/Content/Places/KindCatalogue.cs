namespace Zarvel.Content;

/// <summary>The kinds and colours from which all arenas, or all rooms, are made.</summary>
sealed class KindCatalogue(Dictionary<string, Kind> kinds, Palette palette)
{
    static readonly Lazy<KindCatalogue> LazyRooms = new(() => Read("rooms", new Palette(new Dictionary<string, string>())));
    static readonly Lazy<KindCatalogue> LazyArenas = new(() => Read("arenas", Rooms.Palette));

    public static KindCatalogue Rooms => LazyRooms.Value;

    public static KindCatalogue Arenas => LazyArenas.Value;

    public Palette Palette => palette;

    /// <summary>The names of the places in a folder of the data.</summary>
    public static IEnumerable<string> PlacesIn(string folder) => Directory.GetFiles(Path.Combine(DataFiles.Folder, folder), "*.json")
        .Select(file => Path.GetFileNameWithoutExtension(file)).Except(["colours"]).Order();

    /// <summary>The things that an entry stands for, with its copies, its stack and its mirror image.</summary>
    /// <exception cref="DataException">The entry names an unknown kind or colour.</exception>
    public IEnumerable<Fitting> Fit(PlacedBox box, string file)
    {
        if (!kinds.TryGetValue(box.Kind, out var kind))
            throw new DataException(file, $"the box at {box.At}", $"expected a kind of kinds.txt, found \"{box.Kind}\".");
        if (new[] { box.Colour, box.Light, box.Top }.FirstOrDefault(role => role is not null && !palette.Knows(role)) is { } unknown)
            throw new DataException(file, $"{box.Kind} at {box.At}", $"expected a colour of colours.json or RRGGBB, found \"{unknown}\".");

        var storey = Vector3.UnitY * (box.Size ?? kind.UsualSize).Y;
        return
            from copy in Enumerable.Range(0, box.Copies)
            from level in Enumerable.Range(0, box.Stack)
            let placed = box with { At = box.At + box.Step * copy + storey * level }
            from image in box.Mirror ? [placed, Mirrored(placed)] : new[] { placed }
            select new Fitting(kind, image);
    }

    static PlacedBox Mirrored(PlacedBox box) =>
        box with { At = box.At with { X = -box.At.X }, Turn = -box.Turn, Tilt = box.Tilt with { Y = -box.Tilt.Y } };

    static KindCatalogue Read(string folder, Palette inherited)
    {
        var palette = inherited.With(Values.File<Dictionary<string, string>>($"{folder}/colours.json"));
        var file = $"{folder}/kinds.txt";
        var kinds = KindReader.Read(file, DataFiles.Text(file), palette);
        foreach (var kind in PlainKinds.All)
            kinds.TryAdd(kind.Name, kind);

        return new(kinds, palette);
    }
}
