/*
 * Walks a value depth first: HoleIn chooses by runtime type, while HoleAmong and HoleInMembers
 * step into entries and fields and hand each back to HoleIn. The first hole found travels up as
 * its description, which Checked throws; a null description means that none was found.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zarvel.Engine;

/// <summary>Finds the holes in a record that was read without complaint: an empty entry, or nothing where a value is promised.</summary>
public static class Soundness
{
    static readonly ConcurrentDictionary<Type, Member[]> Members = new();

    /// <exception cref="InvalidDataException">Names the first hole.</exception>
    public static T Checked<T>(T record) => HoleIn(record) is { } hole ? throw new InvalidDataException($"{hole} is empty") : record;

    /// <summary>
    /// Null is no hole here, because the walkers judge entries and fields before they ask. Strings
    /// must come before IEnumerable, or their characters would be walked.
    /// </summary>
    static string? HoleIn(object? value) => value switch
    {
        null or string or Enum or DateTime => null,
        IDictionary entries => HoleAmong(entries.Values),
        IEnumerable items => HoleAmong(items),
        _ => value.GetType().IsPrimitive ? null : HoleInMembers(value),
    };

    static string? HoleAmong(IEnumerable items)
    {
        foreach (var item in items)
        {
            if ((item is null ? "an entry of a list" : HoleIn(item)) is { } hole)
                return hole;
        }
        return null;
    }

    static string? HoleInMembers(object record)
    {
        foreach (var (field, mayBeNull, mayHoldNull) in Members.GetOrAdd(record.GetType(), MembersOf))
        {
            var value = field.GetValue(record);
            // Dropping the nulls keeps HoleAmong from reporting them, while the remaining entries
            // are still searched.
            if (mayHoldNull && value is IEnumerable items)
                value = items.OfType<object>();
            if ((value is null && !mayBeNull ? $"{record.GetType().Name}.{Records.NameOf(field)}" : HoleIn(value)) is { } hole)
                return hole;
        }
        return null;
    }

    /// <summary>What a record keeps to itself is none of the file's doing.</summary>
    static Member[] MembersOf(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return
        [
            .. from field in Records.FieldsOf(type)
               where !field.FieldType.IsPrimitive && (field.IsPublic || type.GetProperty(Records.NameOf(field))?.SetMethod is not null)
               select Member.Of(field, nullability.Create(field)),
        ];
    }

    readonly record struct Member(FieldInfo Field, bool MayBeNull, bool MayHoldNull)
    {
        /// <summary>
        /// A type without annotations gives Unknown, which counts as may be null. Only a lone type
        /// argument is looked at, so a null in an array or among a dictionary's values is always a
        /// hole.
        /// </summary>
        public static Member Of(FieldInfo field, NullabilityInfo info) =>
            new(field, info.ReadState != NullabilityState.NotNull, info.GenericTypeArguments is [{ ReadState: NullabilityState.Nullable }]);
    }
}
