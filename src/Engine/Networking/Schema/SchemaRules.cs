using System.Reflection;

namespace Zarvel.Engine;

/// <summary>Finds the mistakes in a networked component that the compiler lets through, and says how to mend them.</summary>
static class SchemaRules
{
    const int MaxVariables = 64;

    /// <summary>Returns the property's hook, when it names one.</summary>
    public static MethodInfo? CheckVariable(PropertyInfo property, IEnumerable<string> earlier)
    {
        CheckName(property, earlier);
        CheckType(property, property.PropertyType);
        if (earlier.Count() >= MaxVariables)
            throw Mistake(property, $"a component holds at most {MaxVariables} variables");
        if (property.GetMethod is null || property.SetMethod is null || !Uses(property.SetMethod, "Set"))
            throw Mistake(property, "write `get; set => Set(ref field, value);`");
        if (property.GetCustomAttribute<SyncedAttribute>()!.Hook is not { } hook)
            return null;

        var type = property.PropertyType;
        return property.DeclaringType!.GetMethod(hook, ComponentSchema.Declared & ~BindingFlags.DeclaredOnly, [type, type])
            ?? throw Mistake(property, $"its hook must be `void {hook}({type.Name} old, {type.Name} now)`");
    }

    public static void CheckCall(MethodInfo method, IEnumerable<string> earlier)
    {
        CheckName(method, earlier);
        if (method is { IsVirtual: true, IsFinal: false } || method.ReturnType != typeof(void))
            throw Mistake(method, "a remote call returns nothing and is not virtual; let its body call a virtual method");

        var parameters = method.GetParameters();
        var target = method.IsDefined(typeof(ToOneAttribute)) && parameters is [var first, ..] && first.ParameterType == typeof(Connection)
            ? first.Name
            : null;
        var sent = parameters[(target is null ? 0 : 1)..];
        foreach (var parameter in sent)
            CheckType(method, parameter.ParameterType);

        string[] names = [.. sent.Select(parameter => parameter.Name!)];
        string[] firstLine = ["this", .. names, target ?? "null", $"\"{method.Name}\"", "Sent()"];
        if (MethodWords.Of(method).AsSpan().IndexOf(firstLine) >= 0)
            return;

        var arguments = string.Join(", ", target is null ? names : [.. names, $"to: {target}"]);
        throw Mistake(method, $"its first line must be `if (Sent({arguments})) return;`");
    }

    /// <summary>The other way round: members that send or set but carry no mark.</summary>
    public static void CheckUnmarked(Type type)
    {
        foreach (var method in type.GetMethods(ComponentSchema.Declared).Except(ComponentSchema.RemoteMethods(type)))
        {
            if (Uses(method, "Sent"))
                throw Mistake(method, "it uses Sent, so mark it [Command], [ToAll] or [ToOne]");
        }

        foreach (var property in type.GetProperties(ComponentSchema.Declared).Except(ComponentSchema.SyncedProperties(type)))
        {
            if (property.SetMethod is { } setter && Uses(setter, "Set"))
                throw Mistake(property, "it uses Set, so mark it [Synced]");
        }
    }

    static bool Uses(MethodInfo method, string helper) => MethodWords.Of(method).Contains($"{helper}()");

    static void CheckName(MemberInfo member, IEnumerable<string> earlier)
    {
        if (earlier.Contains(member.Name))
            throw Mistake(member, "the name is taken by an overload or in a base class; rename one");
    }

    static void CheckType(MemberInfo member, Type type)
    {
        if (!Wire.Knows(type))
            throw Mistake(member, $"{type.Name} has no wire form; give it one with Wire.Register");
    }

    static InvalidOperationException Mistake(MemberInfo member, string advice) =>
        new($"{member.DeclaringType!.Name}.{member.Name}: {advice}.");
}
