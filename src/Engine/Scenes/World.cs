namespace Zarvel.Engine;

/// <summary>An app's scenes: builds them, ends them, and clears away what was destroyed.</summary>
sealed class World
{
    readonly App _app;
    readonly Dictionary<string, Action<Scene>> _recipes = [];
    readonly List<SceneLoad> _loads = [];
    readonly List<object> _doomed = [];
    readonly List<(SceneObject Object, double At)> _timed = [];
    readonly Stack<List<Component>> _spareLists = new();

    public World(App app)
    {
        _app = app;
        Kept = new(app, "Kept", awake: true);
        Active = new(app, "Empty", awake: true);
        Scenes = [Active];
    }

    public event Action<Scene>? Loaded;

    /// <summary>Holds what outlives scene changes.</summary>
    public Scene Kept { get; }

    public Scene Active { get; set; }

    public List<Scene> Scenes { get; }

    public void Register(string path, Action<Scene> build) => _recipes[path] = build;

    public string? Resolve(string path) =>
        _recipes.ContainsKey(path) ? path : _recipes.Keys.FirstOrDefault(known => Scene.NameOf(known) == path);

    public Scene? Get(string path) => Scenes.Find(scene => scene.Path == path || scene.Name == path);

    public SceneLoad Load(string path, LoadMode mode, Action<Context>? bindings)
    {
        if (Resolve(path) is { } known)
            return Queue(known, mode, () => Build(known, mode, bindings));

        Log.Error($"Scene '{path}' cannot be loaded: no scene is registered under that path or name.");
        return new SceneLoad(path);
    }

    public SceneLoad Unload(string path) => Queue(path, mode: null, () =>
    {
        if (Get(path) is { } scene)
            End([scene]);
    });

    public void ApplyDueLoads()
    {
        if (_loads.Count == 0)
            return;
        var due = _loads.ToArray();
        foreach (var load in due)
        {
            if (!_loads.Contains(load) || !load.TryApply())
                continue;

            _loads.Remove(load);

            // What was to join the scenes that have just ended must not join their successor.
            if (load.Mode == LoadMode.Replace)
                _loads.RemoveAll(due.Where(other => other.Mode == LoadMode.Add).Contains);
        }
    }

    public void Doom(object objectOrComponent) => _doomed.Add(objectOrComponent);

    public void DestroyLater(SceneObject sceneObject, float seconds) => _timed.Add((sceneObject, _app.Clock.Now + seconds));

    public void DestroyDoomed()
    {
        for (var i = _timed.Count - 1; i >= 0; i--)
        {
            var (sceneObject, at) = _timed[i];
            if (at > _app.Clock.Now && !sceneObject.IsDoomed)
                continue;
            _timed.RemoveAt(i);
            sceneObject.Destroy();
        }

        for (var i = 0; i < _doomed.Count; i++)
        {
            (_doomed[i] as SceneObject)?.End();
            (_doomed[i] as Component)?.End();
        }
        _doomed.Clear();
    }

    public void EndAll() => End([.. Scenes, Kept]);

    public List<Component> RentList() => _spareLists.TryPop(out var list) ? list : [];

    public void GiveBack(List<Component> list)
    {
        list.Clear();
        _spareLists.Push(list);
    }

    SceneLoad Queue(string path, LoadMode? mode, Action change)
    {
        var load = new SceneLoad(path) { Mode = mode, Change = change };
        _loads.Add(load);
        return load;
    }

    void Build(string path, LoadMode mode, Action<Context>? bindings)
    {
        if (mode == LoadMode.Replace)
            End([.. Scenes]);

        var scene = new Scene(_app, path, awake: false);
        Scenes.Add(scene);
        if (Active == Kept)
            Active = scene;

        _recipes[path](scene);
        _app.Context.Compose(scene, bindings);
        scene.Wake();
        scene.Context.Initialize();
        Loaded?.Invoke(scene);
    }

    void End(Scene[] ending)
    {
        DestroyObjects(ending);
        foreach (var scene in ending)
        {
            if (scene.Context != _app.Context)
                scene.Context?.Dispose();
        }

        // Dispose hooks may have made objects of their own.
        DestroyObjects(ending);
        Scenes.RemoveAll(ending.Contains);
        if (ending.Contains(Active))
            Active = Scenes.FirstOrDefault() ?? Kept;
    }

    void DestroyObjects(Scene[] ending)
    {
        do
        {
            foreach (var root in ending.SelectMany(scene => scene.RootList).ToArray())
                root.Destroy();
            DestroyDoomed();
        }
        while (ending.Any(scene => scene.RootList.Count > 0));
    }
}
