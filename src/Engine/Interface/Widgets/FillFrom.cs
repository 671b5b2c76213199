namespace Zarvel.Engine;

/// <summary>Where the filled part of a panel begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,
    Clockwise,
    CounterClockwise,
}

/// <summary>Where a radial fill begins; the value counts quarter turns clockwise from the top.</summary>
public enum FillOrigin
{
    Top,
    Right,
    Bottom,
    Left,
}
