using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>What a quad shows.</summary>
public enum QuadKind
{
    Plate,
    Glyph,
    Picture,
}

/// <summary>One plate, letter, icon or picture, laid out in memory as the shader reads it: nine groups of 16 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Quad
{
    /// <summary>In pixels.</summary>
    public Vector2 Centre;

    /// <summary>In units.</summary>
    public Vector2 Half;

    /// <summary>The pixels that one unit along each of its own axes moves by.</summary>
    public Vector2 AxisX, AxisY;

    /// <summary>Left, bottom, right, top in its texture.</summary>
    public Vector4 Uv;

    /// <summary>RGBA bytes, not premultiplied.</summary>
    public uint ColourA, ColourB, EdgeColour, GlowColour;

    public Vector4 Corners;

    public float EdgeWidth, GlowRadius, Slope, Grey;

    /// <summary>The normals of the two half planes that cut off what is not filled.</summary>
    public Vector2 CutA, CutB;

    public float Kind, Shading;

    /// <summary>Units from the centre to both cuts.</summary>
    public float CutDistance;

    /// <summary>1 when a point needs only be inside one of the cuts, as beyond half a turn.</summary>
    public float EitherCut;

    /// <summary>In pixels. It travels with the quad, so masks do not break the batch.</summary>
    public Area Clip;

    /// <summary>For a picture, as <see cref="PictureCell"/> counts them.</summary>
    public readonly int Page => (int)Uv.Y;
}
