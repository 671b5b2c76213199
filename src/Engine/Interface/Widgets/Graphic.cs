namespace Zarvel.Engine;

/// <summary>A widget that draws something in a colour. Disabled, it draws nothing while its children still do.</summary>
public abstract class Graphic(At? at, Flow flow = Flow.None, float gap = 0, Pad pad = default, Side main = Side.Start, Side? cross = null)
    : Widget(at, flow, gap, pad, main, cross)
{
    /// <summary>The colour of text and icons; plates and pictures are multiplied by it.</summary>
    public Colour Colour { get; set => Repaint(ref field, value); } = Colour.White;

    /// <summary>A second factor, for effects that must leave <see cref="Colour"/> to its owner.</summary>
    public Colour Tint { get; set => Repaint(ref field, value); } = Colour.White;

    /// <summary>The alpha of its own colour; unlike <see cref="Widget.Alpha"/> it leaves the children alone.</summary>
    public float Opacity
    {
        get => Colour.A;
        set => Colour = Colour with { A = value };
    }

    /// <summary>The colour that the state of its button gives it for now, in place of its own.</summary>
    internal Colour? StateInk { get; set; }

    internal Colour Ink => (StateInk ?? Colour) * Tint;
}
