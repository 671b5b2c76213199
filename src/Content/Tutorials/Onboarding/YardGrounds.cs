/*
 * Builds the yard from its room file in two parts. Venue gives the solids, the ground and the line
 * of zones that the match scene is built with; Props gives the spawn, the bot, the doors, the
 * targets and the area marks. Props also fills the door lookup that DoorOf reads, so it must run
 * before a course is made. Doors and targets both get their body from Model, which keeps one mesh
 * for each model.
 */
namespace Zarvel.Content;

/// <summary>Makes all that stands in the onboarding yard. Steps know its targets, spots and zones by their names in its file.</summary>
sealed class YardGrounds(Room room)
{
    const string DoorModel = "Door";

    static readonly Vector2 FloorSize = new(12, 72);

    /// <summary>Over the target's own plate, and in its colour until it is hit.</summary>
    static readonly Mesh Plate = new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value);
        mesh.Place = Matrix4x4.CreateTranslation(0, 1.05f, 0);
        mesh.Box(new(0.53f, 0.67f, 0.126f), 0.02f, new(1.16f, 1));
    });

    /// <summary>
    /// Filled by Props under a door's Group and read by DoorOf under a station's name, so the two
    /// must be equal. Of two doors with one group both stand in the yard, but only the later is
    /// found here.
    /// </summary>
    readonly Dictionary<string, SceneObject> _doors = [];
    readonly Dictionary<string, Mesh> _meshes = [];

    /// <summary>
    /// Shared by the zone objects and the steps that capture them, so both sides change together.
    /// The index counts from 0: the third zone is "Zone 2".
    /// </summary>
    public static string ZoneName(int index) => $"Zone {index}";

    /// <summary>Once the props are made: the door that closes a station, if it has one.</summary>
    public SceneObject? DoorOf(RoomStation station) => _doors.GetValueOrDefault(station.Name);

    /// <summary>
    /// Changes the holder it is given and returns the same one, so the layer applies to whatever
    /// else that object carries.
    /// </summary>
    public static SceneObject Trigger(SceneObject holder, Volume volume)
    {
        holder.Layer = GameLayers.Trigger;
        holder.Add(new Collider { Centre = volume.Centre, Half = volume.Half, Trigger = true });
        return holder;
    }

    public Venue Venue(YardModeSettingsSO settings)
    {
        // Scenery is left out, so it neither becomes a solid nor counts when the ground is made.
        Fitting[] solids = [.. room.Boxes.SelectMany(Fit).Where(fitting => fitting.Kind.Class != KindClass.Scenery)];
        var line = new SceneObject("Yard") { new SceneObject("Mode") { new TutorialYardModeManager { YardModeSettingsSO = settings } } };
        foreach (var (index, zone) in room.Zones.Index())
            line.Add(Zone(index, zone));

        return new(
            [ArenaSolids.Unbreakable(FloorSize, solids), room.Create(), ArenaGround.Create(room.Name, FloorSize, solids)],
            line,
            [new SceneObject("Fixtures") { new YardZoneOffsideLinesController() }]);
    }

    public SceneObject Props(float targetLife)
    {
        var props = new SceneObject("Props") { room.Spot("Spawn").Create(), Bot(room.Spot("Bot").Create()) };
        // A thing is a door only if its model is exactly "Door"; anything else in the list becomes
        // a target.
        foreach (var thing in room.Things)
            props.Add(thing.Model == DoorModel ? _doors[thing.Group] = Door(thing) : Target(thing, targetLife));
        foreach (var station in room.Stations.Where(station => station.Area is not null))
            props.Add(AreaMark(station));
        return props;
    }

    IEnumerable<Fitting> Fit(PlacedBox box) => KindCatalogue.Rooms.Fit(box, $"rooms/{room.Name}.json");

    static SceneObject Zone(int index, RoomZone zone)
    {
        var volume = new Volume(zone.At, zone.Size);
        return new SceneObject(ZoneName(index))
        {
            new Collider { Centre = volume.Centre, Half = volume.Half, Trigger = true, Enabled = false },
            new YardZone { ZoneType = zone.ZoneType, InitialOwnership = zone.Owner },
            new TutorialZone(),
        };
    }

    static SceneObject Bot(SceneObject spot)
    {
        // The timeline calls the target and the target holds the timeline, so one must be named
        // before it exists. The lambda captures the variable, not its null, and finds the target
        // once it is assigned below. The bout stays inactive meanwhile, as playing it earlier
        // would fail.
        TutorialBotTarget target = null!;
        var bout = new Timeline(TutorialBotTarget.BoutSeconds, seconds => target.ShowBout(seconds));
        spot.Add(new SceneObject("Bout") { bout }).Active = false;
        spot.Add(target = new TutorialBotTarget { _botTemplate = FighterTemplates.SparringPartner, _timelinePlayer = bout });
        return spot;
    }

    SceneObject Door(RoomThing thing)
    {
        // In a wall, bullets leave holes, which would hang in the air when the ropes go.
        var door = Model(thing, GameLayers.Crate, out var bounds);
        door.Add(new Collider { Centre = bounds.Centre, Half = bounds.Half });
        return door;
    }

    SceneObject Target(RoomThing thing, float life)
    {
        var target = Model(thing, GameLayers.PlayerCollider, out _);
        var plate = new Renderer { Mesh = Plate, Material = new("Target") { Colour = Looks.ColourOf("Low") } };
        // Targets start inactive and have to be shown, by the name from the room file, before they
        // can be shot at.
        target.Active = false;
        target.Add(new SceneObject("Plate") { plate, new TutorialTargetBodyPart(BodyPart.BodyPartType.Chest) });
        // Reaches from 0.68 to 1.72 above the target's foot (1.2 less and plus 0.52) and is 0.64
        // wide.
        target.Add(new Collider { Centre = new(0, 1.2f, 0), Half = new(0.32f, 0.52f, 0.08f) });
        target.Add(new AutoFireTarget());
        target.Add(new TargetTutorial { _maxLife = life });
        target.Add(new TutorialTargetTweenColorOnHit { _renderers = [plate], _hitColor = Theme.Red });
        return target;
    }

    SceneObject Model(RoomThing thing, int layer, out Volume bounds)
    {
        // Single throws if the model does not give exactly one fitting.
        var fitting = Fit(new PlacedBox { Kind = thing.Model }).Single();
        // Measured from the model's own origin, because place and turn are set on its object
        // below.
        bounds = new(Vector3.Zero, fitting.Size);
        // Things of one model share this mesh, so a change to it would show on all of them.
        if (!_meshes.TryGetValue(thing.Model, out var mesh))
            _meshes[thing.Model] = mesh = new Mesh(new FittingMesh(fitting, KindCatalogue.Rooms.Palette, fine: true).AddPieces);

        var model = new SceneObject(thing.Name) { Layer = layer, LocalPosition = thing.At, LocalAngles = new(0, thing.Turn, 0) };
        model.Add(new Renderer { Mesh = mesh });
        return model;
    }

    static SceneObject AreaMark(RoomStation station)
    {
        // Lifted by 0.03 so that the flat ring does not lie in the same plane as a floor at that
        // height. Area cannot be null here, since Props passes only stations that have one.
        var mark = new SceneObject($"{station.Name} Area") { Active = false, LocalPosition = station.Area!.At + Vector3.Up * 0.03f };
        mark.Add(new Billboard { Shape = ParticleShape.Ring, Size = 1.3f, Colour = Theme.Volt, Flat = true });
        mark.Add(new TargetPointer());
        mark.Add(new PointedAt());
        return mark;
    }
}
