namespace Zarvel.Game.Hud;

/// <summary>Deals out the screen to the signs over the arena: each makes way for the display's fixed parts and for earlier signs.</summary>
public sealed class SignRoom
{
    /// <summary>Per second, of the way that is left. A sign that covers nothing comes back slowly, or it would dance over a fight.</summary>
    const float HurrySpeed = 14, CalmSpeed = 3;

    /// <summary>Pixels between a sign and what it makes way for.</summary>
    const float Gap = 1;

    readonly List<SignBarrier> _barriers = [];

    /// <summary>Of this frame. What stands at the top of the screen can only be passed below.</summary>
    readonly List<Area> _taken = [], _ceilings = [];

    int _frame;

    public static SignRoom Current => App.Current.One<SignRoom>();

    public void Add(SignBarrier barrier) => _barriers.Add(barrier);

    public void Remove(SignBarrier barrier) => _barriers.Remove(barrier);

    /// <summary>Takes room for a sign, and returns how far above its place it is to stand by now, in pixels.</summary>
    /// <param name="shift">How far it stood above its place until now.</param>
    /// <param name="wanted">What it covers in its place.</param>
    /// <param name="sinks">Whether it makes way downwards, which is for signs that hang high.</param>
    public float Glide(float shift, Area wanted, bool sinks = false)
    {
        if (_frame != Time.Frame)
            Clear();

        // Who is off the screen covers nothing there.
        if (!wanted.Overlaps(new(default, Screen.Size)))
            return 0;

        var (here, free) = (Raised(wanted, shift), Free(wanted, sinks));
        var speed = Free(here, sinks) == here ? CalmSpeed : HurrySpeed;
        shift = Maths.Lerp(shift, free.Min.Y - wanted.Min.Y, Time.RealDelta * speed);
        _taken.Add(Raised(wanted, shift));
        return shift;
    }

    void Clear()
    {
        _frame = Time.Frame;
        _taken.Clear();
        _ceilings.Clear();
        foreach (var barrier in _barriers)
        {
            if (barrier.Stands)
                (barrier.Place.Centre.Y > Screen.Height / 2 ? _ceilings : _taken).Add(barrier.Place);
        }
    }

    Area Free(Area place, bool sinks) => sinks
        ? Past(_taken, Past(_ceilings, place, upwards: false), upwards: false)
        : Past(_ceilings, Past(_taken, place, upwards: true), upwards: false);

    static Area Past(List<Area> taken, Area place, bool upwards)
    {
        for (var i = 0; i < taken.Count; i++)
        {
            if (!taken[i].Overlaps(place))
                continue;

            // The new place may be taken as well.
            (place, i) = (Raised(place, upwards ? taken[i].Max.Y + Gap - place.Min.Y : taken[i].Min.Y - Gap - place.Max.Y), -1);
        }

        return place;
    }

    static Area Raised(Area place, float by) => place.Moved(new(0, by));
}
