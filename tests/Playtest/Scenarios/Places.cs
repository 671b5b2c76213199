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

        trial.Figure("pictures", views.Count);
    }

    static IEnumerable<(string Name, Func<SceneObject> Create, RoomCamera Camera, float Seconds)> Views()
    {
        foreach (var arena in Arena.All)
        {
            yield return ($"arena-{arena.Name}", () => Show(arena), new("Player", new(-2.4f, 1.7f, -27.2f), new(-1.6f, 1.45f, -21), 54), 0.1f);
            yield return ($"arena-{arena.Name}-above", () => Show(arena), new("Above", new(5, 13, -44), new(0, 0, -14), 54), 0.1f);
        }

        foreach (var room in Room.Names.Select(Room.Named).Where(room => room.Lighting is not null))
        {
            var camera = room.WithIncluded().SelectMany(seen => seen.Cameras).FirstOrDefault() ?? new("Start", new(1, 1.8f, -36), new(1, 1.2f, -28), 54);
            yield return ($"room-{room.Name}", () => Show(room), camera, 0.1f);
        }

        foreach (var name in Values.Names("Effects"))
        {
            var seconds = MathF.Min(Values.Named<Effect>(name, "Effects").Layers.Select(layer => layer.Life.Most).Order().First() * 0.6f, 1.5f);
            yield return ($"effect-{name}", () => Show(name), new("Thrower", new(-0.5f, 2.2f, -29), new(0, 0.6f, -22.5f), 54), seconds + 0.03f);
        }
    }

    static SceneObject Show(Arena arena) => new("Arena") { ArenaSolids.Create(arena), ArenaLook.Create(arena) };

    static SceneObject Show(string effect) =>
        new("Show") { Show(Arena.Named("Saltcrane")), new SceneObject(effect) { LocalPosition = new(0, 0, -22.5f) }.Add(new EffectPlayer(effect)) };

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
