namespace Zarvel.Engine;

/// <summary>A plate, of which a part may be drawn: a card, a bar, a ring.</summary>
public class Panel : Graphic
{
    public Panel(
        Look look, At? at = null, Flow flow = Flow.None, float gap = 0, Pad pad = default, Side main = Side.Start, Side? cross = null)
        : base(at, flow, gap, pad, main, cross) => Look = look;

    /// <summary>A plain rectangle whose <see cref="Graphic.Colour"/> is what one sees.</summary>
    public Panel(Colour colour, At? at = null) : this(Look.Plain, at) => Colour = colour;

    public Look Look { get; set => Repaint(ref field, value); }

    /// <summary>How much is drawn, 0 to 1.</summary>
    public float Fill { get; set => Repaint(ref field, value > 0 ? Math.Min(value, 1) : 0); } = 1;

    public FillFrom FillFrom { get; set => Repaint(ref field, value); }

    public FillOrigin FillOrigin { get; set => Repaint(ref field, value); }

    internal override void Paint(Brush brush) => brush.Plate(this, Look);
}
