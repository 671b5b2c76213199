namespace Zarvel.Engine;

/// <summary>Remembers who is inside each trigger volume, and tells both sides of every enter, stay and exit.</summary>
sealed class TriggerTracker(ColliderTable table)
{
    readonly List<(Collider Volume, List<Collider> Visitors)> _volumes = [];
    readonly List<Collider> _touching = new(32);
    readonly Notices<ITriggerExit> _exits = new(static (listener, other) => listener.TriggerExit(other));
    readonly Notices<ITriggerEnter> _enters = new(static (listener, other) => listener.TriggerEnter(other));
    readonly Notices<ITriggerStay> _stays = new(static (listener, other) => listener.TriggerStay(other));

    /// <summary>Markers are switched on and off all the time, so the lists of switched-off volumes serve again.</summary>
    readonly Stack<List<Collider>> _spareLists = [];

    public void Add(Collider volume) => _volumes.Add((volume, _spareLists.TryPop(out var spare) ? spare : new List<Collider>(16)));

    /// <summary>The volume forgets its visitors without telling anybody.</summary>
    public void Remove(Collider volume)
    {
        for (var i = _volumes.Count - 1; i >= 0; i--)
        {
            var (known, visitors) = _volumes[i];
            if (known != volume)
                continue;

            visitors.Clear();
            _spareLists.Push(visitors);
            _volumes.RemoveAt(i);
        }
    }

    /// <summary>Looks at all volumes before anybody is told, since listeners move and destroy things.</summary>
    public void Step()
    {
        foreach (var (volume, visitors) in _volumes)
            Look(volume, visitors);
        _exits.Deliver();
        _enters.Deliver();
        _stays.Deliver();
    }

    void Look(Collider volume, List<Collider> visitors)
    {
        var watched = volume.Watches.Bits;
        if (watched == 0 && visitors.Count == 0)
            return;

        table.Overlap(volume.Shape, new CollisionFilter(watched, Triggers: true, volume), _touching);
        foreach (var visitor in visitors)
        {
            if (!_touching.Contains(visitor))
                _exits.AddForBoth(volume, visitor);
        }

        foreach (var visitor in _touching)
        {
            if (visitors.Contains(visitor))
                _stays.AddForBoth(volume, visitor);
            else
                _enters.AddForBoth(volume, visitor);
        }

        visitors.Clear();
        visitors.AddRange(_touching);
    }
}
