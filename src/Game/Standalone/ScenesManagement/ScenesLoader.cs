namespace Zarvel.Game.Standalone.ScenesManagement;

/// <summary>Loads and unloads scenes that enumeration values name, by their descriptions or else their names.</summary>
public static class ScenesLoader
{
    /// <summary>An unknown scene is logged and never calls back.</summary>
    public static void LoadScene<T>(T scene, Action<T>? onLoaded = null, LoadMode loadSceneMode = LoadMode.Add) where T : Enum =>
        Scenes.Load(NameOf(scene), loadSceneMode).Done += () => onLoaded?.Invoke(scene);

    /// <summary>Adds the scenes, each when the one before has finished.</summary>
    public static void LoadScenes<T>(IEnumerable<T> scenes, Action? onAllScenesLoaded = null, Action<T>? onSingleSceneLoaded = null)
        where T : Enum => Chain(new Queue<T>(scenes), (scene, next) => LoadScene(scene, onSingleSceneLoaded + next), onAllScenesLoaded);

    /// <summary>For a scene that is not loaded it calls back at once.</summary>
    public static void UnloadScene<T>(T scene, Action<T>? onUnloaded = null) where T : Enum
    {
        if (SceneIsLoaded(scene))
        {
            Scenes.Unload(NameOf(scene)).Done += () => onUnloaded?.Invoke(scene);
            return;
        }

        Log.Info($"Scene {scene} is not loaded");
        onUnloaded?.Invoke(scene);
    }

    public static void UnloadScenes<T>(IEnumerable<T> scenes, Action? onAllScenesUnloaded = null) where T : Enum =>
        Chain(new Queue<T>(scenes), UnloadScene, onAllScenesUnloaded);

    public static bool SceneIsLoaded<T>(T scene) where T : Enum => Scenes.IsLoaded(NameOf(scene));

    /// <summary>None unless it is loaded.</summary>
    public static Scene? GetScene<T>(T scene) where T : Enum => Scenes.Get(NameOf(scene));

    static void Chain<T>(Queue<T> left, Action<T, Action<T>> step, Action? onAllDone)
    {
        if (left.TryDequeue(out var scene))
            step(scene, _ => Chain(left, step, onAllDone));
        else
            onAllDone?.Invoke();
    }

    static string NameOf(Enum scene) => Utilities.GetEnumDescription(scene) is { Length: > 0 } description ? description : scene.ToString();
}
