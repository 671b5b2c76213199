namespace Zarvel.Engine;

/// <summary>The running app's scenes: loading them and finding things in them. A scene is named by its path or its name.</summary>
public static class Scenes
{
    /// <summary>The scene that new objects without a parent belong to.</summary>
    public static Scene Active
    {
        get => World.Active;
        set => World.Active = value;
    }

    /// <summary>Raised for every scene, added ones too, once its objects are created and its services initialised.</summary>
    public static event Action<Scene> Loaded
    {
        add => World.Loaded += value;
        remove => World.Loaded -= value;
    }

    static World World => App.Current.World;

    /// <summary>Says how a scene is put together. What <paramref name="build"/> adds sleeps until all is there and injected.</summary>
    public static void Register(string path, Action<Scene> build) => World.Register(path, build);

    public static bool IsKnown(string path) => World.Resolve(path) is not null;

    /// <summary>Loads a scene at the beginning of the next frame. An unknown one is logged and never done.</summary>
    /// <param name="bindings">Made in the scene's context before those of its installers.</param>
    public static SceneLoad Load(string path, LoadMode mode = LoadMode.Replace, Action<Context>? bindings = null) =>
        World.Load(path, mode, bindings);

    public static SceneLoad Unload(string path) => World.Unload(path);

    /// <summary>The loaded scene of that path or name, if there is one.</summary>
    public static Scene? Get(string path) => World.Get(path);

    public static bool IsLoaded(string path) => Get(path) is not null;

    /// <summary>
    /// The first such component in the loaded scenes, then among the kept objects. It walks them all: not for every frame.
    /// </summary>
    public static T? Find<T>(bool inactive = true) where T : class
    {
        foreach (var scene in World.Scenes)
        {
            if (scene.Find<T>(inactive) is { } found)
                return found;
        }
        return World.Kept.Find<T>(inactive);
    }

    /// <summary>Appends all such components to a list, in the order of <see cref="Find"/>.</summary>
    public static void FindAll<T>(List<T> into, bool inactive = true) where T : class
    {
        foreach (var scene in World.Scenes)
            scene.FindAll(into, inactive);
        World.Kept.FindAll(into, inactive);
    }

    public static List<T> FindAll<T>(bool inactive = true) where T : class
    {
        List<T> found = [];
        FindAll(found, inactive);
        return found;
    }

    /// <summary>The components that are enabled and active now, at no cost. Switch none of them while walking the result.</summary>
    public static ReadOnlySpan<T> Live<T>() where T : class => App.Current.One<ComponentRunner.LiveList<T>>().Items;
}
