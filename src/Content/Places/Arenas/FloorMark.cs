namespace Zarvel.Content;

/// <summary>Paint on an arena's floor.</summary>
public sealed record FloorMark
{
    public enum Shape { Rect, Ring, Disc, Dashes, Hatch, Number }

    public enum Tone { Line, Accent, Dark, Light }

    public required Shape Mark { get; init; }
    public Tone Paint { get; init; }

    /// <summary>x and z.</summary>
    public Vector2 At { get; init; }

    /// <summary>
    /// Rect and Hatch: width, length. Ring: radius, line. Disc: radius. Dashes: length, width, step. Number: height.
    /// </summary>
    public required float[] Size { get; init; }

    public float Turn { get; init; }

    /// <summary>It lies in every fight zone, measured from that zone's middle.</summary>
    public bool EachZone { get; init; }

    public bool Alone { get; init; }

    /// <summary>Makes a rectangle a piece of floor with this tag, on which steps sound different.</summary>
    public string? Tag { get; init; }

    internal int SizesNeeded => Mark switch
    {
        Shape.Disc or Shape.Number => 1,
        Shape.Dashes => 3,
        _ => 2,
    };
}
