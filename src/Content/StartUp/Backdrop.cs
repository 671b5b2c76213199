namespace Zarvel.Content;

/// <summary>What the screens between the scenes have in common: the ground with its beams of light, and the game's name.</summary>
public static class Backdrop
{
    public static Panel Ground() => new Panel(Theme.Ground, At.Fill())
    {
        Beam(Theme.Blue, At.TopLeft(60, 0, 560, 1080)),
        Beam(Theme.Blue, At.TopLeft(440, 0, 260, 1080)),
        Beam(Theme.Red, At.TopRight(440, 0, 260, 1080)),
        Beam(Theme.Red, At.TopRight(60, 0, 560, 1080)),
    }.With(ground => ground.RayTarget = true);

    /// <summary>The name over the nine zones of a yard, four for each side and the one that is fought for.</summary>
    public static Widget Logo(At at, float size = 1) => new Column(18 * size, at, cross: Side.Centre)
    {
        new Row(36 * size)
        {
            new Label(Theme.Mega.Sized(210 * size) with { Foot = Theme.Mid }, "Zarvel"),
            new Label(Theme.Mega.Sized(210 * size).Coloured(Theme.Volt) with { Foot = Theme.Volt2 }, "Yard"),
        },
        new Row(4 * size)
        {
            Enumerable.Range(0, Arena.ZoneCount).Select(zone => new Panel(ZoneLook(zone), At.Sized(108 * size, 26 * size))),
        },
    };

    public static Look ZoneLook(int zone) => (zone - Arena.ZoneCount / 2) switch
    {
        < 0 => Theme.BlueSide,
        > 0 => Theme.RedSide,
        _ => Theme.MainButton.Rest.Glow(Theme.Volt.WithAlpha(0.5f), 18),
    };

    static Panel Beam(Colour colour, At at) => new(new Look(colour.WithAlpha(0.13f), colour.WithAlpha(0)).Slanted(), at);
}
