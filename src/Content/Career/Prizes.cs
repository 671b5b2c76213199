/*
 * Builds the prize cards that the reward screens share. The kinds of prize all end in Card, which
 * sets a picture above a dark foot of words; those with an amount go through Counted, which also
 * hands back the labels to be filled. Some cards carry their own item component, while others
 * leave that to the caller. Register makes loot box settings and hero cards available by path.
 */
namespace Zarvel.Content;

/// <summary>How prizes look wherever a screen promises or pays them.</summary>
public static class Prizes
{
    /// <summary>
    /// Other screens size their containers by these, and the fame track's stem is fitted to the
    /// height.
    /// </summary>
    public const float CardWidth = 240, CardHeight = 320;

    /// <summary>
    /// Height of the plate with the words. Pictures that must clear it are raised by half of it.
    /// </summary>
    const float Foot = 92;

    static ScreenTexts Texts => ScreenTexts.Of(LootBoxActivity.Path)["Prizes"];

    /// <summary>
    /// Both kinds are registered as lambdas, so settings are read and cards built on demand. A
    /// hero's card is found under the path in its LootBoxView.
    /// </summary>
    public static void Register()
    {
        foreach (var name in Values.Names(nameof(LootBoxSO)))
            Resources.Add(LootBoxSO.Folder + name, () => Values.Named<LootBoxSO>(name));
        foreach (var hero in Values.Get<HeroList>().Heroes)
            Resources.Add(new Template(hero.LootBoxView, () => HeroCards(hero).SceneObject));
    }

    /// <summary>A square that shows no box until it is told a rarity.</summary>
    public static Widget Box(float size, out UIRankingLootBox box) => new(At.Sized(size, size))
    {
        BoxPicture(LootBoxRarity.Gold).As(out var gold),
        BoxPicture(LootBoxRarity.Silver).As(out var silver),
        BoxPicture(LootBoxRarity.Bronze).As(out var bronze),
        new UIRankingLootBox { _goldBox = gold, _silverBox = silver, _bronzeBox = bronze }.As(out box),
    };

    public static Panel BoxCard(out UIRankingLootBox box) =>
        Card(Theme.Bronze, Box(220, out box).Placed(At.Top(16, 220, 220)), new Label(Theme.H2, Texts["Box"]));

    public static Panel Fame(out Label amount) => Counted(Theme.Hi, Emblem(Icons.ThumbUp, Theme.Hi), Texts["Fame"], out amount, out _);

    public static Panel Coins(out Label amount) => Counted(Theme.Volt, Emblem(Icons.Coin, Theme.Volt), Texts["Coins"], out amount, out _);

    /// <summary>
    /// The label starts with the plural words, and the singular is handed over beside it so that
    /// the component can choose by amount.
    /// </summary>
    public static Panel Tickets() =>
        Counted(Theme.Cyan, Emblem(Icons.Ticket, Theme.Cyan), Texts["Tickets"], out var amount, out var what)
            .Holding(new UILootBoxItemTickets { _amountText = amount, _whatText = what, _oneText = Texts["Ticket"] });

    /// <summary>
    /// The picture has no sprite yet. Callers either keep the out component or rely on the one held
    /// by the card.
    /// </summary>
    public static Panel Skin(out UILootBoxItemSkin skin) =>
        Card(Theme.Green, Portrait(null).As(out var icon), new Label(Theme.H2, Texts["Skin"]))
            .Holding(new UILootBoxItemSkin { _iconImage = icon }.As(out skin));

    /// <summary>An upright card that glows in a colour, with its words at the foot.</summary>
    public static Panel Card(Colour colour, Widget picture, params Widget[] words) => new(CardLook(colour), At.Sized(CardWidth, CardHeight))
    {
        picture,
        new Panel(new Look(Theme.Ink9.WithAlpha(0.85f)) { Corners = new(0, 0, 2, -16) }, At.FillBottom(Foot, 3, 3), Flow.Column,
            main: Side.Centre, cross: Side.Centre) { words },
    };

    /// <summary>
    /// The fill starts 30% of the way from Ink7 to the given colour and runs to Ink8, so the card
    /// is tinted but stays dark.
    /// </summary>
    public static Look CardLook(Colour colour) =>
        new Look(Colour.Lerp(Theme.Ink7, colour, 0.3f), Theme.Ink8).Edge(colour, 2.5f).Glow(colour.WithAlpha(0.3f), 18).Cut(18);

    static Panel HeroCards(Hero hero)
    {
        // Any rarity besides legendary and rare falls to silver.
        var colour = hero.Rarity switch { HeroRarity.Legendary => Theme.Gold, HeroRarity.Rare => Theme.BlueHi, _ => Theme.Silver };
        return Counted(colour, Portrait(hero.CardView), string.Format(Texts["Cards"], hero.Name), out var amount, out var what)
            .Holding(new UILootBoxItemHero { _amountText = amount, _whatText = what, _oneText = string.Format(Texts["Card"], hero.Name) });
    }

    /// <summary>
    /// Hands out the words' label as well as the amount's, for cards whose wording depends on the
    /// number.
    /// </summary>
    static Panel Counted(Colour colour, Widget picture, string words, out Label amount, out Label what) =>
        Card(colour, picture,
            new Label(Theme.Score.Sized(50)).As(out amount), new Label(Theme.H3.Sized(22).Coloured(colour), words).As(out what));

    /// <summary>
    /// Raised by 92 / 2 = 46, which centres the icon in the 228 left above the foot.
    /// </summary>
    static Icon Emblem(Sprite icon, Colour colour) => new(icon, 128, colour, At.Centre(y: Foot / 2));

    /// <summary>
    /// The inset of 3 keeps the picture inside the card's edge of 2.5.
    /// </summary>
    static Picture Portrait(Sprite? sprite) => new(sprite, At.Fill(3), Theme.Portrait.Cut(16)) { Covers = true };

    /// <summary>
    /// Hidden from the start, so that a box without a rarity shows nothing.
    /// </summary>
    static Picture BoxPicture(LootBoxRarity rarity) => new Picture($"{Portraits.ThingFolder}Box{rarity}", At.Fill()).Hidden();
}
