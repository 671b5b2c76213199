/*
 * Checks subscriber classes by reflection and by the calls found in their methods, without needing
 * an object of them. ClassesIn picks the classes to check, and Mistake returns the first slip it
 * finds as text, or null. Both look through the whole chain of bases, since handlers, joining and
 * leaving may be inherited.
 */
using System.Reflection;

namespace Zarvel.Game.Core;

/// <summary>Finds the slips that leave a handler deaf, or hearing after its end, and says how to mend them.</summary>
public static class Subscribers
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>A base class is checked with its heirs, since the joining may be left to them.</summary>
    public static IEnumerable<Type> ClassesIn(params Assembly[] assemblies)
    {
        Type[] types = [.. assemblies.SelectMany(assembly => assembly.GetTypes())];
        // Interfaces have no base, and the null they add to the excluded set matches no type.
        return types.Except(types.Select(type => type.BaseType!)).Where(type => !type.IsAbstract && MethodsOf(type).Any(IsHandler));
    }

    /// <summary>What is wrong with a class that has handlers, or none.</summary>
    public static string? Mistake(Type subscriber)
    {
        MethodBase[] methods = [.. MethodsOf(subscriber)];
        if (Array.Find(methods, method => IsHandler(method) && (!method.IsPublic || method.IsStatic)) is { } hidden)
            return $"{NameOf(hidden)} is marked [Subscribe] but is not public, or is static.";
        // This must precede the joining test: MethodsOf also lists overridden base methods, so a
        // base's Register would satisfy Joins even when the override never reaches it.
        if (methods.OfType<MethodInfo>().FirstOrDefault(SkipsBaseThatJoinsOrLeaves) is { } forgetful)
            return $"{NameOf(forgetful)} must call base.{forgetful.Name}().";
        if (!methods.Any(Joins))
            return $"{subscriber.Name} has handlers but never joins the bus: derive it from BusComponent or BusService, or call Register.";

        return methods.Any(Leaves) ? null : $"{subscriber.Name} never leaves the bus: call UnRegister where it ends.";
    }

    /// <summary>
    /// Walking up the bases with DeclaredOnly also yields their private methods, which a single
    /// lookup on the derived type would omit.
    /// </summary>
    static IEnumerable<MethodBase> MethodsOf(Type? type) =>
        type is null ? [] : type.GetMembers(Declared).OfType<MethodBase>().Concat(MethodsOf(type.BaseType));

    static bool IsHandler(MethodBase method) => method.IsDefined(typeof(Subscribe));

    static bool SkipsBaseThatJoinsOrLeaves(MethodInfo method)
    {
        if (method.GetBaseDefinition() == method)
            return false;

        var overridden = MethodsOf(method.DeclaringType!.BaseType)
            .OfType<MethodInfo>()
            .Where(other => other.GetBaseDefinition() == method.GetBaseDefinition());
        // For example, an OnCreated override in a BusComponent heir is caught when it calls
        // neither Register nor any method named OnCreated.
        return overridden.Any(other => (Joins(other) && !Joins(method)) || (Leaves(other) && !Leaves(method)))
            && !MethodWords.CallsOf(method).Any(called => called.Name == method.Name);
    }

    static bool Joins(MethodBase method) => CallsBus(method, nameof(Register));

    static bool Leaves(MethodBase method) => CallsBus(method, nameof(UnRegister));

    /// <summary>
    /// The prefix lets UnRegister also match UnRegisterIfRegistered, while Register matches neither
    /// of those.
    /// </summary>
    static bool CallsBus(MethodBase method, string operation) =>
        MethodWords.CallsOf(method).Any(called => called.DeclaringType == typeof(ZarvelEventBus) && called.Name.StartsWith(operation));

    static string NameOf(MethodBase method) => $"{method.DeclaringType!.Name}.{method.Name}";
}
