using System.Collections.Concurrent;

namespace Zarvel.Content;

/// <summary>A place between matches, as its file describes it: what stands there, its light, and its spots and cameras.</summary>
public sealed record Room
{
    static readonly ConcurrentDictionary<string, Room> Known = new();

    Lazy<SceneryPicture> _picture = null!;

    /// <summary>The path of the scene that it belongs to.</summary>
    public required string Scene { get; init; }

    /// <summary>The rooms that are seen with it.</summary>
    public string[] Include { get; init; } = [];

    public Lighting? Lighting { get; init; }
    public PlacedBox[] Boxes { get; init; } = [];
    public RoomLamp[] Lamps { get; init; } = [];

    /// <summary>The lamp on whoever is chosen, from his spot.</summary>
    public RoomLamp? SelectionLamp { get; init; }

    public RoomSpot[] Spots { get; init; } = [];
    public RoomCamera[] Cameras { get; init; } = [];
    public RoomThing[] Things { get; init; } = [];
    public RoomEmitter[] Emitters { get; init; } = [];
    public RoomZone[] Zones { get; init; } = [];
    public RoomStation[] Stations { get; init; } = [];
    public RoomFilm[] Timelines { get; init; } = [];

    /// <summary>The name of its file, such as "base-room".</summary>
    public string Name { get; private set; } = "";

    /// <summary>Its scenery, made at the first request, on any thread.</summary>
    public SceneryPicture Picture => _picture.Value;

    public static IEnumerable<string> Names => KindCatalogue.PlacesIn("rooms");

    public static Room Named(string name) => Known.GetOrAdd(name, Read);

    public RoomSpot Spot(string name) => Array.Find(Spots, spot => spot.Name == name) ?? throw Missing(nameof(Spots), name);

    public RoomCamera Camera(string name) => Array.Find(Cameras, camera => camera.Name == name) ?? throw Missing(nameof(Cameras), name);

    public RoomFilm Film(string name) => Array.Find(Timelines, film => film.Name == name) ?? throw Missing(nameof(Timelines), name);

    /// <summary>
    /// An object with the room's scenery, light, lamps and confetti. Cameras, fighters and things are the scene's to add.
    /// </summary>
    /// <param name="withIncluded">False for a room that is loaded into a scene which shows its surroundings already.</param>
    public SceneObject Create(bool withIncluded = true)
    {
        var root = new SceneObject(Name);
        foreach (var room in withIncluded ? WithIncluded().DistinctBy(room => room.Name) : [this])
            room.Furnish(root);
        if (Lighting is not null)
            root.Add(new Atmosphere(Lighting));

        return root;
    }

    /// <summary>This room and all that are seen with it.</summary>
    public IEnumerable<Room> WithIncluded() => Include.SelectMany(name => Named(name).WithIncluded()).Prepend(this);

    void Furnish(SceneObject root)
    {
        if (Boxes.Length > 0)
            root.Add(new Scenery(_picture));
        foreach (var lamp in Lamps.SelectMany(lamp => lamp.WithCopies()))
            root.Add(lamp.Create());
        foreach (var emitter in Emitters)
            root.Add(emitter.Create());
    }

    static Room Read(string name)
    {
        var file = $"rooms/{name}.json";
        var room = Values.File<Room>(file);
        var scenery = new SceneryBuilder([.. room.Boxes.SelectMany(box => KindCatalogue.Rooms.Fit(box, file))], KindCatalogue.Rooms.Palette)
        {
            // A room without a light of its own is only ever seen from another one.
            IsOnStage = at => room.Lighting is not null || at.Length() < 18,
            Lamps = [.. room.Lamps.SelectMany(lamp => lamp.WithCopies())],
        };
        return room with { Name = name, _picture = new(scenery.Build) };
    }

    DataException Missing(string list, string name) => new($"rooms/{Name}.json", list, $"there is no \"{name}\".");
}
