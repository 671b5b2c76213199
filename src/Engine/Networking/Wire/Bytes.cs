namespace Zarvel.Engine;

/// <summary>A view of a byte block as an argument of a remote call; what arrives is valid only inside that call.</summary>
public readonly record struct Bytes(ArraySegment<byte> Segment)
{
    public ReadOnlySpan<byte> Span => Segment;
}
