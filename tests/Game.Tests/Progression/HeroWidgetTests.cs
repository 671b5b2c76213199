namespace Zarvel.Game.Tests;

public sealed class HeroWidgetTests : TestGame
{
    [Theory]
    [InlineData(0, 9, "9/10")]
    [InlineData(0, 10, "unlock")]
    [InlineData(1, 4, "upgrade")]
    [InlineData(10, 100_000, "")]
    public void A_heros_panel_shows_his_cards_or_the_button_that_they_pay_whatever_the_purse_holds(int level, int cards, string shown)
    {
        Get<HeroesDataService>().Update(new HeroEntry { HeroId = "kite", Level = level, CardsEarned = cards });
        Get<UserDataService>().SpendCoins(Get<UserDataService>().Coins);
        var canvas = new Canvas("Panel")
        {
            new Widget
            {
                new Label(Theme.Strong).As(out var count),
                new UICardsCost { _cardsText = count, _progressBar = new() }.As(out var cost),
            },
            new Widget
            {
                Kit.Main("unlock").As(out var unlock),
                Kit.Main("upgrade").As(out var upgrade),
                new UIHeroUpgradeButton { _unlockButton = unlock, _upgradeButton = upgrade }.As(out var button),
            },
        };
        var panel = canvas.SceneObject.Add(new UIHeroesListRoomHeroDetails
        {
            _cardsCost = cost, _upgradeButton = button, _levelText = new(Theme.Strong), _nameText = new(Theme.Strong),
            _colliderTapDetect = new() { _target = new() }, _cardsButton = Kit.Quiet(""),
        });
        Show(canvas);

        panel.Initialize("kite");

        Assert.Equal(("Kite", $"{level}"), (panel._nameText.Text, panel._levelText.Text));
        Assert.Equal(shown, string.Concat(canvas.SceneObject.GetAll<Label>(In.Children).Select(label => label.Text)));
    }

    [Theory]
    [InlineData(30, 20, "50.0%", true, false)]
    [InlineData(10, 20, "50.0%", false, true)]
    [InlineData(0, 0, "0.0%", false, false)]
    [InlineData(10, 0, "900.0%", true, false)]
    public void An_achievement_compares_with_at_least_one(float own, float other, string text, bool ahead, bool behind)
    {
        var line = new UIAchievement { _differenceText = new(Theme.Strong), _positiveArrow = new(), _negativeArrow = new() };

        line.SetPercent(own, other);

        Assert.Equal((text, ahead, behind), (line._differenceText.Text, line._positiveArrow.Active, line._negativeArrow.Active));
    }

    static void Show(Canvas canvas)
    {
        Scenes.Active.Context.Inject(canvas.SceneObject);
        Scenes.Active.Add(canvas);
    }
}
