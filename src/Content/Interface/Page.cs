namespace Zarvel.Content;

/// <summary>An opaque screen with a back button and a title; the widgets in its braces are anchored in the room below them.</summary>
public sealed class Page : Overlay
{
    const float HeaderHeight = 144;

    public Page(string title, Sprite? icon = null, bool closeOnBack = true) : base(closeOnBack, translucent: false)
    {
        var light = new Look(Theme.Blue.WithAlpha(0.07f), Theme.Blue.WithAlpha(0)).Slanted();
        Add(new Panel(Theme.Ground, At.Fill()) { RayTarget = true });
        Add(new Panel(light, At.TopRight(200, 0, 420, 700)));
        Add(Header = new Row(20, At.FillTop(64, top: 44, sides: Theme.MenuMargin))
        {
            Kit.IconButton(Icons.Left, 56).Holding(new ActivityBackButton()).Named("Back"),
            new Icon(icon, 44, Theme.Volt) { Active = icon != null },
            new Label(Theme.H1, title).As(out var heading),
            Kit.Spacer(),
        });
        Title = heading;
        Add(new Widget(At.Fill(Theme.MenuMargin, HeaderHeight, Theme.MenuMargin, Theme.MenuMargin)).As(out var body));
        Body = body;
    }

    /// <summary>What is added to it stands at its right end.</summary>
    public Row Header { get; }

    public Label Title { get; }
}
