/*
 * Builds the summary of a match's rewards: a title, a centred row of cards and the buttons below.
 * MatchRewardsActivity receives the empty row and three templates, for weapons, fame and coins,
 * and so decides which cards appear. Fame and coins reuse the Prizes cards with a reward component
 * added, while WeaponCard builds its own.
 */
namespace Zarvel.Content;

/// <summary>What a match has brought, as a row of cards across the screen.</summary>
static class MatchRewardsScreen
{
    /// <summary>
    /// Five weapon cards take 5 * 300 + 4 * 24 + 2 * 24 = 1644 and fit, while six take 1968 and
    /// have to scroll.
    /// </summary>
    const float RowWidth = 1800;

    /// <summary>
    /// The row's MinWidth equals the scroll's width, so a few cards are centred on the screen
    /// rather than gathered at the row's start. The scroll's height of 400 leaves room for a card
    /// of 320 with padding of 24 above and below.
    /// </summary>
    public static Widget Create(ScreenTexts texts) => new Overlay(translucent: false)
    {
        new Panel(Theme.Ground, At.Fill()) { RayTarget = true },
        new Column(24, At.Centre(RowWidth), cross: Side.Centre)
        {
            new Label(Theme.H1.Sized(72), texts["Title"]),
            new Scroll(new Row(24, pad: 24, main: Side.Centre) { MinWidth = RowWidth }.As(out var cards), At.Sized(RowWidth, 400)),
            new Row(16)
            {
                Kit.Quiet(texts["Ad"], Icons.Play, 72).Named("WatchAd").As(out var ad),
                Kit.Main(texts["Close"]).Holding(new ActivityBackButton(), new EnterKeyButton()).Named("GoOn"),
            },
        },
        new MatchRewardsActivity
        {
            _cardsContainer = cards, _adButton = ad, _weaponCardTemplate = new("Weapon", () => WeaponCard(texts)),
            _fameCardTemplate = new("Fame", () => Prizes.Fame(out var fame).Holding(new UIFameMatchRewardCard { _amountText = fame })),
            _coinsCardTemplate =
                new("Coins", () => Prizes.Coins(out var coins).Holding(new UICoinsMatchRewardCard { _amountText = coins })),
        },
    };

    /// <summary>
    /// The ready panel comes first so that it lies behind the texts, and the button's resting look
    /// has the same cut of 18 as CardLook, so the two outlines match. Panel and upgrade hint are
    /// separate widgets, both handed to UIWeaponExperienceCard.
    /// </summary>
    static Button WeaponCard(ScreenTexts texts) =>
        new Button(Theme.CardButton with { Rest = Theme.Raised.Cut(18) }, at: At.Sized(300, Prizes.CardHeight)).As(out var button).Holding(
            new Panel(Prizes.CardLook(Theme.Green), At.Fill()).As(out var ready),
            new Label(Theme.H2, at: At.Top(20, 260), align: Side.Centre) { ShrinksTo = 0.6f }.As(out var name),
            new Picture(null, At.Top(72, 250, 84)).As(out var icon),
            new Label(Theme.Score.Sized(44).Coloured(Theme.Green), at: At.Bottom(110)).As(out var gain),
            Kit.SizedBar(Theme.Green, 250, out var bar).Placed(At.Bottom(84, 250, 14)),
            new Label(Theme.Strong, at: At.Bottom(46)).As(out var experience),
            new Row(8, At.Bottom(14)) { new Icon(Icons.TriUp, 18, Theme.Volt), Kit.Caption(texts["Upgrade"]) }.As(out var upgrade),
            new UIWeaponExperienceCard
            {
                _nameText = name, _icon = icon, _gainText = gain, _progressBar = bar, _experienceText = experience, _button = button,
                _readyToUpgradeBackground = ready, _readyToUpgradeIcon = upgrade,
            });
}
