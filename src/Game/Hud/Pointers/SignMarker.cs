namespace Zarvel.Game.Hud;

/// <summary>A marker that covers neither the display's fixed parts nor the signs that were placed before it.</summary>
public abstract class SignMarker : WorldMarker
{
    /// <summary>Pixels by which it stands above its place.</summary>
    public float Shift { get; private set; }

    /// <summary>Takes room near the pixel, which changes <see cref="Shift"/>.</summary>
    /// <param name="covers">What the sign covers, in units around its place.</param>
    /// <param name="sinks">Whether it makes way downwards, which is for signs that hang high.</param>
    protected void MakeWay(Vector2 place, Area covers, bool sinks = false)
    {
        var scale = Widget.ScaleFactor;
        Shift = SignRoom.Current.Glide(Shift, new Area(place + covers.Min * scale, place + covers.Max * scale), sinks);
    }
}
