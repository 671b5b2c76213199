using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>One corner of a mesh, in the 28 bytes that the graphics card reads.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Vertex
{
    public Vector3 Position;
    public PackedDirection Normal;

    /// <summary>The share of <see cref="SecondBone"/>, 0 to 127.</summary>
    public sbyte SecondWeight;

    public byte Red, Green, Blue;

    /// <summary>How much of the sky this corner sees: 255 in the open, less in nooks.</summary>
    public byte Openness;

    public byte Glow;
    public PaintSlot Slot;
    public byte Gloss;

    /// <summary>
    /// The bone that carries this corner. Scenery has none: spectators keep the phase of their hopping here, and covers a 1.
    /// </summary>
    public byte Bone;

    /// <summary>The way in which outlines inflate this corner. Scenery, which has none, keeps the light of its lamps here.</summary>
    public PackedDirection Outward;

    public sbyte SecondBone;
}
