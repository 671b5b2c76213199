/*
 * Builds the rows that the rank list and the end screens share: players, league prizes, cup prizes
 * and countdowns. Each method makes the widgets and wires them into a component that is passed out
 * or sits in the row, and that component fills in the values later. Variants such as the four
 * backgrounds or the three cups are all made at once, so the component has only to choose among
 * them. Several methods serve as template factories and must return a fresh row at each call.
 */
namespace Zarvel.Content;

/// <summary>The rows that leagues and tournaments show: a player in a table, and a prize beside its place.</summary>
static class RankRows
{
    /// <summary>
    /// These are paths turned into sprites, pointing at the portraits of the trophy models, so the
    /// pictures match the cups on the pitch.
    /// </summary>
    public static readonly Sprite GoldCup = $"{Portraits.ThingFolder}CupGold";
    public static readonly Sprite SilverCup = $"{Portraits.ThingFolder}CupSilver";
    public static readonly Sprite BronzeCup = $"{Portraits.ThingFolder}CupBronze";
    public static readonly Sprite WhiteCup = $"{Portraits.ThingFolder}CupWhite";

    /// <summary>
    /// The prize inside a cup row is made 8 smaller than this, which leaves it some air above and
    /// below.
    /// </summary>
    const float PrizeHeight = 84;

    /// <summary>
    /// A fifth of green mixed into the dark ground, fading out to the right. Player reuses the look
    /// with brighter colours for the player's own row.
    /// </summary>
    static readonly Look Advancing = new Look(Colour.Lerp(Theme.Ink7, Theme.Green, 0.2f), Theme.Ink7, Shading.Right).Round(2);

    /// <summary>
    /// The backgrounds and stripes float behind the content and overlap, and so do the rank and its
    /// three cups; the item is given each of them to show or hide. The right padding of 88 keeps
    /// the fame clear of the floating box, which takes 64 plus a margin of 10. PlayerAlone drops
    /// that padding. The name takes the width that is left and is cut short with an ellipsis, while
    /// the fame is aligned to its end so that the numbers line up from row to row.
    /// </summary>
    public static Row Player(out LeagueRankListItem item) => new(16, At.Sized(h: 64), pad: new(18, 0, 88, 0))
    {
        Behind(new Look(Theme.Ink7.WithAlpha(0.7f)).Round(2)).As(out var normal),
        Behind(Advancing).As(out var advancing),
        Behind(Own(new Look(Theme.Ink5, Theme.Ink6).Round(2))).As(out var own),
        Behind(Own(Advancing with { A = Colour.Lerp(Theme.Ink6, Theme.Green, 0.4f), B = Theme.Ink6 })).As(out var ownAdvancing),
        Stripe(Theme.Gold).As(out var first),
        Stripe(Theme.Silver).As(out var second),
        Stripe(Theme.Bronze).As(out var third),
        new Widget(At.Sized(68, 64))
        {
            new Label(Theme.Score.Sized(32)).As(out var rank),
            new Icon(Icons.Cup, 36, Theme.Gold).As(out var gold),
            new Icon(Icons.Cup, 36, Theme.Silver).As(out var silver),
            new Icon(Icons.Cup, 36, Theme.Bronze).As(out var bronze),
        },
        Kit.Avatar(52).As(out var avatar),
        new Label(Theme.Strong.Sized(28), at: At.Sized(0)) { Ellipsis = true }.Grown().As(out var name),
        new Icon(Icons.TriUp, 28, Theme.Green).Hidden().As(out var arrow),
        new Icon(Icons.ThumbUp, 22, Theme.Mid),
        new Label(Theme.Score.Sized(30), align: Side.End) { MinWidth = 90 }.As(out var fame),
        Prizes.Box(64, out var box).Floating(At.Right(10, 64, 64)),
        new LeagueRankListItem
        {
            _playerNameText = name, _fameText = fame, _rankText = rank, _avatar = avatar, _advancingArrow = arrow, _uiLootBox = box,
            _gold = gold, _silver = silver, _bronze = bronze, _firstPlace = first, _secondPlace = second, _thirdPlace = third,
            _normalBg = normal, _advancingBg = advancing, _myBg = own, _myAdvancingBg = ownAdvancing,
        }.As(out item),
    };

    /// <summary>The player's row on an end screen, where no box stands beside it.</summary>
    public static Row PlayerAlone(out LeagueRankListItem item) => Player(out item).With(row => row.Pad = (18, 0));

    /// <summary>
    /// Used as the factory of a template, so it takes no arguments and passes nothing out: the
    /// LeaguePrizeItem within the panel holds the parts to fill.
    /// </summary>
    public static Panel LeaguePrize() => new(Theme.Well, At.Sized(h: 112), Flow.Row, gap: 12, pad: (24, 0))
    {
        new Label(Theme.Score.Sized(44)).Grown().As(out var rank),
        new Label(Theme.Score.Sized(30).Coloured(Theme.Cyan)).As(out var tickets),
        Prizes.Box(108, out var box),
        new LeaguePrizeItem { _rank = rank, _prizeTickets = tickets, _lootBox = box },
    };

    /// <summary>
    /// The column starts with only the component in it, which gets CupPrize as the template for its
    /// rows.
    /// </summary>
    public static Column CupPrizes(out UITournamentPrizes prizes) =>
        new(4) { new UITournamentPrizes { _tournamentPrizeTemplate = new("Prize", CupPrize) }.As(out prizes) };

    /// <summary>A prize's box and look as pictures of that height, and beside them its coins over its fame.</summary>
    public static Row Prize(float height, float textSize, out UIPrize prize) => new(height / 8)
    {
        Prizes.Box(height, out var rarity).As(out var box),
        new Picture(null, At.Sized(height * 0.68f, height * 0.9f), Theme.Portrait) { Covers = true }.As(out var skin),
        new Column(textSize / 6, pad: new(8, 0, 0, 0))
        {
            Amount(Icons.Coin, Theme.Volt, textSize, out var coinsText).As(out var coins),
            Amount(Icons.ThumbUp, Theme.Hi, textSize, out var fameText).As(out var fame),
        }.With(amounts => amounts.MinWidth = textSize * 4),
        new UIPrize
        {
            _prizeLootBox = box, _rankingLootBox = rarity, _prizeSkin = skin, _skinIcon = skin,
            _prizeCoins = coins, _coinsText = coinsText, _prizeFame = fame, _fameText = fameText,
        }.As(out prize),
    };

    /// <summary>Words, and after them hours, minutes and seconds.</summary>
    public static Row Countdown(string words, TextStyle digits, out UICountdownTimer timer) => new(10)
    {
        new Label(Theme.Small.Coloured(Theme.Low), words),
        new Label(digits).As(out var time),
        new UICountdownTimer { _timeText = time, _format = "{0}:{1:00}:{2:00}", _dayFormat = true }.As(out timer),
    };

    /// <summary>
    /// One row of a cup's prize table. All three cup pictures and four colours are handed over, so
    /// the details component can pick by place. The prize is sized from the row: a height of 76
    /// gives a gap of 9.5 and a skin about 52 wide, and a text size of 24 reserves 96 for the
    /// amounts, which keeps the prizes of different rows in line.
    /// </summary>
    static Panel CupPrize() => new(Theme.Well, At.Sized(h: PrizeHeight), Flow.Row, gap: 6, pad: (12, 0))
    {
        new Picture(null, At.Sized(60, 60)).As(out var cup),
        new Label(Theme.Score.Sized(32)).Grown().As(out var place),
        Prize(PrizeHeight - 8, textSize: 24, out var prize),
        new UITournamentPrizeDetails
        {
            CupImage = cup, _place = place, _prize = prize,
            _spriteFirstPlace = GoldCup, _spriteSecondPlace = SilverCup, _spriteThirdPlace = BronzeCup,
            _colorFirstPlace = Theme.Gold, _colorSecondPlace = Theme.Silver, _colorThirdPlace = Theme.Bronze,
            _colorDefaultPlace = Theme.Mid,
        },
    };

    /// <summary>
    /// Returns the whole row and passes out the number alone, so that a prize can hide icon and
    /// number together and still set the text. Everything follows the text size: 24 gives a gap of
    /// 8 and an icon of 21.6.
    /// </summary>
    static Row Amount(Sprite icon, Colour colour, float size, out Label amount) =>
        new(size / 3) { new Icon(icon, size * 0.9f, colour), new Label(Theme.Score.Sized(size)).As(out amount) };

    /// <summary>
    /// Marks a row as the player's own with an edge and a glow, over whichever plate it is given,
    /// so that the normal and the advancing one are marked alike.
    /// </summary>
    static Look Own(Look plate) => plate.Edge(Theme.Volt, 3).Glow(Theme.Volt.WithAlpha(0.3f), 12);

    /// <summary>
    /// Floating takes the panel out of the row's flow, so it fills the row without pushing the
    /// content aside. It has to be listed before the content to lie beneath it.
    /// </summary>
    static Panel Behind(Look look) => new Panel(look).Floating(At.Fill());

    /// <summary>
    /// Six wide at the left edge, inside the row's padding of 18, so it does not touch the rank.
    /// </summary>
    static Panel Stripe(Colour colour) => new Panel(colour).Floating(At.FillLeft(6));
}
