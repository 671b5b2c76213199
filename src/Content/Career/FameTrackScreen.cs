/*
 * Builds the screen of fame rewards and wires it to its controller. Create lays a page with a
 * horizontal scroll, puts the progress bar inside the scrolled row so that bar and cards move
 * together, and hands row, scroll, bar and fill to FameTimelineActivity. That activity also
 * receives a template which calls Item for each card it makes. The vertical measures are shared:
 * Across places the bar and Station places the circles from the same constants, so the two stay on
 * one line.
 */
namespace Zarvel.Content;

/// <summary>The fame track: cards in a row that scrolls, each above its station on the bar.</summary>
static class FameTrackScreen
{
    /// <summary>
    /// Prizes cards are 240 wide, so each item leaves 25 on either side of its card. ItemHeight
    /// also enters the bar's offset, which is counted from an item's middle.
    /// </summary>
    const float ItemWidth = 290, ItemHeight = 600;

    /// <summary>From an item's foot to the middle of the bar.</summary>
    const float BarHeight = 100;

    const float BarThickness = 16;

    /// <summary>
    /// The out variables tie the tree together: fill has to be declared before the bar that uses
    /// it, and items and scroll before the activity, because initialisers run from top to bottom.
    /// </summary>
    public static Widget Create(ScreenTexts texts)
    {
        // The scroll reaches past the page by MenuMargin on both sides, and the row's padding
        // gives the same margin back, so cards start in line with the page yet can slide to the
        // screen's edge.
        var page = new Page(texts["Title"], Icons.Track)
        {
            new Label(Theme.Body.Sized(28), texts["Text"], At.TopLeft()),
            new Scroll(
                new Row(12, pad: (Theme.MenuMargin, 0))
                {
                    new Panel(Theme.Track with { A = Theme.Ink6, B = Theme.Ink6 })
                    {
                        new Panel(Theme.BarFill.Glow(Theme.Hi.WithAlpha(0.35f), 12), At.Left(0, 0, BarThickness))
                            .With(it => it.Colour = Theme.Volt).As(out var fill),
                        new UIDeltaSizeProgressBar { _progressRectTransform = fill }.As(out var bar),
                    }.Floating(Across(BarThickness, BarHeight - ItemHeight / 2)),
                }.As(out var items),
                At.Fill(-Theme.MenuMargin, 40, -Theme.MenuMargin, 0)).As(out var scroll),
            new FameTimelineActivity
            {
                _itemTemplate = new("Item", () => Item(texts)), _itemsContainer = items, _scrollRect = scroll,
                _progressBar = bar, _progressBarFill = fill,
            },
        };
        page.Header.Add(MenuScreen.Purse());
        return page;
    }

    /// <summary>
    /// Stretches over the parent's full width at half its height, then shifts by y. For the bar, y
    /// is 100 - 600 / 2 = -200, which is 100 above the foot of an item 600 high.
    /// </summary>
    static At Across(float height, float y) => new(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, y), new(0, height));

    /// <summary>
    /// The card's box, coins, hero, skin and question mark share one place, and UIFameTimelineItem
    /// gets each of them separately. The hero's place is left empty here, as a bare container. The
    /// thin stem rises 130 from the bar at 100 and so ends at 230, exactly the card's foot: 300 +
    /// 90 - 160. Changing the card's height or its offset of 90 means changing the stem too.
    /// </summary>
    static Button Item(ScreenTexts texts) => new Button(ButtonStyle.Bare, at: At.Sized(ItemWidth, ItemHeight)).As(out var button).Holding(
        new Panel(Theme.Ink5, At.Bottom(BarHeight, 3, 130)),
        new Widget(At.Centre(Prizes.CardWidth, Prizes.CardHeight, y: 90))
        {
            Prizes.BoxCard(out var lootBox).As(out var lootBoxCard),
            Prizes.Coins(out var coins).As(out var coinsCard),
            new Widget(At.Fill()).As(out var heroCard),
            Prizes.Skin(out var skin).As(out var skinCard),
            Prizes.Card(Theme.Ink5, new Label(Theme.Mega.Coloured(Theme.Low), "?", At.Centre(y: 46)), new Label(Theme.H3, texts["More"]))
                .As(out var question),
        }.As(out var reward),
        new Panel(Theme.MainButton.Hover, At.Bottom(146, 200, 56)) { new Label(Theme.MainButton.Text.Sized(30), texts["Unlock"]) }
            .As(out var outline),
        Station(Theme.Hi, 30).As(out var white),
        Station(Theme.Green, 48).Holding(new Icon(Icons.Check, 26, Theme.Ink9).As(out var check)).As(out var green),
        new Row(10, At.Bottom(16)) { new Icon(Icons.ThumbUp, 28), new Label(Theme.Score.Sized(40)).As(out var fame) },
        new TutorialObjectIdentifier(),
        new UIFameTimelineItem
        {
            _fameText = fame, _lootBox = lootBox, _lootBoxContainer = lootBoxCard, _coinsContainer = coinsCard, _coinsText = coins,
            _heroCardContainer = heroCard, _skinContainer = skinCard, _skinItem = skin, _questionMark = question, _rewardContainer = reward,
            _outline = outline, _checkMark = check, _whiteCircle = white, _greenCircle = green, _unlockButton = button,
        });

    /// <summary>
    /// Both stations of an item are centred on the same point, so the green one of 48 covers the
    /// white one of 30 when both are shown.
    /// </summary>
    static Panel Station(Colour colour, float size) =>
        new(new Look(colour).Edge(Theme.Ink9, 4).Round(), At.Centre(size, size, y: BarHeight - ItemHeight / 2));
}
