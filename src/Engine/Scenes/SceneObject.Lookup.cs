namespace Zarvel.Engine;

/// <summary>Where to look for a component. The object itself always comes first.</summary>
public enum In { Self, Children, Parents }

// Finding components and other objects from here.
public sealed partial class SceneObject
{
    /// <summary>The first component of a class or interface: depth first among children, nearest first among parents.</summary>
    /// <param name="inactive">Whether to look at other objects that are switched off, too.</param>
    public T? Get<T>(In place = In.Self, bool inactive = false) where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }

        if (place == In.Parents)
            return ParentToSearch(inactive)?.Get<T>(place, inactive);
        if (place == In.Self)
            return null;

        foreach (var child in _children)
        {
            if ((inactive || child.Active) && child.Get<T>(place, inactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Like <see cref="Get"/>, for a component that the template must have, on an active object or not.</summary>
    public T Need<T>(In place = In.Self) where T : class =>
        Get<T>(place, inactive: true) ?? throw new InvalidOperationException($"'{Name}' has no {typeof(T).Name}: add one to its template.");

    /// <summary>Appends every such component to a list, in the order of <see cref="Get"/>.</summary>
    public void GetAll<T>(List<T> into, In place = In.Self, bool inactive = false) where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                into.Add(found);
        }

        if (place == In.Parents)
            ParentToSearch(inactive)?.GetAll(into, place, inactive);
        if (place != In.Children)
            return;

        foreach (var child in _children)
        {
            if (inactive || child.Active)
                child.GetAll(into, place, inactive);
        }
    }

    /// <summary>Every such component in a new list: for setting up, not for every frame.</summary>
    public List<T> GetAll<T>(In place = In.Self, bool inactive = false) where T : class
    {
        List<T> found = [];
        GetAll(found, place, inactive);
        return found;
    }

    /// <summary>The first object of that name below this one, depth first, active or not.</summary>
    public SceneObject? Find(string childName)
    {
        foreach (var child in _children)
        {
            if ((child.Name == childName ? child : child.Find(childName)) is { } found)
                return found;
        }
        return null;
    }

    public bool IsOrIsBelow(SceneObject other) => this == other || (_parent?.IsOrIsBelow(other) ?? false);

    SceneObject? ParentToSearch(bool inactive) =>
        inactive || _parent is null || _parent.Active ? _parent : _parent.ParentToSearch(inactive);
}
