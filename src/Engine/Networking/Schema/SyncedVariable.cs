using System.Reflection;

namespace Zarvel.Engine;

/// <summary>One replicated value of a component class.</summary>
abstract class SyncedVariable
{
    public string Name { get; private set; } = "";

    /// <summary>Its bit in the mask of changes, which variables of different classes of one component may share.</summary>
    public ulong ChangeBit { get; private set; }

    /// <summary>A bit that no other variable of the component has.</summary>
    public ulong OwnBit { get; private set; }

    public static SyncedVariable For(PropertyInfo property, MethodInfo? hook, int changeBit, int ownBit)
    {
        var type = typeof(SyncedProperty<,>).MakeGenericType(property.DeclaringType!, property.PropertyType);
        var variable = (SyncedVariable)Activator.CreateInstance(type, property, hook)!;
        variable.Name = property.Name;
        variable.ChangeBit = 1ul << changeBit;
        variable.OwnBit = 1ul << ownBit;
        return variable;
    }

    public abstract void Write(NetworkComponent component, WireWriter writer);

    /// <summary>Stores the received value and runs the hook, unless the value is the one already held.</summary>
    public abstract void Read(NetworkComponent component, WireReader reader);
}

abstract class SyncedVariable<T> : SyncedVariable
{
    /// <summary>Class values other than texts count as changed whenever another instance is assigned.</summary>
    public static bool Same(T a, T b) =>
        typeof(T).IsValueType || typeof(T) == typeof(string) ? EqualityComparer<T>.Default.Equals(a, b) : ReferenceEquals(a, b);

    public abstract void RunHook(NetworkComponent component, T old, T now);
}

/// <summary>Reads and writes one <c>[Synced]</c> property through delegates, and calls its hook.</summary>
sealed class SyncedProperty<TComponent, T>(PropertyInfo property, MethodInfo? hook) : SyncedVariable<T> where TComponent : NetworkComponent
{
    readonly Func<TComponent, T> _get = property.GetMethod!.CreateDelegate<Func<TComponent, T>>();
    readonly Action<TComponent, T> _set = property.SetMethod!.CreateDelegate<Action<TComponent, T>>();
    readonly Action<TComponent, T, T>? _hook = hook?.CreateDelegate<Action<TComponent, T, T>>();

    public override void Write(NetworkComponent component, WireWriter writer) => writer.Write(_get((TComponent)component));

    public override void Read(NetworkComponent component, WireReader reader)
    {
        var old = _get((TComponent)component);
        var now = reader.Read<T>();
        if (Same(old, now))
            return;

        _set((TComponent)component, now);
        try
        {
            RunHook(component, old, now);
        }
        catch (Exception error)
        {
            // The variables behind this one must still arrive.
            Log.Exception(error, component.SceneObject);
        }
    }

    public override void RunHook(NetworkComponent component, T old, T now) => _hook?.Invoke((TComponent)component, old, now);
}
