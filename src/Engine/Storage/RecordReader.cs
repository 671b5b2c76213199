using System.Collections;
using System.Runtime.CompilerServices;
using Tag = Zarvel.Engine.Records.Tag;

namespace Zarvel.Engine;

/// <summary>Reads what <see cref="RecordWriter"/> wrote, led by the type that the caller declares.</summary>
sealed class RecordReader(BinaryReader reader)
{
    /// <param name="declared">None for a value that is only to be passed over, such as a field that its class no longer has.</param>
    public object? Read(Type? declared, int depth)
    {
        if (depth > RecordWriter.Deepest)
            throw new InvalidDataException("the content is nested too deeply");

        var type = declared is null ? null : Nullable.GetUnderlyingType(declared) ?? declared;
        var value = (Tag)reader.ReadByte() switch
        {
            Tag.None => null,
            Tag.Text => reader.ReadString(),
            Tag.Bool => reader.ReadBoolean(),
            Tag.Int => reader.ReadInt32(),
            Tag.Long => reader.ReadInt64(),
            Tag.UInt => reader.ReadUInt32(),
            Tag.Byte => reader.ReadByte(),
            Tag.Float => reader.ReadSingle(),
            Tag.Double => reader.ReadDouble(),
            Tag.Date => DateTime.FromBinary(reader.ReadInt64()),
            Tag.Enum => ReadEnum(ReadType(type)),
            Tag.Bytes => reader.ReadBytes(ReadCount()),
            Tag.List => ReadList(type, depth + 1),
            Tag.Dictionary => ReadDictionary(type, depth + 1),
            Tag.Record => ReadRecord(ReadType(type), depth + 1),
            _ => throw new InvalidDataException("the content holds a kind of value that is not known"),
        };
        return value is null || type is null || type.IsInstanceOfType(value) ? value : throw Other(value.GetType().Name, type);
    }

    object? ReadEnum(Type? type)
    {
        var number = reader.ReadInt64();
        return type is null ? null : Enum.ToObject(type, number);
    }

    object? ReadList(Type? type, int depth)
    {
        var item = type is null ? null : Records.ItemTypesOf(type) is [var only] ? only : throw Other("list", type);
        var items = item is null ? null : (IList?)Activator.CreateInstance(typeof(List<>).MakeGenericType(item));
        for (var left = ReadCount(); left > 0; left--)
        {
            var value = Read(item, depth);
            items?.Add(value);
        }
        if (type is not { IsArray: true })
            return items;

        var array = Array.CreateInstance(item!, items!.Count);
        items.CopyTo(array, 0);
        return array;
    }

    IDictionary? ReadDictionary(Type? type, int depth)
    {
        var types = type is null ? null : Records.ItemTypesOf(type) is { Length: 2 } pair ? pair : throw Other("dictionary", type);
        var entries = types is null ? null : (IDictionary?)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(types));
        for (var left = ReadCount(); left > 0; left--)
        {
            var key = Read(types?[0], depth);
            var value = Read(types?[1], depth);
            entries?.Add(key!, value);
        }
        return entries;
    }

    object? ReadRecord(Type? type, int depth)
    {
        if (type is { IsAbstract: true })
            throw new InvalidDataException($"the content holds a bare {type.Name}");

        var record = type is null ? null
            : type.GetConstructor(Type.EmptyTypes)?.Invoke(null) ?? RuntimeHelpers.GetUninitializedObject(type);
        for (var left = ReadCount(); left > 0; left--)
        {
            var name = reader.ReadString();
            var field = type is null ? null : Array.Find(Records.FieldsOf(type), candidate => Records.NameOf(candidate) == name);
            var value = Read(field?.FieldType, depth);
            field?.SetValue(record, value);
        }
        return record;
    }

    Type? ReadType(Type? declared)
    {
        var name = reader.ReadString();
        return declared is null ? null : Records.TypeNamed(name, declared) ?? throw Other(name, declared);
    }

    int ReadCount()
    {
        var count = reader.Read7BitEncodedInt();
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        return count >= 0 && count <= left ? count : throw new InvalidDataException("the content counts more items than it holds");
    }

    static InvalidCastException Other(string found, Type declared) => new($"it holds a {found} where a {declared.Name} is expected");
}
