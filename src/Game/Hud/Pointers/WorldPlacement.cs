namespace Zarvel.Game.Hud;

/// <summary>Puts widgets over points of the arena.</summary>
static class WorldPlacement
{
    /// <summary>Returns whether the point is in front of the camera.</summary>
    /// <param name="shift">Pixels by which the widget stands higher.</param>
    public static bool StandOver(this Widget widget, Vector3 point, Camera camera, float shift = 0)
    {
        var seen = camera.ToScreen(point);
        widget.PlaceAt(new Vector2(seen.X, seen.Y + shift));
        widget.Marks = point;
        return seen.Z >= 0;
    }

    /// <summary>Over the point while that is in view, else at the nearest edge of the screen.</summary>
    /// <param name="shift">Pixels by which the widget stands higher.</param>
    public static void KeepOnScreen(this Widget widget, Vector3 point, Camera camera, float shift = 0)
    {
        var place = widget.NearestTo(point, camera);
        widget.PlaceAt(new Vector2(place.X, place.Y + shift));
        widget.Marks = place == camera.ToScreen(point) ? point : null;
    }

    /// <summary>The pixels that a widget's children will cover once it stands there, if they stay as the last picture had them.</summary>
    public static Area CoveredAt(this Widget widget, Vector2 place) =>
        widget.LastContentRect.Moved(place - widget.LastScreenRect.Centre);

    /// <summary>The pixel at which the widget is whole on the screen and nearest to the point.</summary>
    public static Vector3 NearestTo(this Widget widget, Vector3 point, Camera camera) =>
        Utilities.ScreenWorldPosition(camera, point, widget.Size * widget.ScaleFactor, snapToSides: false);
}
