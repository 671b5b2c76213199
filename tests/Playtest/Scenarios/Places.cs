namespace Zarvel.Playtest;

/// <summary>Saves a picture of every arena, room and effect, to look at after a change of the data or the drawing.</summary>
sealed class Places : Scenario
{
    const string ScenePath = "Scenes/Place";

    public override string Name => "places";

    public override string Summary => "a picture of every arena, room and effect [--only PART_OF_A_NAME]";

    public override void Play(Trial trial)
    {
        using var game = new TestGame(trial.Seed, change: trial.WatchInWindow);
        using var window = trial.OpenWindow(game.App, "High");
        var views = Views().Where(view => view.Name.Contains(trial.Option("--only") ?? "", StringComparison.OrdinalIgnoreCase)).ToList();
        foreach (var (name, create, camera, seconds) in views)
        {
            Scenes.Register($"{ScenePath} {name}", scene => scene.Add(new SceneObject(name) { new SceneObject("Eye") { new Camera() }, create(), camera.Create() }));
            Scenes.Load($"{ScenePath} {name}");
            game.Run(seconds);
            window.Show(trial.PicturePath(name));
            Trial.Progress(trial.PicturePath(name));
        }

        Scenes.Active.Add(new Canvas("Portraits", CanvasOrder.Menu) { Portraits() });
        game.Step(2);
        window.Show(trial.PicturePath("portraits"));
        trial.Figure("pictures", views.Count + 1);
    }

    static Widget Portraits() => new Column(8) { Strip("Cards/", 200, 267), Strip("Avatars/", 200, 200), Strip("Weapons/", 200, 74) };

    static Widget Strip(string folder, float width, float height) => new Row(8).Holding(
    [
        .. Resources.Paths<Portrait>(folder).Where(path => !path.Contains('_')).Take(9).Select(path => new Picture(path).Sized(width, height)),
    ]);

    static IEnumerable<(string Name, Func<SceneObject> Create, RoomCamera Camera, float Seconds)> Views()
    {
        foreach (var arena in Arena.All)
        {
            var spawn = arena.Zones[2].PlayerSpawnPoints[1];
            var eye = arena.Zones[2].Middle + spawn.At + Vector3.Up * 1.7f;
            yield return ($"arena-{arena.Name}", () => Show(arena), new("Player", eye, eye + Quaternion.Euler(4, spawn.Turn, 0) * Vector3.Forward, 54), 0.1f);
            yield return ($"arena-{arena.Name}-above", () => Show(arena), new("Above", new(2, 6.8f, -44), new(0, 0, -20), 54), 0.1f);
        }

        foreach (var room in Room.Names.Select(Room.Named).Where(room => room.Lighting is not null))
        {
            var camera = room.WithIncluded().SelectMany(seen => seen.Cameras).FirstOrDefault() ?? new("Start", new(1, 1.8f, -36), new(1, 1.2f, -28), 54);
            yield return ($"room-{room.Name}", () => Show(room), camera, 0.1f);
        }

        foreach (var name in Values.Names("Effects"))
        {
            var seconds = MathF.Min(Values.Named<Effect>(name, "Effects").Layers.Select(layer => layer.Life.Most).Order().First() * 0.6f, 1.5f);
            yield return ($"effect-{name}", () => Show(name), new("Thrower", new(0.6f, 2, -26), new(1, 0.6f, -17), 54), seconds + 0.03f);
        }
    }

    static SceneObject Show(Arena arena) => new("Arena") { ArenaSolids.Create(arena), ArenaLook.Create(arena) };

    static SceneObject Show(string effect) =>
        new("Show") { Show(Arena.Named("Saltcrane")), new SceneObject(effect) { LocalPosition = new(0.4f, 0, -19) }.Add(new EffectPlayer(effect)) };

    static SceneObject Show(Room room)
    {
        var shown = room.Create();
        foreach (var thing in room.WithIncluded().SelectMany(seen => seen.Things).DistinctBy(thing => thing.At))
        {
            if (thing.Model is not ("Target" or "Door"))
                shown.Add(thing.Hold(Models.Thing(thing.Model, Detail.Close)));
        }

        return shown;
    }
}
