namespace Zarvel.Engine;

/// <summary>The look of one half of an <see cref="Outline"/>.</summary>
public sealed class OutlinePass
{
    public bool Enabled { get; set; }
    public Colour Colour { get; set; }
    public Colour Fill { get; set; }

    /// <summary>The silhouette is drawn in stripes.</summary>
    public bool Interlaced { get; set; }
}
