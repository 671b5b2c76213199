namespace Zarvel.Engine;

/// <summary>All spawned objects of this process by id; on a host, server and client share them.</summary>
sealed class NetworkObjects
{
    readonly Dictionary<uint, NetworkObject> _byId = [];

    /// <summary>In the order of spawning.</summary>
    public NetworkObject[] Snapshot() => [.. _byId.Values.OrderBy(spawned => spawned.NetId)];

    public NetworkObject? Find(uint id) => _byId.GetValueOrDefault(id);

    /// <summary>None for an object that is gone; a component of another class is a lie.</summary>
    public T? Component<T>(uint id, byte index) where T : NetworkComponent => Find(id)?.At(index) switch
    {
        null => null,
        T component => component,
        var other => throw new WireException($"{other.GetType().Name} is no {typeof(T).Name}."),
    };

    public void Add(SceneObject sceneObject, NetworkObject spawned)
    {
        sceneObject.Add(spawned).Bind();
        _byId.Add(spawned.NetId, spawned);
    }

    public void Remove(NetworkObject spawned)
    {
        if (Find(spawned.NetId) == spawned)
            _byId.Remove(spawned.NetId);
    }

    /// <summary>A placed object stands for itself alone; a spawned one speaks for all that hangs below it.</summary>
    public static NetworkComponent[] ComponentsOf(SceneObject sceneObject, bool placed)
    {
        var components = new List<NetworkComponent>();
        sceneObject.GetAll(components, placed ? In.Self : In.Children, inactive: true);
        return [.. components];
    }

    /// <summary>The networked objects that the scene brought, in scene order, each under a key that is the same on all peers.</summary>
    public static OrderedDictionary<uint, SceneObject> Placed()
    {
        var components = new List<NetworkComponent>();
        Scenes.FindAll(components);

        var placed = new OrderedDictionary<uint, SceneObject>();
        foreach (var sceneObject in components.Select(component => component.SceneObject).Distinct())
        {
            var key = KeyOf(sceneObject);
            while (!placed.TryAdd(key, sceneObject))
                key++;
        }

        return placed;
    }

    static uint KeyOf(SceneObject? sceneObject) => sceneObject is null ? 0 : Wire.Hash(sceneObject.Name, KeyOf(sceneObject.Parent));
}
