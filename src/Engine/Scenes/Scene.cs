using System.Collections;

namespace Zarvel.Engine;

/// <summary>Scene objects that are loaded and end together, with the services that their installers bind.</summary>
public sealed class Scene : IEnumerable<SceneObject>
{
    internal Scene(App app, string path, bool awake)
    {
        App = app;
        Path = path;
        Name = NameOf(path);
        IsAwake = awake;
    }

    /// <summary>Such as "Scenes/Client".</summary>
    public string Path { get; }

    /// <summary>Such as "Client".</summary>
    public string Name { get; }

    /// <summary>While the scene is being put together it has none yet.</summary>
    public Context Context { get; internal set; } = null!;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal App App { get; }

    internal List<SceneObject> RootList { get; } = [];

    internal bool IsAwake { get; private set; }

    /// <summary>Makes an object a root of this scene. It wakes at once, unless the scene is still being put together.</summary>
    public SceneObject Add(SceneObject root)
    {
        root.BecomeRootOf(this);
        return root;
    }

    /// <summary>Adds a component on the object that it has, or else on a new one named after it.</summary>
    public T Add<T>(T component) where T : Component
    {
        Add(component.SceneObject ?? new SceneObject(component.GetType().Name) { component });
        return component;
    }

    public T? Find<T>(bool inactive = true) where T : class
    {
        foreach (var root in RootList)
        {
            if ((inactive || root.Active) && root.Get<T>(In.Children, inactive) is { } found)
                return found;
        }
        return null;
    }

    public void FindAll<T>(List<T> into, bool inactive = true) where T : class
    {
        foreach (var root in RootList)
        {
            if (inactive || root.Active)
                root.GetAll(into, In.Children, inactive);
        }
    }

    public IEnumerator<SceneObject> GetEnumerator() => RootList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Path;

    internal static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];

    internal void Wake()
    {
        IsAwake = true;
        List<Component> woken = [];
        foreach (var root in RootList)
            root.Switch(woken);
        SceneObject.Notify(woken);
    }
}
