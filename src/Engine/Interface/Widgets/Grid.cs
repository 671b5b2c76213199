namespace Zarvel.Engine;

/// <summary>Lines up its children in rows of equally wide cells.</summary>
public sealed class Grid : Widget
{
    public Grid(int columns, float gap = 0, At? at = null, Pad pad = default) : base(at, Flow.Grid, gap, pad) => Columns = columns;
}
