/*
 * Places widgets from the top down, in a space where y points up. Alone has Measuring find all
 * widths and wanted heights first, since heights depend on widths, and then Anchored starts the
 * descent. Put settles a widget and passes its children on to Line, Grid or Anchored, each of
 * which sets the child's final height and comes back to Put. Given.X is only read here; Given.Y is
 * written just before a widget is put.
 */
namespace Zarvel.Engine;

/// <summary>The second half of layout: heights handed down, and every measured widget put in its place on the screen.</summary>
static class Placing
{
    /// <summary>Lays out a tree over the whole screen.</summary>
    public static void Root(Widget root, Vector2 screen)
    {
        var scale = Canvas.ScaleFor(screen);
        // The parent area is in layout units, so the screen is divided by the scale that the
        // matrix multiplies back in.
        Alone(root, new Area(Vector2.Zero, screen / scale), Matrix3x2.CreateScale(scale));
    }

    /// <summary>Lays out one subtree by its anchors, whatever its siblings do.</summary>
    public static void Alone(Widget widget, Area parent, in Matrix3x2 parentToScreen)
    {
        Measuring.WantWidth(widget);
        Measuring.GiveWidth(widget, Measuring.AnchoredSize(widget, parent.Size.X, axis: 0));
        Anchored(widget, parent, parentToScreen);
    }

    static void Anchored(Widget widget, Area parent, in Matrix3x2 parentToScreen)
    {
        widget.Given.Y = Math.Max(Measuring.AnchoredSize(widget, parent.Size.Y, axis: 1), 0);
        // The pivot picks a point between the anchors: anchors (0, 0) and (1, 0) with pivot (0.5,
        // 0) give the middle of the parent's lower edge.
        var anchor = widget.AnchorMin + (widget.AnchorMax - widget.AnchorMin) * widget.Pivot;
        Put(widget, parent.Min + parent.Size * anchor, parentToScreen);
    }

    static void InSlot(Widget parent, Widget child, float left, float top, float height)
    {
        child.Given.Y = Math.Max(height, 0);
        // Slots are given by their upper left corner, but Put wants the pivot. With top 100,
        // height 40 and pivot 0.5, y becomes 60 + 20 = 80.
        Put(child, new Vector2(left, top - child.Given.Y) + child.Given * child.Pivot, parent.Matrix);
    }

    static void Put(Widget widget, Vector2 origin, in Matrix3x2 parentToScreen)
    {
        // Must come first, as the area and matrix that the children are placed by are read from
        // the widget afterwards.
        widget.Settle(origin, parentToScreen);
        if (widget.Shown.Length == 0)
            return;

        var whole = widget.OwnArea;
        var pad = widget.Pad;
        var inner = new Area(whole.Min + new Vector2(pad.Left, pad.Bottom), whole.Max - new Vector2(pad.Right, pad.Top));
        if (widget.Flow == Flow.Grid)
            Grid(widget, inner);
        else if (widget.Flow != Flow.None)
            Line(widget, inner, axis: widget.Flow == Flow.Row ? 0 : 1);

        foreach (var child in widget.Shown)
        {
            // Children outside the line or grid are anchored to the whole area, without the
            // padding.
            if (!widget.LinesUp(child))
                Anchored(child, whole, widget.Matrix);
        }
    }

    static void Line(Widget widget, Area inner, int axis)
    {
        // Only a column shares out room here; a row's growth is already in the widths that
        // GiveWidth handed down. In a column that is too full the share is negative and shrinks
        // the children that grow, down to 0 at the least.
        var perGrow = axis == 1 ? Measuring.FreePerGrow(widget, inner.Size.Y, axis) : 0;
        float Length(Widget child) => axis == 0 ? child.Given.X : Math.Max(child.Wanted.Y + child.Grow * perGrow, 0);

        var free = inner.Size[axis];
        var count = 0;
        foreach (var child in widget.Shown)
        {
            if (!widget.LinesUp(child))
                continue;

            free -= Length(child);
            count++;
        }

        free -= Measuring.Gaps(widget, count);
        // Stretch spreads the free room between the children: three of 60 in 300 with a gap of 10
        // leave 100, so each gap becomes 10 + 50 = 60.
        var gap = widget.Gap + (widget.Main == Side.Stretch && count > 1 ? free / (count - 1) : 0);
        var along = free * widget.Main.Share();
        var across = widget.Cross.Share();
        for (var i = 0; i < widget.Shown.Length; i++)
        {
            var child = widget.Shown[widget.Reverse ? widget.Shown.Length - 1 - i : i];
            if (!widget.LinesUp(child))
                continue;

            if (axis == 0)
            {
                var height = HeightInRow(widget, child, inner.Size.Y);
                InSlot(widget, child, inner.Min.X + along, inner.Max.Y - (inner.Size.Y - height) * across, height);
            }
            else
            {
                InSlot(widget, child, inner.Min.X + (inner.Size.X - child.Given.X) * across, inner.Max.Y - along, Length(child));
            }

            along += Length(child) + gap;
        }
    }

    static void Grid(Widget widget, Area inner)
    {
        var cell = Measuring.CellWidth(widget, inner.Size.X);
        float top = inner.Max.Y, rowHeight = 0;
        var count = 0;
        for (var i = 0; i < widget.Shown.Length; i++)
        {
            var child = widget.Shown[i];
            if (!widget.LinesUp(child))
                continue;

            var column = count++ % widget.Columns;
            if (column == 0)
            {
                // The count has already gone up, so the first row does not move down. The step
                // uses the height of the row just finished and must come before rowHeight is
                // replaced.
                top -= count > 1 ? rowHeight + widget.Gap : 0;
                rowHeight = RowHeight(widget, i);
            }

            var left = inner.Min.X + column * (cell + widget.Gap) + (cell - child.Given.X) * widget.Cross.Share();
            InSlot(widget, child, left, top, HeightInRow(widget, child, rowHeight));
        }
    }

    static float RowHeight(Widget grid, int first)
    {
        float tallest = 0;
        // Looks ahead from the row's first child, as the height must be known before any of the
        // row is placed. The last row may have fewer children than columns.
        for (int i = first, taken = 0; i < grid.Shown.Length && taken < grid.Columns; i++)
        {
            if (!grid.LinesUp(grid.Shown[i]))
                continue;

            tallest = Math.Max(tallest, grid.Shown[i].Wanted.Y);
            taken++;
        }

        return tallest;
    }

    /// <summary>
    /// Under a stretching Cross, only a child without a fixed height fills the row; one with a set
    /// height keeps it.
    /// </summary>
    static float HeightInRow(Widget row, Widget child, float room) =>
        child.StretchesY || (row.Cross == Side.Stretch && child.Size.Y < 0) ? room : child.Wanted.Y;
}
