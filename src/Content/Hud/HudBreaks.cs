namespace Zarvel.Content;

/// <summary>What the replay and the round's summary share: their frame, and the line of zones with each side's bar.</summary>
static class HudBreaks
{
    /// <summary>The interface's units to one of the arena.</summary>
    public const float Scale = 19;
    public const float ZoneWidth = Arena.ZoneDepth * Scale;
    public const int FightZones = Arena.ZoneCount - 2;
    public const int FightersATeam = 4;

    /// <summary>A dark band across the screen, with a thin bar at its foot that runs out with the break.</summary>
    public static Panel Band(float height, out UIFillImageTimer timer) =>
        new(new Look(Theme.Ink9.WithAlpha(0.88f)), new At(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, -20), new(0, height)))
        {
            new Panel(Theme.Volt, At.FillBottom(5)).As(out var left),
            new UIFillImageTimer { _fillImage = left, _countDown = true }.As(out timer),
            new UICanvasGroupFadeInEffect { _fadeInDelay = 0, _tweenIndependentUpdateMode = true },
        };

    /// <summary>The zones side by side, the own base on the left; the bars grow over the fight zones from both ends.</summary>
    public static Panel Line(At at, float tint, out Widget track, out Panel blue, out Panel red) => new(Theme.Ink7, at)
    {
        new Panel(Theme.Blue.WithAlpha(tint), At.FillLeft(ZoneWidth)),
        new Panel(Theme.Red.WithAlpha(tint), At.FillRight(ZoneWidth)),
        new Widget(At.Fill(ZoneWidth, 0, ZoneWidth, 0))
        {
            new Panel(Theme.Blue.WithAlpha(tint), At.FillLeft(0)).As(out blue),
            new Panel(Theme.Red.WithAlpha(tint), At.FillRight(0)).As(out red),
        }.As(out track),
        Enumerable.Range(1, Arena.ZoneCount - 1).Select(border => new Panel(Theme.Ink9, At.FillLeft(3, border * ZoneWidth - 1.5f))),
    };

    /// <summary>From the middle of the line to the middle of a zone, counted from the own base.</summary>
    public static float MiddleOf(int zone) => Arena.MiddleOf(zone).Z * Scale;
}
