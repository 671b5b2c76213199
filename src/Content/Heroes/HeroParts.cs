/*
 * Builds widgets around the components that drive them, and hands each component out so that a
 * screen can pass it on.
 */
namespace Zarvel.Content;

/// <summary>The widgets that the heroes' room and a hero's details share.</summary>
static class HeroParts
{
    public static Column Cards(string caption, out UICardsCost cards) => new(6)
    {
        new Row(12)
        {
            new Label(Theme.Strong.Sized(22).Coloured(Theme.Mid), caption),
            Kit.Spacer(),
            new Label(Theme.Score.Sized(26)).As(out var count),
        },
        RoomKit.ScaledBar(Theme.Cyan, out var bar, h: 12),
        new UICardsCost { _cardsText = count, _progressBar = bar }.As(out cards),
    };

    /// <summary>
    /// Both buttons fill the same box, so they lie on top of each other and only one should show at
    /// a time. The component gets both.
    /// </summary>
    public static Widget UpgradeButton(ScreenTexts texts, float w, float h, out UIHeroUpgradeButton button) => new(At.Sized(w, h))
    {
        Kit.Main(texts["Unlock"], h: h).Placed(At.Fill()).Named("Unlock").Identified("HeroUnlock").As(out var unlock),
        Kit.Main(texts["Upgrade"], h: h).Placed(At.Fill()).Named("Upgrade").As(out var upgrade),
        new UIHeroUpgradeButton { _unlockButton = unlock, _upgradeButton = upgrade }.As(out button),
    };
}
