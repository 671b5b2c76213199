/*
 * Draws a random value for a type from short lists of extremes and the caller's floats. Any hands
 * structs to AnyStruct, which calls Any for each field, so nested structs are filled too.
 */
using System.Reflection;

namespace Zarvel.Testing;

/// <summary>Well-formed values that nobody honest would send.</summary>
public sealed class WildValues(Dice dice, params float[] floats)
{
    const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// Also used for uint, where the default unchecked cast turns -1 into 4294967295.
    /// </summary>
    static readonly int[] Integers = [int.MinValue, -1, 0, 1, 2, 7, 1000, int.MaxValue];

    /// <summary>Of a class, a block of bytes or a value that may be absent: none.</summary>
    public object? Any(Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => dice.Pick([.. Enum.GetValues(type).Cast<object>()]),
        TypeCode.Boolean => dice.Value < 0.5f,
        TypeCode.Int32 => dice.Pick(Integers),
        TypeCode.UInt32 => (uint)dice.Pick(Integers),
        TypeCode.Single => dice.Pick(floats),
        TypeCode.String => dice.Pick<string?>([null, "", "<size=900>", new string('x', 300)]),
        _ when type.IsValueType && type != typeof(Bytes) && Nullable.GetUnderlyingType(type) is null => AnyStruct(type),
        _ => type.IsValueType ? Activator.CreateInstance(type) : null,
    };

    object AnyStruct(Type type)
    {
        // Kept boxed as object, so that SetValue writes into this one box; a struct-typed local
        // would be copied at each call and stay unchanged.
        var value = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(Fields))
            field.SetValue(value, Any(field.FieldType));
        return value;
    }
}
