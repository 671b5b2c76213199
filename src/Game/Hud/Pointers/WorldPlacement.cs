namespace Zarvel.Game.Hud;

/// <summary>Puts widgets over points of the arena.</summary>
static class WorldPlacement
{
    /// <summary>Returns whether the point is in front of the camera.</summary>
    /// <param name="shift">The pixels from there to where the widget stands.</param>
    public static bool StandOver(this Widget widget, Vector3 point, Camera camera, Vector2 shift = default)
    {
        var seen = camera.ToScreen(point);
        widget.PlaceAt(seen.XY + shift);
        widget.Marks = point;
        return seen.Z >= 0;
    }

    /// <summary>Over the point while that is in view, else at the nearest edge of the screen.</summary>
    /// <param name="shift">The pixels from there to where the widget stands.</param>
    public static void KeepOnScreen(this Widget widget, Vector3 point, Camera camera, Vector2 shift = default)
    {
        var place = widget.NearestTo(point, camera);
        widget.PlaceAt(place.XY + shift);
        widget.Marks = place == camera.ToScreen(point) ? point : null;
    }

    /// <summary>The pixels that a widget's children will cover once it stands there, if they stay as the last picture had them.</summary>
    public static Area CoveredAt(this Widget widget, Vector2 place) =>
        widget.LastContentRect.Moved(place - widget.LastScreenRect.Centre);

    /// <summary>The pixel at which the widget is whole on the screen and nearest to the point.</summary>
    public static Vector3 NearestTo(this Widget widget, Vector3 point, Camera camera) =>
        Utilities.ScreenWorldPosition(camera, point, widget.Size * widget.ScaleFactor, snapToSides: false);
}
