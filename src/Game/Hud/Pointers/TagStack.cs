namespace Zarvel.Game.Hud;

/// <summary>Keeps the tags of one frame from covering each other: the lower one stays, and the higher one makes way upwards.</summary>
sealed class TagStack
{
    readonly List<(Area Place, UINickItem Tag)> _tags = [];

    public void Add(UINickItem tag) => _tags.Add((tag.RestingPlace, tag));

    /// <summary>Lifts the tags that were added, and forgets them.</summary>
    public void Settle()
    {
        _tags.Sort(static (a, b) => a.Place.Min.Y.CompareTo(b.Place.Min.Y));
        for (var i = 0; i < _tags.Count; i++)
        {
            var (place, tag) = _tags[i];
            var lift = new Vector2(0, FloorFor(place, settled: i) - place.Min.Y);
            _tags[i] = (new Area(place.Min + lift, place.Max + lift), tag);
            tag.Lift(lift.Y);
        }

        _tags.Clear();
    }

    float FloorFor(Area place, int settled)
    {
        var floor = place.Min.Y;
        for (var i = 0; i < settled; i++)
        {
            var lower = _tags[i].Place;
            if (lower.Min.X < place.Max.X && place.Min.X < lower.Max.X)
                floor = Math.Max(floor, lower.Max.Y);
        }

        return floor;
    }
}
