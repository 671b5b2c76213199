using System.Collections;

namespace Zarvel.Engine;

/// <summary>
/// A thing in a scene: a place, components and children. A tree made with <c>new</c> sleeps, running no callback,
/// until it gets a parent in a scene or goes through <see cref="Scene.Add(SceneObject)"/>. Braces add components and children.
/// </summary>
public sealed partial class SceneObject(string name = "Object") : IEnumerable<SceneObject>
{
    static int _lastId;

    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    SceneObject? _parent;
    Scene? _scene;

    /// <summary>Unique in this process; other peers know the object by other numbers.</summary>
    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public string Name { get; set; } = name;

    public string Tag { get; set; } = "";

    /// <summary>On the root of a copy, the recipe that it was made from.</summary>
    public Template? Template { get; internal set; }

    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TellPlaceChanged();
        }
    }

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TellHierarchyChanged();
            _parent?.TellHierarchyChanged();
            FollowSwitches();
        }
    } = true;

    /// <summary>Switched on, like all its parents, in a running scene.</summary>
    public bool ActiveInScene { get; private set; }

    /// <summary>True from the call of <see cref="Destroy"/> on, for the object and all below it.</summary>
    public bool IsDoomed { get; private set; }

    public Scene Scene => _scene ?? throw new InvalidOperationException($"'{Name}' is in no scene yet: give it a parent or add it to one.");

    public SceneObject Root => _parent?.Root ?? this;

    /// <summary>Setting it keeps the local pose; see <see cref="SetParent"/> for keeping the place in the world.</summary>
    public SceneObject? Parent
    {
        get => _parent;
        set => SetParent(value, keepWorldPose: false);
    }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            _parent?.TellHierarchyChanged();
        }
    }

    internal bool IsDestroyed { get; private set; }

    /// <summary>The services that live and die with this object.</summary>
    internal Context? OwnContext { get; set; }

    /// <summary>Set on the objects of the interface, whose layout walks them far too often to look for it.</summary>
    internal Widget? Widget { get; set; }

    List<SceneObject>? Siblings => _parent?._children ?? _scene?.RootList;

    /// <summary>Adds a component. One that has an object already, as widgets do, brings that along as a child.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.SceneObject is { } own)
        {
            if (own != this)
                Add(own);
            return component;
        }

        component.SceneObject = this;
        _components.Add(component);
        if (component is IPlaceAware aware)
            _placeAware = [.. _placeAware, aware];
        component.Create();
        component.FollowSwitches();
        return component;
    }

    public SceneObject Add(SceneObject child)
    {
        child.Parent = this;
        return child;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add(new T());

    public void SetParent(SceneObject? parent, bool keepWorldPose)
    {
        if (parent == _parent || IsDoomed)
            return;
        if (parent is not null && parent.IsOrIsBelow(this))
            throw new InvalidOperationException($"'{Name}' cannot be put below itself.");

        var pose = Pose;
        var before = _parent;
        Siblings?.Remove(this);
        _parent = parent;
        if (parent?._scene is { } scene)
            Enter(scene);
        Siblings?.Add(this);

        Moved();
        if (keepWorldPose)
            Pose = pose;
        TellHierarchyChanged();
        before?.TellHierarchyChanged();
        parent?.TellHierarchyChanged();
        FollowSwitches();
    }

    /// <summary>Puts this object and all below it on a layer.</summary>
    public void SetLayers(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayers(layer);
    }

    /// <summary>Lets the tree that this object belongs to, and its routines, outlive scene changes.</summary>
    public void Keep() => App.Current.World.Kept.Add(Root);

    /// <summary>Takes the object out of the scene at once; its components hear of their end when the frame ends.</summary>
    public void Destroy(float after = 0)
    {
        if (IsDoomed)
            return;
        var world = (_scene?.App ?? App.Current).World;
        if (after > 0)
        {
            world.DestroyLater(this, after);
            return;
        }

        Siblings?.Remove(this);
        MarkDoomed();
        world.Doom(this);
        _parent?.TellHierarchyChanged();
        FollowSwitches();
    }

    public void DestroyChildren()
    {
        foreach (var child in _children.ToArray())
            child.Destroy();
    }

    /// <summary>Destroys one component and leaves the object.</summary>
    public void Remove(Component component)
    {
        if (!_components.Remove(component))
            return;
        _placeAware = Array.FindAll(_placeAware, aware => aware != component);
        component.Doom();
        App.Current.World.Doom(component);
    }

    public List<SceneObject>.Enumerator GetEnumerator() => _children.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => Name;

    internal void BecomeRootOf(Scene scene)
    {
        if (IsDoomed)
            return;
        SetParent(null, keepWorldPose: true);
        Siblings?.Remove(this);
        Enter(scene);
        scene.RootList.Add(this);
        FollowSwitches();
    }

    /// <summary>Brings the tree into line with its switches: all created callbacks first, then the enabled or disabled ones.</summary>
    internal void FollowSwitches()
    {
        if (ActiveInScene == ShouldBeActive)
            return;

        var world = _scene!.App.World;
        var changed = world.RentList();
        Switch(changed);
        Notify(changed);
        world.GiveBack(changed);
        if (ActiveInScene)
            OwnContext?.Initialize();
    }

    internal static void Notify(List<Component> changed)
    {
        foreach (var component in changed)
            component.Create();
        foreach (var component in changed)
            component.FollowSwitches();
    }

    internal void Switch(List<Component> changed)
    {
        if (ActiveInScene == ShouldBeActive)
            return;

        ActiveInScene = !ActiveInScene;
        foreach (var component in _components)
        {
            if (!ActiveInScene)
                component.StopRoutines();
            changed.Add(component);
        }
        foreach (var child in _children)
            child.Switch(changed);
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        for (var i = 0; i < _components.Count; i++)
            _components[i].End();
        for (var i = 0; i < _children.Count; i++)
            _children[i].End();
        OwnContext?.Dispose();
        IsDestroyed = true;
    }

    bool ShouldBeActive => Active && !IsDoomed && (_parent?.ActiveInScene ?? _scene is { IsAwake: true });

    void Enter(Scene scene)
    {
        _scene = scene;
        foreach (var child in _children)
            child.Enter(scene);
    }

    void MarkDoomed()
    {
        IsDoomed = true;
        foreach (var child in _children)
            child.MarkDoomed();
    }

    void TellHierarchyChanged()
    {
        for (var i = 0; i < _components.Count; i++)
            (_components[i] as IHierarchyAware)?.HierarchyChanged();
    }
}
