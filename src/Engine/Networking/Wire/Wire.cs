using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>The registry of wire forms; enumerations, arrays and references to networked components need no entry.</summary>
public static class Wire
{
    static readonly ConcurrentDictionary<Type, object> Forms = new();

    static Wire()
    {
        Register<bool>((w, value) => w.WriteBool(value), r => r.ReadBool());
        Register<byte>((w, value) => w.WriteByte(value), r => r.ReadByte());
        Register<ushort>((w, value) => w.WriteUShort(value), r => r.ReadUShort());
        Register<int>((w, value) => w.WriteInt(value), r => r.ReadInt());
        Register<uint>((w, value) => w.WriteUInt(value), r => r.ReadUInt());
        Register<long>((w, value) => w.WriteULong((ulong)value), r => (long)r.ReadULong());
        Register<ulong>((w, value) => w.WriteULong(value), r => r.ReadULong());
        Register<float>((w, value) => w.WriteFloat(value), r => r.ReadFloat());
        Register<double>((w, value) => w.WriteULong(BitConverter.DoubleToUInt64Bits(value)), r => r.ReadDouble());
        Register<string?>((w, value) => w.WriteString(value), r => r.ReadString());
        Register<Vector2>(WriteVector2, r => new Vector2(r.ReadFloat(), r.ReadFloat()));
        Register<Vector3>((w, value) => w.WriteVector3(value), r => r.ReadVector3());
        Register<Quaternion>(WriteQuaternion, r => new Quaternion(r.ReadVector3(), r.ReadFloat()));
        Register<Bytes>((w, value) => w.WriteBlock(value), r => r.ReadBlock());
        Register<byte[]?>((w, value) => w.WriteBlock(value is null ? default : new Bytes(value)), ReadByteArray);
    }

    /// <summary>Gives a type its one form. Call it before the first connection; a second form for the same type is ignored.</summary>
    public static void Register<T>(Action<WireWriter, T> write, Func<WireReader, T> read) =>
        Forms.TryAdd(typeof(T), new WireForm<T>(write, read));

    public static bool Knows(Type type) =>
        Forms.ContainsKey(type) || type.IsEnum || IsComponent(type) || (type.IsSZArray && Knows(type.GetElementType()!));

    /// <summary>A number for a name that is the same in every process, unlike a string's own hash code.</summary>
    public static uint Hash(string name, uint seed = 2166136261)
    {
        foreach (var letter in name)
            seed = (seed ^ letter) * 16777619;
        return seed;
    }

    internal static WireForm<T> FormOf<T>() => (WireForm<T>)Forms.GetOrAdd(typeof(T), Derive);

    static bool IsComponent(Type type) => type.IsAssignableTo(typeof(NetworkComponent));

    static object Derive(Type type)
    {
        if (type.IsEnum)
            return Make(nameof(EnumForm), type, Enum.GetUnderlyingType(type));
        if (type.IsSZArray)
            return Make(nameof(ArrayForm), type.GetElementType()!);
        if (IsComponent(type))
            return Make(nameof(ComponentForm), type);

        throw new InvalidOperationException($"{type.Name} has no wire form; give it one with Wire.Register.");

        static object Make(string method, params Type[] types) =>
            typeof(Wire).GetMethod(method, BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(types).Invoke(null, null)!;
    }

    static WireForm<T> EnumForm<T, TNumber>() where T : struct, Enum where TNumber : struct
    {
        var isBitSet = typeof(T).IsDefined(typeof(FlagsAttribute));
        return new((w, value) => w.Write(Unsafe.BitCast<T, TNumber>(value)), r =>
        {
            var value = Unsafe.BitCast<TNumber, T>(r.Read<TNumber>());
            return !r.Strict || isBitSet || Enum.IsDefined(value) ? value : throw new WireException($"{value} is no {typeof(T).Name}.");
        });
    }

    static WireForm<T[]?> ArrayForm<T>() => new(
        (w, items) =>
        {
            w.WriteInt(items?.Length ?? -1);
            foreach (var item in items.AsSpan())
                w.Write(item);
        },
        r =>
        {
            var count = r.ReadInt();
            if (count == -1)
                return null;

            var items = new T[r.CheckCount(count)];
            for (var i = 0; i < count; i++)
                items[i] = r.Read<T>();
            return items;
        });

    static WireForm<T?> ComponentForm<T>() where T : NetworkComponent => new(
        (w, component) =>
        {
            var id = component?.NetId ?? 0;
            w.WriteUInt(id);
            if (id != 0)
                w.WriteByte(component!.Index);
        },
        r =>
        {
            var id = r.ReadUInt();
            return id == 0 ? null : NetworkSession.Current.Objects.Component<T>(id, r.ReadByte());
        });

    static byte[]? ReadByteArray(WireReader reader) =>
        reader.ReadBlock() is { Segment.Array: not null } block ? block.Span.ToArray() : null;

    static void WriteVector2(WireWriter writer, Vector2 value)
    {
        writer.WriteFloat(value.X);
        writer.WriteFloat(value.Y);
    }

    static void WriteQuaternion(WireWriter writer, Quaternion value)
    {
        writer.WriteVector3(new Vector3(value.X, value.Y, value.Z));
        writer.WriteFloat(value.W);
    }
}

/// <summary>How one type is written to the wire and read from it.</summary>
sealed record WireForm<T>(Action<WireWriter, T> Write, Func<WireReader, T> Read);

/// <summary>One type's form, looked up once.</summary>
static class Wire<T>
{
    static WireForm<T> Form => field ??= Wire.FormOf<T>();

    public static void Write(WireWriter writer, T value) => Form.Write(writer, value);

    public static T Read(WireReader reader) => Form.Read(reader);
}
