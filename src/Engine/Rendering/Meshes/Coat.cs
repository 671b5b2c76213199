namespace Zarvel.Engine;

/// <summary>The paint on a surface: an sRGB colour, and gloss and own light from 0 to 1.</summary>
public readonly record struct Coat(Vector3 Rgb, float Gloss = 0, float Glow = 0, PaintSlot Slot = PaintSlot.Own)
{
    /// <summary>A coat whose colour the material hands in.</summary>
    public static Coat From(PaintSlot slot, float gloss = 0, float glow = 0) => new(Vector3.One, gloss, glow, slot);

    /// <summary>The same paint, reflecting only this share of the light.</summary>
    public Coat Darker(float share) => this with { Rgb = Rgb * MathF.Pow(share, 1 / 2.2f) };
}
