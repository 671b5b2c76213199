/*
 * Builds the intro as a canvas of hidden cards, one for each page of the text, over a scrim and a
 * backdrop. PageOf makes a card and also adds its two buttons to the lists that the page turner
 * gets. One name serves as template name, canvas name and key of the text.
 */
namespace Zarvel.Content;

/// <summary>The pages that explain the game before the first match, each with a little film of the line of zones.</summary>
static class YardIntro
{
    const string Name = nameof(YardBrawlIntroTutorial);

    public static Template Template { get; } = new(Name, () => Create(Values.Get<Words>(Name)).SceneObject);

    static Canvas Create(Words words)
    {
        List<Button> next = [], previous = [];
        // Has to be an array made before the canvas: PageOf fills the button lists as it runs, and
        // a lazy sequence would leave them empty when the page turner copies them.
        Widget[] pages = [.. words.Pages.Select(PageOf)];
        return new Canvas(Name, CanvasOrder.YardIntro)
        {
            new Panel(Theme.Scrim, At.Fill()) { RayTarget = true },
            Backdrop.Ground().Holding(new YardBrawlIntroImageTutorial()),
            pages,
            new VideoPlayer(),
            new PointerLockComponent(PointerLockComponent.Mode.Unlock),
            new UITutorialPageTurner { _panels = pages, _nextButtons = [.. next], _previousButtons = [.. previous] }.As(out var turner),
            new YardBrawlIntroTutorial { _tutorialPages = turner },
        };

        Widget PageOf(Leaf page, int index)
        {
            next.Add(Kit.Main(index == words.Pages.Length - 1 ? words.Finish : words.Next).Named("NextPage"));
            // The first page gets a back button too, only inactive, so that both lists keep one
            // entry for each page.
            previous.Add(Kit.Quiet(words.Previous).With(back => back.Active = index > 0));
            return Kit.Card(At.Centre(1080), gap: 28, pad: 48).Hidden().Holding(
                new Row(18) { new Icon(page.Icon, 48, Theme.Volt), new Label(Theme.H1, page.Title) },
                new ZoneFilm(page.Film).Create(),
                new Label(Theme.Strong.Sized(32), page.Text, At.Sized(h: 84), wrap: true) { AlignY = Side.Start },
                new Row(16)
                {
                    new Label(Theme.H3.Coloured(Theme.Low), $"{index + 1} / {words.Pages.Length}"),
                    Kit.Spacer(),
                    previous[^1],
                    next[^1],
                });
        }
    }

    sealed record Words(string Next, string Previous, string Finish, Leaf[] Pages);

    /// <summary>
    /// Film needs at least one shot, because ZoneFilm counts its fighters in the first.
    /// </summary>
    sealed record Leaf(string Icon, string Title, string Text, ZoneFilm.Shot[] Film);
}
