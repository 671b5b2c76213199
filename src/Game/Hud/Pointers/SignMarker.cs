namespace Zarvel.Game.Hud;

/// <summary>A marker that covers neither the display's fixed parts nor the signs that were placed before it.</summary>
public abstract class SignMarker : WorldMarker
{
    /// <summary>Pixels by which it stands above its place.</summary>
    public float Shift { get; private set; }

    /// <summary>Takes room near the pixels that the sign would cover in its place, which changes <see cref="Shift"/>.</summary>
    /// <param name="sinks">Whether it makes way downwards, which is for signs that hang high.</param>
    protected void MakeWay(Area wanted, bool sinks = false) => Shift = SignRoom.Current.Glide(Shift, wanted, sinks);
}
