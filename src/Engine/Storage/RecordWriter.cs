using System.Collections;
using Tag = Zarvel.Engine.Records.Tag;

namespace Zarvel.Engine;

/// <summary>Writes a value as a tag and its content.</summary>
sealed class RecordWriter(BinaryWriter writer)
{
    public const int Deepest = 32;

    public void Write(object? value, Type declared, int depth)
    {
        if (depth > Deepest)
            throw new NotSupportedException("The value is nested too deeply, or refers to itself.");

        switch (value)
        {
            case null:
                Begin(Tag.None);
                break;
            case string text:
                Begin(Tag.Text).Write(text);
                break;
            case bool flag:
                Begin(Tag.Bool).Write(flag);
                break;
            case int number:
                Begin(Tag.Int).Write(number);
                break;
            case long number:
                Begin(Tag.Long).Write(number);
                break;
            case uint number:
                Begin(Tag.UInt).Write(number);
                break;
            case byte number:
                Begin(Tag.Byte).Write(number);
                break;
            case float number:
                Begin(Tag.Float).Write(number);
                break;
            case double number:
                Begin(Tag.Double).Write(number);
                break;
            case DateTime date:
                Begin(Tag.Date).Write(date.ToBinary());
                break;
            case Enum:
                BeginNamed(Tag.Enum, value.GetType(), declared).Write(Convert.ToInt64(value));
                break;
            case byte[] bytes:
                Begin(Tag.Bytes).Write7BitEncodedInt(bytes.Length);
                writer.Write(bytes);
                break;
            case IDictionary entries when Records.ItemTypesOf(declared) is [var key, var item]:
                Write(entries, key, item, depth + 1);
                break;
            case IList items when Records.ItemTypesOf(declared) is [var item]:
                Write(items, item, depth + 1);
                break;
            default:
                WriteRecord(value, declared, depth + 1);
                break;
        }
    }

    void Write(IDictionary entries, Type key, Type item, int depth)
    {
        Begin(Tag.Dictionary).Write7BitEncodedInt(entries.Count);
        foreach (DictionaryEntry entry in entries)
        {
            Write(entry.Key, key, depth);
            Write(entry.Value, item, depth);
        }
    }

    void Write(IList items, Type item, int depth)
    {
        Begin(Tag.List).Write7BitEncodedInt(items.Count);
        foreach (var value in items)
            Write(value, item, depth);
    }

    void WriteRecord(object value, Type declared, int depth)
    {
        var type = value.GetType();
        if (type.IsPrimitive || value is IEnumerable or Component or Delegate)
            throw new NotSupportedException($"A {type.Name} cannot be stored.");

        var fields = Records.FieldsOf(type);
        BeginNamed(Tag.Record, type, declared).Write7BitEncodedInt(fields.Length);
        foreach (var field in fields)
        {
            writer.Write(Records.NameOf(field));
            Write(field.GetValue(value), field.FieldType, depth);
        }
    }

    BinaryWriter BeginNamed(Tag tag, Type type, Type declared)
    {
        if (Records.TypeNamed(type.Name, Nullable.GetUnderlyingType(declared) ?? declared) != type)
        {
            throw new NotSupportedException(
                $"A {type.Name} cannot be stored as a {declared.Name}: call Records.Register<{type.Name}>() first.");
        }

        Begin(tag).Write(type.Name);
        return writer;
    }

    BinaryWriter Begin(Tag tag)
    {
        writer.Write((byte)tag);
        return writer;
    }
}
