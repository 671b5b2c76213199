namespace Zarvel.Engine;

/// <summary>A recipe for a tree of scene objects. Pools and peers know it by its identity and its name.</summary>
public class Template(string name, Func<SceneObject> make)
{
    public string Name => name;

    /// <summary>A fresh tree that still sleeps.</summary>
    public SceneObject Make()
    {
        var tree = make();
        tree.Template = this;
        return tree;
    }

    /// <summary>
    /// A fresh tree in the scene, not injected: <see cref="Context.Create(Template, SceneObject?, Pose?, bool)"/> does both.
    /// </summary>
    /// <param name="at">Its pose in the world; without one it keeps the authored pose against its parent.</param>
    public SceneObject Create(SceneObject? parent = null, Pose? at = null, bool active = true) =>
        Place(Make(), parent, Scenes.Active, at, active, null);

    /// <summary>A recipe for the subtree that carries a component.</summary>
    public Template<T> Part<T>() where T : Component => new($"{name}/{typeof(T).Name}", () =>
    {
        var part = make().Need<T>(In.Children).SceneObject;
        part.Parent = null;
        return part;
    });

    public override string ToString() => name;

    internal static SceneObject Place(SceneObject tree, SceneObject? parent, Scene scene, Pose? at, bool active, Context? context)
    {
        var wakes = active && tree.Active;
        tree.Active = false;
        if (parent is null)
            scene.Add(tree);
        else
            tree.Parent = parent;
        if (at is { } pose)
            tree.Pose = pose;

        context?.Inject(tree);
        tree.Active = wakes;
        return tree;
    }
}

/// <summary>A template whose copies are known by one of their components.</summary>
public sealed class Template<T>(string name, Func<SceneObject> make) : Template(name, make) where T : class
{
    /// <summary>
    /// For recipes that give a component of the root: one with an object of its own, or one that needs only a bare object.
    /// </summary>
    public Template(string name, Func<Component> make) : this(name, () => ObjectOf(name, make()))
    {
    }

    public new T Create(SceneObject? parent = null, Pose? at = null, bool active = true) =>
        base.Create(parent, at, active).Need<T>(In.Children);

    static SceneObject ObjectOf(string name, Component component) => component.SceneObject ?? new SceneObject(name) { component };
}
