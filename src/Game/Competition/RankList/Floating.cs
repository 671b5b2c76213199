namespace Zarvel.Game.Competition;

/// <summary>Takes widgets out of a list.</summary>
static class Floating
{
    /// <summary>Makes it the last child of another widget, outside that one's layout, without moving or resizing it.</summary>
    public static void FloatOver(this Widget widget, Widget parent)
    {
        var (pixel, size) = (widget.ScreenPosition, widget.Extent);
        widget.SceneObject.Parent = parent.SceneObject;
        (widget.IgnoresLayout, widget.Size) = (true, size);
        widget.AnchorMin = widget.AnchorMax = Vector2.UnitY;
        widget.PlaceAt(pixel);

        // Settled at once: the parent may scroll before the next layout, and must then take the widget along.
        widget.Position = widget.Position;
    }
}
