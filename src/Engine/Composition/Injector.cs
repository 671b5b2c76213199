/*
 * Fill runs a list of delegates that set the marked members of a target from a context. FillersOf
 * builds that list by reflection when a type is first met, and Fillers keeps it. The delegates
 * receive target and context as arguments, so one list serves every instance and context.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Zarvel.Engine;

/// <summary>Fills the members marked <see cref="InjectAttribute"/>, those of base classes first.</summary>
static class Injector
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The flag is part of the key because the two passes over one type fill different members: a
    /// mark belongs to the pass whose forOwner equals its own.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, bool ForOwner), Action<object, Context>[]> Fillers = new();

    public static void Fill(object target, Context context, bool forOwner = false)
    {
        foreach (var fill in Fillers.GetOrAdd((target.GetType(), forOwner), FillersOf))
            fill(target, context);
    }

    static Action<object, Context>[] FillersOf((Type, bool) key)
    {
        var (type, forOwner) = key;
        var nullability = new NullabilityInfoContext();
        List<Action<object, Context>> values = [];
        List<Action<object, Context>> calls = [];
        foreach (var member in Lineage(type).SelectMany(level => level.GetMembers(Own)))
        {
            if (member.GetCustomAttribute<InjectAttribute>(inherit: false) is not { } mark || mark.ForOwner != forOwner)
                continue;

            var asker = $"{type.Name}.{member.Name}";
            if (member is FieldInfo field)
            {
                var want = new Want(nullability.Create(field), mark.Id, asker);
                values.Add((target, context) => field.SetValue(target, want.From(context)));
            }
            else if (member is PropertyInfo property)
            {
                var want = new Want(nullability.Create(property), mark.Id, asker);
                values.Add((target, context) => property.SetValue(target, want.From(context)));
            }
            else if (member is MethodInfo method)
            {
                Want[] wants = [.. method.GetParameters().Select(parameter => new Want(nullability.Create(parameter), null, asker))];
                // Without wrapping, an exception from the marked method reaches the caller as
                // itself, not inside a TargetInvocationException.
                calls.Add((target, context) =>
                    method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, [.. wants.Select(want => want.From(context))], null));
            }
        }
        // Methods come after all values, so even a base class's method finds the fields of derived
        // classes filled.
        return [.. values, .. calls];
    }

    /// <summary>
    /// Ends with the type itself. Own has DeclaredOnly, so each level yields its own members,
    /// private ones included, without repeating inherited ones.
    /// </summary>
    static IEnumerable<Type> Lineage(Type? type) => type is null ? [] : Lineage(type.BaseType).Append(type);

    sealed record Want(NullabilityInfo Member, string? Id, string Asker)
    {
        bool IsOptional => Member.ReadState == NullabilityState.Nullable;

        /// <summary>
        /// An optional member with no binding is set to null, which replaces any initial value.
        /// </summary>
        public object? From(Context context) =>
            context.Find(Member.Type, Id) ?? (IsOptional ? null : throw Context.Unbound(Member.Type, Id, Asker));
    }
}
