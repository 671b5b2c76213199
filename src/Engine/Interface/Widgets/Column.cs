namespace Zarvel.Engine;

/// <summary>Lines up its children from top to bottom.</summary>
public class Column(float gap = 0, At? at = null, Pad pad = default, Side main = Side.Start, Side cross = Side.Stretch)
    : Widget(at, Flow.Column, gap, pad, main, cross);
