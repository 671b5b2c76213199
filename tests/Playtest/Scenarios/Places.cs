using Zarvel.Content.Standalone;

namespace Zarvel.Playtest;

/// <summary>
/// Saves a picture of every arena, room, effect and kind of portrait, to look at after a change of the data or the drawing.
/// </summary>
sealed class Places : Scenario
{
    const float Fov = 54;

    public override string Name => "places";

    public override string Summary => "a picture of every arena, room and effect [--only PART_OF_A_NAME]";

    public override void Play(Trial trial) => trial.Figure("pictures", PictureSights(trial) + PictureVisits(trial));

    static bool IsWanted(string name, Trial trial) => name.Contains(trial.Option("--only") ?? "", StringComparison.OrdinalIgnoreCase);

    /// <summary>The rooms of the career as a player sees them, with their interface.</summary>
    static int PictureVisits(Trial trial)
    {
        using var tour = new RoomTour(trial.WatchInWindow);
        using var window = trial.OpenWindow(tour.Game.App, "High");
        var pictures = 0;
        foreach (var name in tour.Stations().Select(station => $"visit-{station}").Where(name => IsWanted(name, trial)))
        {
            window.Show(trial.PicturePath(name));
            Trial.Progress(trial.PicturePath(name));
            pictures++;
        }

        return pictures;
    }

    static int PictureSights(Trial trial)
    {
        using var game = new TestGame(trial.Seed, change: trial.WatchInWindow);
        using var window = trial.OpenWindow(game.App, "High");
        var portraits = new Sight(
            "portraits", () => new Canvas("Portraits", CanvasOrder.Menu) { Portraits() }.SceneObject, Looking(default, 0));
        var sights = Arena.All.SelectMany(ArenaSights)
            .Concat(RoomSights())
            .Concat(Values.Names("Effects").Select(EffectSight))
            .Append(portraits)
            .Append(new("grid-paths", GridDemo.Create, GridDemo.View))
            .Where(sight => IsWanted(sight.Name, trial)).ToList();
        foreach (var (name, create, camera, seconds) in sights)
        {
            Scenes.Register(name, scene =>
                scene.Add(new SceneObject(name) { new SceneObject("Eye") { new Camera() }, create(), camera.Create() }));
            Scenes.Load(name);
            game.Run(seconds);
            window.Show(trial.PicturePath(name));
            Trial.Progress(trial.PicturePath(name));
        }

        return sights.Count;
    }

    static IEnumerable<Sight> ArenaSights(Arena arena)
    {
        var own = SpawnPoints(arena.Zones[2], Ownership.Team1);
        var enemy = SpawnPoints(arena.Zones[3], Ownership.Team2);
        var player = own.MinBy(place => place.Position.Z + MathF.Abs(place.Position.X));
        var eye = Looking(player.Position + player.Rotation * new Vector3(0.75f, 1.6f, -2.7f), player.Forward.Yaw);
        yield return new($"arena-{arena.Name}", Manned, eye);
        yield return new($"arena-{arena.Name}-above", Manned, new("Above", new(2, 6.8f, -44), new(0, 0, -20), Fov));

        SceneObject Manned()
        {
            var shown = Show(arena);
            foreach (var (index, place) in own.Concat(enemy).Index())
            {
                var hero = Values.Get<HeroList>().Heroes[index].Id;
                shown.Add(Fighter(hero, friendly: index < own.Length, outlined: place != player)).Pose = place;
            }
            return shown;
        }
    }

    static IEnumerable<Sight> RoomSights() =>
        from room in Room.Names.Select(Room.Named)
        where room.Lighting is not null
        let camera = room.WithIncluded().SelectMany(seen => seen.Cameras).FirstOrDefault() ?? Looking(new(1, 1.8f, -36), 0)
        select new Sight($"room-{room.Name}", () => Show(room), camera);

    static Sight EffectSight(string name)
    {
        var layers = Values.Named<Effect>(name, "Effects").Layers;
        var seconds = MathF.Min(layers.Select(layer => layer.Life.Most).Order().ElementAt(layers.Length / 2) * 0.3f, 1.5f);
        return new($"effect-{name}", Staged, Looking(new(0.6f, 2, -26), 3), seconds + 0.03f);

        SceneObject Staged() =>
            new("Stage")
            {
                Show(Arena.Named("Saltcrane")),
                new SceneObject(name) { LocalPosition = new(0, 0, -19) }.Add(new EffectPlayer(name)),
            };
    }

    static Pose[] SpawnPoints(ArenaZone zone, Ownership team) =>
        [.. zone.PlayerSpawnPoints.Where(point => point.Team == team).Select(point => new Pose(zone.Middle + point.At, point.Turn))];

    static RoomCamera Looking(Vector3 from, float yaw) => new("View", from, from + Quaternion.Euler(5, yaw, 0) * Vector3.Forward, Fov);

    static SceneObject Show(Arena arena) => new("Arena") { ArenaSolids.Create(arena), ArenaLook.Create(arena) };

    static SceneObject Show(Room room)
    {
        var shown = room.Create();
        var things = room.WithIncluded().SelectMany(seen => seen.Things).Where(thing => ShapeLibrary.ThingNames.Contains(thing.Model));
        foreach (var thing in things.DistinctBy(thing => thing.At))
            shown.Add(thing.Hold(Models.Thing(thing.Model, Detail.Close)));
        return shown;
    }

    internal static SceneObject Fighter(string hero, bool friendly, bool outlined)
    {
        var fighter = HeroModels.Puppet(hero);
        var figure = fighter.Need<Figure>();
        (figure.Friendly, figure.StagePose) = (friendly, PoseLibrary.Shared.Pose("AimRifle"));
        fighter.Need<Animator>().Bone(nameof(HumanBone.Grip)).Add(Models.Gun(HeroLooks.GunOf(hero)));

        var outline = fighter.Add(new Outline { Enabled = outlined });
        outline.TakeRenderers();
        foreach (var pass in new[] { outline.Seen, outline.Hidden })
            (pass.Enabled, pass.Colour, pass.Fill, pass.Interlaced) = (true, figure.Material.AccentGlow, figure.Material.Accent, !friendly);
        return fighter;
    }

    static Widget Portraits() =>
        new Column(8) { Strip("Cards/", 200, 267), Strip("Avatars/", 70, 70, most: 24), Strip("Weapons/", 200, 74) };

    static Widget Strip(string folder, float width, float height, int most = 9) => new Row(8).Holding(
    [
        .. Resources.Paths<Portrait>(folder)
            .Where(path => !path.Contains('_'))
            .Take(most)
            .Select(path => new Picture(path).Sized(width, height)),
    ]);

    /// <param name="Seconds">How long the scene runs before its picture is taken.</param>
    sealed record Sight(string Name, Func<SceneObject> Create, RoomCamera Camera, float Seconds = 0.1f);
}
