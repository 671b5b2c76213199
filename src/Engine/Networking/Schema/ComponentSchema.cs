using System.Collections.Concurrent;
using System.Reflection;

namespace Zarvel.Engine;

/// <summary>The variables, collections and calls of one networked component class, base class first, found once by reflection.</summary>
sealed class ComponentSchema
{
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, ComponentSchema> Known = new();

    readonly List<SyncedVariable[]> _variablesByClass = [];
    readonly List<SyncedVariable> _variables = [];
    readonly List<FieldInfo> _collections = [];
    readonly List<RemoteCall> _calls = [];
    readonly int _ownVariables;

    ComponentSchema(Type type)
    {
        var inherited = type.BaseType == typeof(NetworkComponent) ? null : Of(type.BaseType!);
        if (inherited is not null)
        {
            _variablesByClass.AddRange(inherited._variablesByClass);
            _variables.AddRange(inherited._variables);
            _collections.AddRange(inherited._collections);
            _calls.AddRange(inherited._calls);
        }

        // Change bits go on behind those of the direct base only, so classes further apart share bits and resend each other's values.
        var firstBit = inherited?._ownVariables ?? 0;
        foreach (var property in SyncedProperties(type))
        {
            var hook = SchemaRules.CheckVariable(property, _variables.Select(variable => variable.Name));
            _variables.Add(SyncedVariable.For(property, hook, firstBit + _ownVariables++, _variables.Count));
        }

        if (_ownVariables > 0)
            _variablesByClass.Add([.. _variables.TakeLast(_ownVariables)]);

        foreach (var method in RemoteMethods(type))
        {
            SchemaRules.CheckCall(method, _calls.Select(call => call.Name));
            _calls.Add(new RemoteCall(method, method.GetCustomAttribute<RemoteCallAttribute>()!, checked((byte)_calls.Count)));
        }

        _collections.AddRange(InOrder(type.GetFields(Declared)).Where(field => field.FieldType.IsAssignableTo(typeof(ISyncedCollection))));
    }

    public static ComponentSchema Of(Type type) => Known.GetOrAdd(type, unknown => new ComponentSchema(unknown));

    public static IEnumerable<PropertyInfo> SyncedProperties(Type type) =>
        InOrder(type.GetProperties(Declared)).Where(property => property.IsDefined(typeof(SyncedAttribute), inherit: false));

    public static IEnumerable<MethodInfo> RemoteMethods(Type type) =>
        InOrder(type.GetMethods(Declared)).Where(method => method.IsDefined(typeof(RemoteCallAttribute), inherit: false));

    public SyncedVariable Variable(string name)
    {
        foreach (var variable in _variables)
        {
            if (variable.Name == name)
                return variable;
        }

        throw new InvalidOperationException($"{name} uses Set but is not marked [Synced].");
    }

    public RemoteCall Call(string name)
    {
        foreach (var call in _calls)
        {
            if (call.Name == name)
                return call;
        }

        throw new InvalidOperationException($"{name} uses Sent but is not marked [Command], [ToAll] or [ToOne].");
    }

    public RemoteCall Call(byte index) => index < _calls.Count ? _calls[index] : throw new WireException($"There is no call {index}.");

    public void Bind(NetworkComponent component)
    {
        foreach (var field in _collections)
            Collection(field, component).Owner = component;
    }

    /// <summary>Writes the variables whose bits are marked, or without a mask the full state.</summary>
    public void Write(NetworkComponent component, WireWriter writer, ulong? marked)
    {
        foreach (var variables in _variablesByClass)
        {
            if (marked is { } mask)
                writer.WriteULong(mask);

            foreach (var variable in variables)
            {
                if (((marked ?? ulong.MaxValue) & variable.ChangeBit) != 0)
                    variable.Write(component, writer);
            }
        }

        foreach (var field in _collections)
            Collection(field, component).Write(writer, full: marked is null);
    }

    public void Read(NetworkComponent component, WireReader reader, bool full)
    {
        foreach (var variables in _variablesByClass)
        {
            var mask = full ? ulong.MaxValue : reader.ReadULong();
            foreach (var variable in variables)
            {
                if ((mask & variable.ChangeBit) != 0)
                    variable.Read(component, reader);
            }
        }

        foreach (var field in _collections)
            Collection(field, component).Read(reader);
    }

    public void ForgetChanges(NetworkComponent component)
    {
        foreach (var field in _collections)
            Collection(field, component).ForgetChanges();
    }

    static ISyncedCollection Collection(FieldInfo field, NetworkComponent component) => (ISyncedCollection)field.GetValue(component)!;

    static IEnumerable<T> InOrder<T>(T[] members) where T : MemberInfo => members.OrderBy(member => member.MetadataToken);
}
