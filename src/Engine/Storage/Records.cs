using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zarvel.Engine;

/// <summary>
/// One value as bytes, with its type: texts, numbers, enums, dates, lists, dictionaries, and classes and structs of those.
/// The reader makes only the types that its caller's type declares and those registered here, never one that the bytes ask for.
/// </summary>
public static class Records
{
    const int ChecksumSize = sizeof(uint);

    static readonly ConcurrentDictionary<string, Type> Registered = new();
    static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    internal enum Tag : byte { None = 1, Text, Bool, Int, Long, UInt, Byte, Float, Double, Date, Enum, List, Dictionary, Record, Bytes }

    /// <summary>Allows a class or enum to be stored where its base class or <c>object</c> is declared.</summary>
    public static void Register<T>() => Registered[typeof(T).Name] = typeof(T);

    /// <exception cref="NotSupportedException">The value holds something that could not be read back.</exception>
    public static byte[] Write(object? value)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        new RecordWriter(writer).Write(value, value?.GetType() ?? typeof(object), 0);
        writer.Write(Checksum(stream.GetBuffer().AsSpan(0, (int)stream.Length)));
        return stream.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    /// <exception cref="InvalidCastException">They hold a value of another type.</exception>
    public static T? Read<T>(ReadOnlySpan<byte> content)
    {
        if (!IsWhole(content))
            throw new InvalidDataException("the content is cut short or damaged");

        try
        {
            using var reader = new BinaryReader(new MemoryStream(content[..^ChecksumSize].ToArray()));
            return new RecordReader(reader).Read(typeof(T), 0) is T value ? value : default;
        }
        catch (Exception error) when (error is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("the content is malformed", error);
        }
    }

    /// <summary>The type that a stored name stands for where <paramref name="declared"/> is expected, if it is allowed there.</summary>
    internal static Type? TypeNamed(string name, Type declared) =>
        declared.Name == name ? declared : Registered.GetValueOrDefault(name) is { } known && known.IsAssignableTo(declared) ? known : null;

    internal static FieldInfo[] FieldsOf(Type type) => Fields.GetOrAdd(type, static type =>
    [
        .. type.BaseType is { } parent ? FieldsOf(parent) : [],
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => !field.FieldType.IsAssignableTo(typeof(Delegate))),
    ]);

    /// <summary>A field and a property of one name are stored alike, so that one can become the other.</summary>
    internal static string NameOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    internal static Type[] ItemTypesOf(Type collection) =>
        collection.IsArray ? [collection.GetElementType()!] : collection.GenericTypeArguments;

    static bool IsWhole(ReadOnlySpan<byte> content) =>
        content.Length > ChecksumSize &&
        Checksum(content[..^ChecksumSize]) == BinaryPrimitives.ReadUInt32LittleEndian(content[^ChecksumSize..]);

    static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var hash = 2166136261;
        foreach (var value in bytes)
            hash = (hash ^ value) * 16777619;
        return hash;
    }
}
