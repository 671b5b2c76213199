namespace Zarvel.Engine;

/// <summary>One letter or inline icon of a label, with what its tags made of it.</summary>
record struct Letter(char Code, Face Face, float Size, Colour? Colour)
{
    public IconShape? Icon { get; init; }

    public float Advance { get; init; }
}
