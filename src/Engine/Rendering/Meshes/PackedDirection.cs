/*
 * Stores each axis in steps of 1/127, so unpacking returns it rounded: 0.3 becomes 38, then about
 * 0.299.
 */
using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Three numbers from -1 to 1 in a byte each.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct PackedDirection(sbyte X, sbyte Y, sbyte Z)
{
    public static PackedDirection Of(Vector3 direction)
    {
        // Clamped first, so that the casts below stay within -127 to 127.
        var steps = Vector3.Round(Vector3.Clamp(direction, -Vector3.One, Vector3.One) * sbyte.MaxValue);
        return new((sbyte)steps.X, (sbyte)steps.Y, (sbyte)steps.Z);
    }

    public Vector3 Unpacked => new Vector3(X, Y, Z) / sbyte.MaxValue;
}
