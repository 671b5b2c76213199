namespace Zarvel.Game.Player;

/// <summary>Speed by the angle between moving and facing: flat within each range, a straight line between two of them.</summary>
public sealed record SpeedBasedOnDirection
{
    public enum SearchType
    {
        Bigger,
        Smaller,
    }

    public RangeValue[] Ranges { get; init; } =
    [
        new() { Position = 0, Size = 25, Value = 6 },
        new() { Position = 50, Size = 10, Value = 5 },
        new() { Position = 100, Size = 10, Value = 5 },
    ];

    /// <summary>The speed straight ahead.</summary>
    public float Default() => Ranges.Length > 0 ? Ranges[0].Value : 0;

    public float Evaluate(float angle)
    {
        var position = MathF.Abs(Maths.DeltaAngle(0, angle)) / 180 * 100;
        foreach (var range in Ranges)
        {
            if (range.WithinRange(position))
                return range.Value;
        }

        if (FindClosestRange(SearchType.Smaller, position) is not { } below
            || FindClosestRange(SearchType.Bigger, position) is not { } above)
            return Default();
        return float.Lerp(below.Value, above.Value, (position - below.UpperBounds) / (above.LowerBounds - below.UpperBounds));
    }

    public RangeValue? FindClosestRange(SearchType searchType, float position)
    {
        RangeValue? closest = null;
        var smallestGap = float.PositiveInfinity;
        foreach (var range in Ranges)
        {
            var gap = searchType == SearchType.Smaller ? position - range.UpperBounds : range.LowerBounds - position;
            if (gap >= 0 && gap < smallestGap)
                (closest, smallestGap) = (range, gap);
        }

        return closest;
    }

    /// <summary>Units a second around a position, where 0 is straight ahead and 100 straight back.</summary>
    public sealed record RangeValue
    {
        public required int Position { get; init; }
        public required int Size { get; init; }
        public required float Value { get; init; }

        public int UpperBounds => Position + Size;
        public int LowerBounds => Position - Size;

        public bool WithinRange(float position) => position >= LowerBounds && position <= UpperBounds;
    }
}
