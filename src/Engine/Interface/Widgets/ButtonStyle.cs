namespace Zarvel.Engine;

/// <summary>The five looks of a button, and the colours of its text and icon.</summary>
public sealed record ButtonStyle
{
    /// <summary>Invisible in every state, for buttons whose children are all there is to see.</summary>
    public static readonly ButtonStyle Bare = new();

    public Look Rest { get; init; }
    public Look Hover { get; init; }
    public Look Pressed { get; init; }
    public Look Disabled { get; init; }
    public Look Selected { get; init; }
    public TextStyle Text { get; init; } = new(Face.Strong, 24, Colour.White);
    public Colour? IconColour { get; init; }
    public Colour? DisabledInk { get; init; }
    public Colour? SelectedInk { get; init; }
    public float PressedScale { get; init; } = 1;
}
