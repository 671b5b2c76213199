namespace Zarvel.Engine;

/// <summary>The first half of layout: widths bottom up, then widths handed down and the heights that follow from them.</summary>
static class Measuring
{
    /// <summary>Finds the width that a widget and everything in it would like, and notes which children are shown.</summary>
    public static void WantWidth(Widget widget)
    {
        widget.CollectShownChildren();
        float sum = 0, widest = 0;
        var count = 0;
        foreach (var child in widget.Shown)
        {
            WantWidth(child);
            if (!GivesSize(widget, child, child.StretchesX))
                continue;

            sum += child.Wanted.X;
            widest = Math.Max(widest, child.Wanted.X);
            count++;
        }

        var content = widget.Flow switch
        {
            Flow.Row => sum + Gaps(widget, count),
            Flow.Grid => widest * widget.Columns + Gaps(widget, widget.Columns),
            _ => widest,
        };
        var width = widget.Size.X >= 0 && !widget.StretchesX ? widget.Size.X : Math.Max(content + widget.Pad.Width, widget.ContentWidth());
        widget.Wanted.X = Math.Max(width, widget.MinWidth);
    }

    /// <summary>Gives a widget its width, shares that among its children and finds the height it would like with it.</summary>
    public static void GiveWidth(Widget widget, float width)
    {
        widget.Given.X = width = Math.Max(width, 0);
        var inner = width - widget.Pad.Width;
        var perGrow = widget.Flow == Flow.Row ? FreePerGrow(widget, inner, axis: 0) : 0;
        float finishedRows = 0, tallest = 0;
        var count = 0;
        foreach (var child in widget.Shown)
        {
            GiveWidth(child, widget.LinesUp(child) ? WidthInLine(widget, child, inner, perGrow) : AnchoredSize(child, width, axis: 0));
            if (!GivesSize(widget, child, child.StretchesY))
                continue;

            var beginsRow = widget.Flow == Flow.Column || (widget.Flow == Flow.Grid && count % widget.Columns == 0);
            if (beginsRow && count > 0)
            {
                finishedRows += tallest + widget.Gap;
                tallest = 0;
            }

            tallest = Math.Max(tallest, child.Wanted.Y);
            count++;
        }

        var content = Math.Max(finishedRows + tallest + widget.Pad.Height, widget.ContentHeight(width));
        widget.Wanted.Y = widget.Size.Y >= 0 && !widget.StretchesY ? widget.Size.Y : content;
    }

    public static float AnchoredSize(Widget widget, float parentSize, int axis)
    {
        var stretch = widget.AnchorMax[axis] - widget.AnchorMin[axis];
        return stretch == 0 ? widget.Wanted[axis] : parentSize * stretch + widget.Size[axis];
    }

    /// <summary>What each unit of <see cref="Widget.Grow"/> gets of the room left in a line; negative when the line is too full.</summary>
    public static float FreePerGrow(Widget widget, float room, int axis)
    {
        float used = 0, grow = 0;
        var count = 0;
        foreach (var child in widget.Shown)
        {
            if (!widget.LinesUp(child))
                continue;

            used += child.Wanted[axis];
            grow += child.Grow;
            count++;
        }

        return grow > 0 ? (room - used - Gaps(widget, count)) / grow : 0;
    }

    public static float CellWidth(Widget grid, float inner) => (inner - Gaps(grid, grid.Columns)) / grid.Columns;

    public static float Gaps(Widget widget, int count) => widget.Gap * Math.Max(count - 1, 0);

    static bool GivesSize(Widget parent, Widget child, bool stretches) => !child.IgnoresLayout && (parent.Flow != Flow.None || !stretches);

    static float WidthInLine(Widget parent, Widget child, float inner, float perGrow)
    {
        if (parent.Flow == Flow.Row)
            return Math.Max(child.Wanted.X + child.Grow * perGrow, child.MinWidth);

        if (child.Size.X >= 0 && !child.StretchesX)
            return child.Wanted.X;

        var room = parent.Flow == Flow.Grid ? CellWidth(parent, inner) : inner;
        return parent.Cross == Side.Stretch || child.StretchesX ? room : Math.Min(child.Wanted.X, room);
    }
}
