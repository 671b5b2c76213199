namespace Zarvel.Engine;

/// <summary>The three cuts of the typeface.</summary>
public enum Face
{
    Body,
    Strong,
    Display,
}

/// <summary>A soft outline around letters and icons, in units.</summary>
public readonly record struct Halo(Colour Colour, float Radius);

/// <summary>How a label's letters look; sizes are units per em.</summary>
public sealed record TextStyle(Face Face, float Size, Colour Colour)
{
    public bool Capitals { get; init; }

    /// <summary>Room added after each letter, as a part of the size.</summary>
    public float Spacing { get; init; }

    /// <summary>The height of a line, as a multiple of the size.</summary>
    public float LineHeight { get; init; } = 1.25f;

    /// <summary>The colour that letters run into towards their foot.</summary>
    public Colour? Foot { get; init; }

    public Halo Halo { get; init; }

    /// <summary>The same in another size.</summary>
    public TextStyle Sized(float size) => this with { Size = size };

    /// <summary>The same in another colour.</summary>
    public TextStyle Coloured(Colour colour) => this with { Colour = colour };
}
