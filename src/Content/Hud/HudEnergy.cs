namespace Zarvel.Content;

/// <summary>The gauges of the energy for slides and combos. They show only while one is not full.</summary>
static class HudEnergy
{
    const int ComboSegments = 3;

    public static Widget Create() => new Column(6, At.Bottom(90, 240)) { Slides(), Combo() };

    static Widget Slides() => Kit.Bar(Theme.Hi, out var fill).With(bar => bar.Alpha = 0).As(out var gauge)
        .Holding(new UISlidesProgress { _canvasGroup = gauge, _progressImage = fill });

    static Widget Combo()
    {
        Panel[] segments = [.. Enumerable.Range(0, ComboSegments).Select(_ => new Panel(Theme.BarFill, At.Sized(h: 8)).Grown())];
        return new Row(4) { segments }.With(row => row.Alpha = 0).As(out var gauge).Holding(new UIComboProgress
        {
            _canvasGroup = gauge, _segments = segments, _regeneratingColor = Theme.Volt2, _fullColor = Theme.Volt,
        });
    }
}
