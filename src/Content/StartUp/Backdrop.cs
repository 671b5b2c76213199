namespace Zarvel.Content;

/// <summary>What the screens between the scenes have in common: the ground with its beams of light, and the game's name.</summary>
public static class Backdrop
{
    public static Panel Ground() => new Panel(T.Ground, At.Fill())
    {
        Beam(T.Blue, At.TopLeft(60, 0, 560, 1080)),
        Beam(T.Blue, At.TopLeft(440, 0, 260, 1080)),
        Beam(T.Red, At.TopRight(440, 0, 260, 1080)),
        Beam(T.Red, At.TopRight(60, 0, 560, 1080)),
    }.With(ground => ground.RayTarget = true);

    /// <summary>The name over the nine zones of a yard, four for each side and the one that is fought for.</summary>
    public static Widget Logo(At at, float size = 1) => new Column(18 * size, at, cross: Side.Centre)
    {
        new Row(36 * size)
        {
            new Label(T.Mega.S(210 * size) with { Foot = T.Mid }, "Zarvel"),
            new Label(T.Mega.S(210 * size).C(T.Volt) with { Foot = T.Volt2 }, "Yard"),
        },
        new Row(4 * size)
        {
            Enumerable.Range(0, Arena.ZoneCount).Select(zone => new Panel(ZoneLook(zone), At.Sized(108 * size, 26 * size))),
        },
    };

    public static Look ZoneLook(int zone) => (zone - Arena.ZoneCount / 2) switch
    {
        < 0 => T.BlueSide,
        > 0 => T.RedSide,
        _ => T.MainButton.Rest.Glow(T.Volt.WithAlpha(0.5f), 18),
    };

    static Panel Beam(Colour colour, At at) => new(new Look(colour.WithAlpha(0.13f), colour.WithAlpha(0)).Slanted(), at);
}
