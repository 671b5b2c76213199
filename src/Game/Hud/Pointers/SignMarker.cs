namespace Zarvel.Game.Hud;

/// <summary>A marker that covers neither the display's fixed parts nor the signs that were placed before it.</summary>
public abstract class SignMarker : WorldMarker
{
    OwnBack? _ownBack;

    /// <summary>Pixels from its place to where it stands.</summary>
    public Vector2 Shift { get; private set; }

    /// <summary>Takes room near the pixels that the sign would cover in its place, which changes <see cref="Shift"/>.</summary>
    /// <param name="sinks">Whether it makes way downwards, which is for signs that hang high.</param>
    protected void MakeWay(Area wanted, bool sinks = false) => Shift = new(0, SignRoom.Current.Glide(Shift.Y, wanted, sinks));

    /// <summary>The same for a sign that may hang as low as the player's own fighter, whose back it leaves free as well.</summary>
    protected void MakeWay(Area wanted, Camera camera)
    {
        var aside = (_ownBack ??= new()).Glide(wanted, camera);
        MakeWay(wanted.Moved(new(aside, 0)));
        Shift = Shift with { X = aside };
    }
}
