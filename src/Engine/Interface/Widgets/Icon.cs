namespace Zarvel.Engine;

/// <summary>A picture of a given height and one colour, as wide as its shape.</summary>
public sealed class Icon : Picture
{
    public Icon(Sprite? sprite, float height, Colour? colour = null, At? at = null) : base(sprite, at)
    {
        Size = Size with { Y = height };
        Colour = colour ?? Colour.White;
    }
}
