namespace Zarvel.Content;

/// <summary>The perk store: a card for every perk, and on the right the chosen one with its model.</summary>
static class PerkStoreScreen
{
    const float DetailsWidth = 520;

    public static Widget Create(ScreenTexts texts)
    {
        var page = new Page(texts["Title"], Icons.Bolt)
        {
            new Scroll(new Grid(5, 16).As(out var cards), At.Fill(0, 0, DetailsWidth + 24, 48)),
            new Label(Theme.Small, texts["Hint"], At.BottomLeft()),
            Kit.Card(At.FillRight(DetailsWidth), gap: 16, pad: 32).Holding(
                Portraits.Live("Perk", At.Sized(h: 456)).As(out var preview),
                new Label(Theme.H1).As(out var name),
                new Label(Theme.Body.Sized(26).Coloured(Theme.Hi), wrap: true).As(out var description),
                new Label(Theme.Body.Sized(22), wrap: true).As(out var subDescription)),
        };
        page.Header.Add([new Label(Theme.Strong.Coloured(Theme.Mid), texts["Fame"]), Kit.Chip(Icons.ThumbUp, Theme.Hi, out var fame)]);
        return page.Holding(new PerkStoreActivity
        {
            _fameText = fame, _itemTemplate = new("Perk", () => Card(texts)), _container = cards, _selectedPerkPreviewRoot = preview,
            _selectedPerkNameText = name, _selectedPerkDescriptionText = description, _selectedPerkSubDescriptionText = subDescription,
        });
    }

    static Button Card(ScreenTexts texts) => new Button(Theme.CardButton, at: At.Sized(h: 400)).Named("Perk").As(out var button).Holding(
        Background(Theme.Low).As(out var normal),
        Background(Theme.Green).As(out var owned),
        Background(Theme.Ink6).As(out var comingSoon),
        Background(Theme.Volt).As(out var ready),
        new Icon(null, 104, at: At.Top(60)).As(out var icon),
        new Label(Theme.H3, at: At.Top(206)).As(out var name),
        new Row(8, At.Bottom(96))
        {
            new Icon(Icons.ThumbUp, 24, Theme.Mid),
            new Label(Theme.Score.Sized(32)).As(out var price),
        }.As(out var prices),
        Kit.Main(texts["Buy"], h: 56).Placed(At.Bottom(24, h: 56)).Named("BuyPerk").As(out var buy),
        new Row(8, At.Bottom(40)) { new Icon(Icons.Check, 24, Theme.Green), new Label(Theme.H3.Coloured(Theme.Green), texts["Owned"]) }
            .As(out var yours),
        new Label(Theme.H3.Coloured(Theme.Low), texts["ComingSoon"], At.Bottom(40)).As(out var later),
        new Panel(new Look(Colour.Clear).Edge(Theme.Hi, 4).Cut(10), At.Fill()).As(out var selection),
        new PerkStoreListItem
        {
            _button = button, _buyButton = buy, _perkName = name, _perkIcon = icon, _perkPrice = price, _priceContainer = prices,
            _owned = yours, _comingSoon = later, _selectionImage = selection,
            _bgNormal = normal, _bgOwned = owned, _bgComingSoon = comingSoon, _bgReadyToClaim = ready,
            _normalColor = Theme.Hi, _comingSoonColor = Theme.Off, _cantAffordPriceColor = Theme.RedHi,
        });

    static Panel Background(Colour colour) =>
        new(new Look(Theme.Hi.WithAlpha(0.3f), Theme.Hi.WithAlpha(0)).Cut(10), At.Fill(2)) { Colour = colour };
}
