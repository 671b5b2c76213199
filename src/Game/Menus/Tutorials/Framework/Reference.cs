namespace Zarvel.Game.Menus;

/// <summary>A step's hold on something of its scene, whichever kind of thing that is.</summary>
public interface IReference
{
    object From(Component asker);
}

/// <summary>
/// A scene object, or one of its components, as a step's setting. Data gives the object's name, and the nearest object of
/// that name is meant: below the step's parent first, then below that one's parent, at last anywhere in the scene.
/// </summary>
public sealed class Reference<T> : IReference where T : class
{
    readonly string _name;
    T? _found;

    Reference(string name, T? found) => (_name, _found) = (name, found);

    public static implicit operator Reference<T>(string name) => new(name, null);

    public static implicit operator Reference<T>(T thing) => new("", thing);

    public T From(Component asker) => _found ??= Search(asker.SceneObject) switch
    {
        null => throw new InvalidOperationException($"{asker} names \"{_name}\", but its scene has no object of that name."),
        var place => place as T ?? place.Need<T>(),
    };

    object IReference.From(Component asker) => From(asker);

    SceneObject? Search(SceneObject start)
    {
        for (var above = start; above is not null; above = above.Parent)
        {
            if (above.Find(_name) is { } near)
                return near;
        }
        return start.Scene.Roots.Select(root => root.Name == _name ? root : root.Find(_name)).FirstOrDefault(found => found is not null);
    }
}
