using System.Reflection;

namespace Zarvel.Engine;

/// <summary>Questions about all networked component classes of a program.</summary>
public static class NetworkSchemas
{
    public static IEnumerable<Type> ClassesIn(Assembly assembly) =>
        assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(NetworkComponent)))
            .OrderBy(type => type.FullName, StringComparer.Ordinal);

    /// <summary>What is wrong with the class's variables and calls, or none.</summary>
    public static string? Mistake(Type component)
    {
        try
        {
            ComponentSchema.Of(component);
            SchemaRules.CheckUnmarked(component);
            return null;
        }
        catch (InvalidOperationException mistake)
        {
            return mistake.Message;
        }
    }

    /// <summary>Equal on two peers whose builds agree on every variable, call and template, and on their data.</summary>
    internal static uint Fingerprint(Assembly assembly, IEnumerable<Template> templates, uint data) => ClassesIn(assembly)
        .SelectMany(type => ComponentSchema.SyncedProperties(type).Concat<MemberInfo>(ComponentSchema.RemoteMethods(type)))
        .Select(member => $"{member.DeclaringType}{member}")
        .Concat(templates.Select(template => template.Name).Order(StringComparer.Ordinal))
        .Aggregate(data, (hash, name) => Wire.Hash(name, hash));
}
