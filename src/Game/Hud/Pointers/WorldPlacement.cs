namespace Zarvel.Game.Hud;

/// <summary>Puts widgets over points of the arena.</summary>
static class WorldPlacement
{
    /// <summary>Returns whether the point is in front of the camera.</summary>
    public static bool StandOver(this Widget widget, Vector3 point, Camera camera)
    {
        var seen = camera.ToScreen(point);
        widget.PlaceAt(new Vector2(seen.X, seen.Y));
        widget.Marks = point;
        return seen.Z >= 0;
    }

    /// <summary>Over the point while that is in view, else at the nearest edge of the screen.</summary>
    public static void KeepOnScreen(this Widget widget, Vector3 point, Camera camera)
    {
        var place = Utilities.ScreenWorldPosition(camera, point, widget.Size * widget.ScaleFactor, snapToSides: false);
        widget.PlaceAt(new Vector2(place.X, place.Y));
        widget.Marks = place == camera.ToScreen(point) ? point : null;
    }
}
