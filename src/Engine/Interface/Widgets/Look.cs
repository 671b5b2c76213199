namespace Zarvel.Engine;

/// <summary>The way in which a plate's first colour runs into its second.</summary>
public enum Shading
{
    Down,
    Right,
    Outwards,
}

/// <summary>How a plate is drawn. It is a value, so the states of a button blend; a dark glow is a shadow, a bright one neon.</summary>
public readonly record struct Look(Colour A, Colour B, Shading Shading = Shading.Down)
{
    /// <summary>A white rectangle, to be coloured by the widget.</summary>
    public static readonly Look Plain = new(Colour.White);

    public Look(Colour colour) : this(colour, colour)
    {
    }

    public Colour EdgeColour { get; init; }

    public float EdgeWidth { get; init; }

    public Colour GlowColour { get; init; }

    public float GlowRadius { get; init; }

    /// <summary>How far the sides lean right per unit of height; they lean inside the rectangle.</summary>
    public float Slope { get; init; }

    /// <summary>Top left, top right, bottom right, bottom left: a radius, or below zero the size of a straight cut.</summary>
    public Vector4 Corners { get; init; }

    internal bool IsVisible => A.A > 0 || B.A > 0 || EdgeColour.A > 0 || GlowColour.A > 0;

    public Look Edge(Colour colour, float width) => this with { EdgeColour = colour, EdgeWidth = width };

    public Look Glow(Colour colour, float radius) => this with { GlowColour = colour, GlowRadius = radius };

    public Look Slanted(float slope = 0.2f) => this with { Slope = slope };

    /// <summary>All corners round; more than half the size gives a pill or a disc.</summary>
    public Look Round(float radius = 1000) => this with { Corners = new Vector4(radius) };

    /// <summary>Top right and bottom left cut off, the other two barely round.</summary>
    public Look Cut(float size) => this with { Corners = new Vector4(2, -size, 2, -size) };

    public static Look Lerp(in Look from, in Look to, float t) => t <= 0 ? from : to with
    {
        A = Colour.Lerp(from.A, to.A, t),
        B = Colour.Lerp(from.B, to.B, t),
        EdgeColour = Colour.Lerp(from.EdgeColour, to.EdgeColour, t),
        EdgeWidth = float.Lerp(from.EdgeWidth, to.EdgeWidth, t),
        GlowColour = Colour.Lerp(from.GlowColour, to.GlowColour, t),
        GlowRadius = float.Lerp(from.GlowRadius, to.GlowRadius, t),
    };
}
