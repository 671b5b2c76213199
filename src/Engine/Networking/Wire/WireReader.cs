using System.Buffers.Binary;
using System.Text;

namespace Zarvel.Engine;

/// <summary>Reads what a <see cref="WireWriter"/> wrote, and throws <see cref="WireException"/> rather than believe a bad length.</summary>
public sealed class WireReader
{
    ArraySegment<byte> _rest = ArraySegment<byte>.Empty;

    /// <summary>Set for what clients send: floats must be finite and enumeration values must have a name.</summary>
    public bool Strict { get; init; }

    public int Remaining => _rest.Count;

    public WireReader Open(Bytes bytes)
    {
        _rest = bytes.Segment.Array is null ? ArraySegment<byte>.Empty : bytes.Segment;
        return this;
    }

    public T Read<T>() => Wire<T>.Read(this);

    public bool ReadBool() => ReadByte() != 0;

    public byte ReadByte() => Take(1)[0];

    public ushort ReadUShort() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public uint ReadUInt() => BinaryPrimitives.ReadUInt32LittleEndian(Take(4));

    public ulong ReadULong() => BinaryPrimitives.ReadUInt64LittleEndian(Take(8));

    public float ReadFloat() => Checked(BinaryPrimitives.ReadSingleLittleEndian(Take(4)));

    public double ReadDouble() => Checked(BinaryPrimitives.ReadDoubleLittleEndian(Take(8)));

    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());

    public uint ReadPacked()
    {
        var value = 0u;
        for (var shift = 0; shift < 32; shift += 7)
        {
            var part = ReadByte();
            value |= (uint)(part & 0x7F) << shift;
            if (part < 0x80)
                return value;
        }

        throw new WireException("A packed number is longer than five bytes.");
    }

    public string? ReadString()
    {
        var length = ReadUShort();
        if (length > WireWriter.MaxStringBytes + 1)
            throw new WireException($"A text of {length - 1} bytes is over the limit.");

        return length == 0 ? null : Encoding.UTF8.GetString(Take(length - 1));
    }

    public Bytes ReadBlock()
    {
        var length = ReadUInt();
        return length == 0 ? default : new Bytes(Take(length - 1));
    }

    public Bytes ReadRest() => new(Take(Remaining));

    public Bytes ReadSection() => new(Take(ReadPacked()));

    /// <summary>Refuses a number of elements that cannot fit into what is left, before anything is allocated for them.</summary>
    public int CheckCount(long count) =>
        count >= 0 && count <= Remaining ? (int)count : throw new WireException($"{count} elements do not fit into {Remaining} bytes.");

    public void ExpectEnd()
    {
        if (Remaining > 0)
            throw new WireException($"{Remaining} bytes are left over.");
    }

    T Checked<T>(T number) where T : IFloatingPoint<T> =>
        !Strict || T.IsFinite(number) ? number : throw new WireException("A number is not finite.");

    ArraySegment<byte> Take(long count)
    {
        if (count > _rest.Count)
            throw new WireException($"{count} bytes are needed, {_rest.Count} are left.");

        var taken = _rest.Slice(0, (int)count);
        _rest = _rest.Slice((int)count);
        return taken;
    }
}
