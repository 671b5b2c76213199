using System.Buffers.Binary;
using System.Text;

namespace Zarvel.Engine;

/// <summary>Writes primitive values little-endian into a buffer that grows and is used again.</summary>
public sealed class WireWriter
{
    public const int MaxStringBytes = 32767;

    byte[] _buffer = new byte[256];

    public int Length { get; private set; }

    /// <summary>What was written; valid until the next <see cref="Clear"/>.</summary>
    public Bytes Written => new(new ArraySegment<byte>(_buffer, 0, Length));

    public void Clear() => Length = 0;

    public void Write<T>(T value) => Wire<T>.Write(this, value);

    public void WriteBool(bool value) => WriteByte(value ? (byte)1 : (byte)0);

    public void WriteByte(byte value) => Take(1)[0] = value;

    public void WriteUShort(ushort value) => BinaryPrimitives.WriteUInt16LittleEndian(Take(2), value);

    public void WriteInt(int value) => BinaryPrimitives.WriteInt32LittleEndian(Take(4), value);

    public void WriteUInt(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(Take(4), value);

    public void WriteULong(ulong value) => BinaryPrimitives.WriteUInt64LittleEndian(Take(8), value);

    public void WriteFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);

    public void WriteVector3(Vector3 value)
    {
        WriteFloat(value.X);
        WriteFloat(value.Y);
        WriteFloat(value.Z);
    }

    /// <summary>Seven bits a byte, low bits first: numbers below 128 cost one byte.</summary>
    public void WritePacked(uint value)
    {
        for (; value >= 0x80; value >>= 7)
            WriteByte((byte)(value | 0x80));
        WriteByte((byte)value);
    }

    public void WriteString(string? value)
    {
        if (value is null)
        {
            WriteUShort(0);
            return;
        }

        var count = Encoding.UTF8.GetByteCount(value);
        if (count > MaxStringBytes)
            throw new ArgumentException($"A text of {count} bytes cannot be sent; the limit is {MaxStringBytes}.", nameof(value));

        WriteUShort((ushort)(count + 1));
        Encoding.UTF8.GetBytes(value, Take(count));
    }

    public void WriteBlock(Bytes block)
    {
        WriteUInt(block.Segment.Array is null ? 0 : (uint)block.Segment.Count + 1);
        WriteRaw(block.Span);
    }

    /// <summary>The bytes behind their packed length, so that a reader can skip them unread.</summary>
    public void WriteSection(ReadOnlySpan<byte> bytes)
    {
        WritePacked((uint)bytes.Length);
        WriteRaw(bytes);
    }

    public void WriteRaw(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Take(bytes.Length));

    internal void RemoveFirst(int count)
    {
        _buffer.AsSpan(count, Length - count).CopyTo(_buffer);
        Length -= count;
    }

    Span<byte> Take(int count)
    {
        if (Length + count > _buffer.Length)
            Array.Resize(ref _buffer, Math.Max(Length + count, _buffer.Length * 2));

        Length += count;
        return _buffer.AsSpan(Length - count, count);
    }
}
