namespace Zarvel.Engine;

/// <summary>Lines up its children from left to right.</summary>
public class Row(float gap = 0, At? at = null, Pad pad = default, Side main = Side.Start, Side cross = Side.Centre)
    : Widget(at, Flow.Row, gap, pad, main, cross);
