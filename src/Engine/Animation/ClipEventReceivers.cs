namespace Zarvel.Engine;

/// <summary>The public methods without arguments that clips call by name on one object. Each is looked up once.</summary>
sealed class ClipEventReceivers(SceneObject owner)
{
    readonly Dictionary<string, Action?> _byName = [];

    public void Call(string method)
    {
        if (!_byName.TryGetValue(method, out var receivers))
            _byName[method] = receivers = Find(method);
        Log.Guard(receivers, owner);
    }

    Action? Find(string name)
    {
        Action? receivers = null;
        foreach (var component in owner.Components)
            receivers += component.GetType().GetMethod(name, Type.EmptyTypes)?.CreateDelegate<Action>(component);
        return receivers;
    }
}
