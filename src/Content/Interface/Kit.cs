namespace Zarvel.Content;

/// <summary>
/// The parts that all screens are composed of, in the theme's look. <c>.Placed(At…)</c> or <c>.Sized(…)</c> moves any of them.
/// </summary>
public static class Kit
{
    /// <summary>The one thing that a screen wants done.</summary>
    public static Button Main(string text, Sprite? icon = null, float h = 72) =>
        TextButton(Theme.MainButton with { Text = Theme.MainButton.Text.Sized(h * 0.47f) }, text, icon, h, minWidth: 180);

    public static Button Quiet(string text, Sprite? icon = null, float h = 56) => TextButton(Theme.QuietButton, text, icon, h, h * 2.5f);

    public static Button Tab(string text, Sprite? icon = null, float h = 48) => TextButton(Theme.TabButton, text, icon, h, h * 2.5f);

    public static Button IconButton(Sprite icon, float h = 48) =>
        new(Theme.QuietButton with { IconColour = Theme.Hi }, icon: icon, at: At.Sized(h * 1.15f, h));

    /// <summary>A card whose children stand in a column.</summary>
    public static Panel Card(At? at = null, float gap = 12, float pad = 24) =>
        new(Theme.Card, at, Flow.Column, gap, pad) { RayTarget = true };

    /// <summary>Takes the free room of a row or column.</summary>
    public static Widget Spacer() => new() { Grow = 1 };

    /// <summary>A small heading over a group.</summary>
    public static Label Caption(string text) => new(Theme.Tag.Coloured(Theme.Volt), text);

    /// <summary>An icon and a number on a slanted strip, as a purse shows them.</summary>
    public static Panel Chip(Sprite icon, Colour colour, out Label amount) =>
        new(Theme.GlassStrip, At.Sized(h: 48), Flow.Row, gap: 10, pad: (22, 0))
        {
            new Icon(icon, 26, colour),
            new Label(Theme.Score.Sized(30), "0").As(out amount),
        };

    /// <summary>A slanted bar; <c>fill.Fill</c> is its value. Parts above one divide it by ticks.</summary>
    public static Panel Bar(Colour colour, out Panel fill, At? at = null, int parts = 1) => new(Theme.Track, at ?? At.Sized(h: 12))
    {
        new Panel(Theme.BarFill, At.Fill(1)) { Colour = colour }.As(out fill),
        Ticks(parts),
    };

    /// <summary>A bar of a given width, for behaviours that show their progress by its size.</summary>
    public static Panel SizedBar(Colour colour, float w, out UIDeltaSizeProgressBar bar, float h = 14) => new(Theme.Track, At.Sized(w, h))
    {
        new Panel(Theme.BarFill, At.Left(1, w - 2, h - 2)) { Colour = colour }.As(out var fill),
        new UIDeltaSizeProgressBar { _progressRectTransform = fill }.As(out bar),
    };

    /// <summary>The lines that divide a bar into equal parts.</summary>
    public static IEnumerable<Panel> Ticks(int parts) =>
        from tick in Enumerable.Range(1, parts - 1)
        let x = tick / (float)parts
        select new Panel(Theme.Ink9.WithAlpha(0.85f), new At(new(x, 0), new(x, 1), new(0.5f), default, new(2, 0))) { Rotation = -11.3f };

    /// <summary>A row of pips, lit up to a count.</summary>
    public static Row Pips(int count, out UIImageListProgress progress, float h = 18)
    {
        Picture[] pips = [.. Enumerable.Range(0, count).Select(_ => new Icon(Icons.Pips, h, Theme.Volt))];
        progress = new UIImageListProgress { _progressItems = pips, _activeItem = Icons.Pips, _inactiveItem = Icons.PipsEmpty };
        return new Row { pips, progress };
    }

    /// <summary>A portrait on its backdrop, in a frame of the given colour.</summary>
    public static Picture Avatar(float size, Colour? frame = null, Sprite? sprite = null) =>
        new(sprite, At.Sized(size, size), Theme.Portrait.Cut(size * 0.16f).Edge(frame ?? Theme.Ink5, Math.Max(size / 36, 1.5f)))
        {
            Covers = true,
        };

    public static Panel KeyCap(string key) => KeyCap(key, out _);

    public static Panel KeyCap(string key, out Label name) =>
        new Panel(new Look(Theme.Hi, Theme.Mid).Round(5), At.Sized(h: 26), Flow.Row, pad: (7, 0), main: Side.Centre)
        {
            new Label(Theme.Tag.Coloured(Theme.Ink9) with { Spacing = 0 }, key).As(out name),
        }.With(cap => cap.MinWidth = 24);

    /// <summary>A count that asks for attention.</summary>
    public static Panel Badge(out Label count, Colour? colour = null) =>
        new Panel(new Look(colour ?? Theme.Red).Edge(Theme.Ink9, 2).Round(), At.Sized(h: 28), Flow.Row, pad: (8, 0), main: Side.Centre)
        {
            new Label(Theme.Strong.Sized(18), "1").As(out count),
        }.With(badge => badge.MinWidth = 28);

    public static Toggle Toggle(bool on = false)
    {
        var style = Theme.QuietButton with { Selected = Theme.MainButton.Rest };
        return new Toggle(style, At.Sized(68, 32))
        {
            new Panel(Theme.BlueSide with { A = Theme.Low, B = Theme.Low }, At.Left(7, 28, 22)).As(out var off),
            new Panel(Theme.BlueSide with { A = Theme.Ink9, B = Theme.Ink9 }, At.Right(7, 28, 22)).As(out var lit),
        }.With(toggle => (toggle.WhenOff, toggle.WhenOn, toggle.On) = (off, lit, on));
    }

    public static Slider Slider(float w = At.Auto)
    {
        var line = new At(new(0, 0.5f), new(1, 0.5f), new(0.5f), default, new(0, 10));
        var grip = new Panel(Theme.MainButton.Selected.Glow(Theme.Ink9.WithAlpha(0.6f), 6), At.Centre(28, 34));
        var filled = new Panel(Theme.BarFill, line) { Colour = Theme.Volt };
        return new Slider(new Panel(Theme.Track, line), filled, grip, At.Sized(w, 40)) { MinWidth = 160 };
    }

    public static TextInput TextInput(int maxLength, float w = At.Auto, float h = 56)
    {
        var well = new Look(Theme.Ink9).Cut(10).Edge(Theme.Ink5, 1.5f);
        var style = Theme.CardButton with
        {
            Rest = well,
            Hover = well.Edge(Theme.Mid, 1.5f),
            Pressed = well,
            Selected = well.Edge(Theme.Volt, 2),
        };
        return new TextInput(style, At.Sized(w, h)) { MaxLength = maxLength, Pad = (16, 0) };
    }

    static Button TextButton(ButtonStyle style, string text, Sprite? icon, float h, float minWidth) =>
        new(style, text, icon, At.Sized(h: h)) { Pad = (h * 0.5f, 0), MinWidth = minWidth };
}
