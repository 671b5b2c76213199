namespace Zarvel.Content;

/// <summary>The parts of an interface that lies over a room and leaves it to be seen.</summary>
public static class RoomKit
{
    /// <summary>A back button, a title and a line below it, on a shade that keeps them readable.</summary>
    public static Widget Header(out Button back, params Widget[] lines) => new(At.Fill())
    {
        new Panel(new Look(Theme.Ink9.WithAlpha(0.75f), Theme.Ink9.WithAlpha(0)), At.FillTop(220)),
        new Row(20, At.TopLeft(Theme.MenuMargin, 40, h: 80))
        {
            Kit.IconButton(Icons.Left, 56).Named("Back").As(out back),
            new Column(cross: Side.Start) { lines },
        },
    };

    public static Label Title(string text = "") => new(Theme.H1, text);

    public static Label Subtitle(string text = "") => new(Theme.Small.Coloured(Theme.Hi).Haloed(), text);

    /// <summary>The large buttons at the screen's sides that lead to the neighbours.</summary>
    public static Button[] Steps(out Button previous, out Button next) =>
    [
        Kit.IconButton(Icons.Left, 84).Placed(At.Left(Theme.MatchMargin, 68, 84)).Named("Previous").As(out previous),
        Kit.IconButton(Icons.Right, 84).Placed(At.Right(Theme.MatchMargin, 68, 84)).Named("Next").As(out next),
    ];

    public static Panel Coins()
    {
        var chip = Kit.Chip(Icons.Coin, Theme.Volt, out var coins).Placed(At.TopRight(Theme.MenuMargin, 46, h: 48));
        coins.Add(new UICoinsText());
        return chip;
    }

    /// <summary>A bar whose value is the horizontal scale of its fill.</summary>
    public static Panel ScaledBar(Colour colour, out Panel fill, float h = 14)
    {
        var bar = Kit.Bar(colour, out fill, At.Sized(h: h));
        fill.Place(At.Fill(1) with { Pivot = new(0, 0.5f), Position = new(1, 0) });
        return bar;
    }
}
