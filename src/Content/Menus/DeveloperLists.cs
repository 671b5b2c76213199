namespace Zarvel.Content;

/// <summary>The pages on which a developer looks into the profile.</summary>
public static class DeveloperLists
{
    public static Widget MatchHistory(ScreenTexts texts) => new Page(texts["Title"], Icons.List)
    {
        new Label(Theme.Body.Sized(30), at: At.FillTop(), wrap: true).As(out var history),
        new MatchHistoryActivity { _historyText = history },
    };

    public static Widget HeroLevels(ScreenTexts texts) => new Page(texts["Title"], Icons.Person)
    {
        new Scroll(new Column(6).As(out var rows), At.Fill()),
        new HeroUpgradeSystemDebugActivity { _container = rows, _itemTemplate = new("Hero", () => HeroRow(texts)) },
    };

    static Panel HeroRow(ScreenTexts texts)
    {
        var row = new Panel(Theme.Well, At.Sized(h: 72), Flow.Row, gap: 12, pad: (24, 0))
        {
            new Label(Theme.Strong).Grown().As(out var name),
            new Label(Theme.Body).Sized(140).As(out var level),
            new Label(Theme.Body).Sized(260).As(out var cards),
            new Label(Theme.Body).Sized(220).As(out var coins),
            Kit.Quiet(texts["Cards"]).As(out var earn),
            Kit.Quiet(texts["Upgrade"]).As(out var upgrade),
            Kit.Quiet(texts["Reset"]).As(out var reset),
            new HeroUpgradeSystemDebugItem
            {
                _nameText = name, _levelText = level, _cardsText = cards, _coinsCostText = coins, _upgrade = upgrade, _reset = reset,
            }.As(out var item),
        };
        earn.Clicked += () => item.EarnCards((int)texts["CardsAClick"].Number);
        return row;
    }
}
