/*
 * Builds one card that holds both a single view and a comparing view, and gives the two view
 * components to a UIPlayerStats, which the caller gets through stats. Both views make one line for
 * each entry of ShownStatistic.All, so their lines come in the same order. Each builder makes its
 * widgets first and then passes them to a component in the same tree. The closable flag runs down
 * through both views.
 */
namespace Zarvel.Content;

/// <summary>The statistics panel of the menu and the summary: one player's numbers, or two players' side by side.</summary>
public static class StatsPanel
{
    const float LineHeight = 46;

    /// <param name="closable">Without, it has no close button: it stays for as long as its scene.</param>
    public static Panel Create(At at, out UIPlayerStats stats, bool closable = true) => Kit.Card(at).Named("Statistics").Holding(
        Single(closable, out var single),
        Compare(closable, out var compare),
        new UIPlayerStats { _singleView = single, _compareView = compare }.As(out stats));

    static Column Single(bool closable, out UIPlayerStatsSingle view)
    {
        // The array fixes the items once: the column's lines and the view's _items must come from
        // the same objects, and a lazy query run twice would make a second set of lines that is
        // never shown.
        UIStatsPanelSingleItem[] items = [.. ShownStatistic.All.Select(SingleLine)];
        return new Column(4)
        {
            new Row(16, pad: new(0, 0, 0, 12))
            {
                Kit.Avatar(84, Theme.Volt).As(out var avatar),
                Name(Side.Start).Grown().As(out var name),
                Kit.IconButton(Icons.Pencil).As(out var edit),
                CloseButton(closable).As(out var close),
            },
            items.Select(item => item.SceneObject.Need<Widget>()),
            new UIPlayerStatsSingle { _avatarImage = avatar, _nameText = name, _editButton = edit, _closeButton = close, _items = items }
                .As(out view),
        };
    }

    static UIStatsPanelSingleItem SingleLine(ShownStatistic statistic)
    {
        var value = new Label(Theme.Score.Sized(28));
        var item = new UIStatsPanelSingleItem { _valueText = value };
        // The item has to be held by the line before it is returned, because Single finds the
        // line's widget through the item's SceneObject.
        Line().Holding(new Label(Theme.Strong.Coloured(Theme.Mid), statistic.Caption).Grown(), value, item);
        return item;
    }

    /// <summary>
    /// Here closable also picks the header: when true, the neutral plate is active. When false,
    /// that plate is inactive and both team plates start hidden, so the header shows no plate until
    /// one is turned on.
    /// </summary>
    static Column Compare(bool closable, out UIPlayerStatsCompare view)
    {
        UIStatsPanelItem[] items = [.. ShownStatistic.All.Select(ComparedLine)];
        return new Column(4)
        {
            Header(neutral: closable, out var header).Holding(CloseButton(closable).Placed(At.Centre(55, 48)).As(out var close)),
            new Row(16, pad: (4, 8)) { Name(Side.Start).Grown().As(out var name), Name(Side.End).Grown().As(out var otherName) },
            items.Select(item => item.SceneObject.Need<Widget>()),
            new UIPlayerStatsCompare
            {
                _playerPanelView = header, _closeButton = close, _playerNameText = name, _comparedNameText = otherName, _items = items,
            }.As(out view),
        };
    }

    /// <summary>Three plates in one place: the menu shows the neutral one, the summary that of a team.</summary>
    static Widget Header(bool neutral, out UISummaryPlayerPanelView view) => new(At.Sized(h: 100))
    {
        HeaderPlate(Theme.Raised, out var plain).With(plate => plate.Active = neutral),
        HeaderPlate(new Look(Theme.Blue, Theme.BlueLo).Cut(10), out var blue).Hidden(),
        HeaderPlate(new Look(Theme.BlueLo, Theme.RedLo, Shading.Right).Cut(10), out var red).Hidden(),
        new UISummaryPlayerPanelView { _neutralPanel = plain, _bluePanel = blue, _redPanel = red }.As(out view),
    };

    /// <summary>
    /// Each plate fills the same header, so only one should be active at a time. The "#" is a label
    /// of its own before the other player's place; the local player's place has none beside it.
    /// </summary>
    static Panel HeaderPlate(Look look, out UITopStatsPanel panel) => new(look, At.Fill(), Flow.Row, gap: 14, pad: 8)
    {
        Kit.Avatar(84, Theme.Volt).As(out var avatar),
        new Label(Theme.Score.Sized(48)).Grown().As(out var place),
        new Row { new Label(Theme.Score.Sized(48), "#"), new Label(Theme.Score.Sized(48)).As(out var otherPlace) },
        Kit.Avatar(84).As(out var otherAvatar),
        new UITopStatsPanel
        {
            _localPlayerAvatar = avatar, _localPlayerPlaceText = place,
            _enemyPlayerAvatar = otherAvatar, _enemyPlayerPlaceText = otherPlace,
        }.As(out panel),
    };

    /// <summary>
    /// Neither arrow starts hidden, so the item must be given its values before the line makes
    /// sense. The caption floats at the centre instead of taking a place in the row.
    /// </summary>
    static UIStatsPanelItem ComparedLine(ShownStatistic statistic)
    {
        Line().Holding(
            new Label(Theme.Score.Sized(26)).As(out var own),
            new Icon(Icons.TriUp, 16, Theme.Green).As(out var ahead),
            new Icon(Icons.TriDown, 16, Theme.RedHi).As(out var behind),
            new Label(Theme.Tag with { Spacing = 0 }).As(out var difference),
            Kit.Spacer(),
            new Label(Theme.Score.Sized(26).Coloured(Theme.Mid)).As(out var other),
            new Label(Theme.Tag.Coloured(Theme.Mid), statistic.Caption).Floating(At.Centre(x: 20)),
            new UIStatsPanelItem
            {
                _playerText = own, _comparedPlayerText = other, _differenceText = difference,
                _positiveArrow = ahead, _negativeArrow = behind,
            }.As(out var item));
        return item;
    }

    static Panel Line() => new(Theme.Well, At.Sized(h: LineHeight), Flow.Row, gap: 8, pad: (16, 0));

    /// <summary>
    /// The size of 0 keeps the text from setting the width; all three callers add Grown, which
    /// gives the name the room that is left.
    /// </summary>
    static Label Name(Side align) => new(Theme.H2.Sized(30), at: At.Sized(0), align: align) { Ellipsis = true, ShrinksTo = 0.7f };

    /// <summary>
    /// The button is made even when it is not to be shown, only inactive, so both views have one
    /// for their _closeButton field.
    /// </summary>
    static Button CloseButton(bool shown) => Kit.IconButton(Icons.Close).Named("Close").With(button => button.Active = shown);
}
