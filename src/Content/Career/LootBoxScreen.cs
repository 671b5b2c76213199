/*
 * Lays out the loot box opening and joins its two drivers. LootBoxActivity fills the reward and
 * advert containers from its templates, while OpeningBox animates the model and its glow. They
 * meet in two places: the activity's OnOpened event starts the opening, and the offer panel, which
 * both hold, hides the box for as long as it is active.
 */
namespace Zarvel.Content;

/// <summary>The opening of a loot box: the box below, its rewards above it one by one, and at last the advert's offer.</summary>
static class LootBoxScreen
{
    /// <summary>
    /// Only the coins template adds its own item component, because Prizes.Coins returns a bare
    /// card and its label. The ticket and skin cards already carry theirs, so the skin's out value
    /// can be dropped.
    /// </summary>
    public static Widget Create(ScreenTexts texts)
    {
        // The opaque ground takes the pointer's rays across the whole screen. Box, glow and offer
        // must be declared before OpeningBox, which requires all three.
        var screen = new Overlay(translucent: false)
        {
            new Panel(Theme.Ground, At.Fill()) { RayTarget = true },
            new Panel(new Look(Theme.Hi.WithAlpha(0.22f)).Glow(Theme.Hi.WithAlpha(0.22f), 620).Round(), At.Centre(160, 160, y: -120))
                .As(out var glow),
            Portraits.Live("LootBox", At.Centre(620, 620, y: -190), pixels: 640).As(out var box),
            new Widget(At.Centre(y: 250)) { Scale = new(1.4f) }.As(out var items),
            new Row(12, At.Bottom(40))
            {
                new Icon(Icons.MouseLeft, 30, Theme.Volt),
                new Label(Theme.H3, texts["Next"]),
            }.As(out var hint),
            new Column(16, At.Centre(y: 40), cross: Side.Centre)
            {
                new Label(Theme.H1.Sized(64), texts["AdTitle"]),
                new Label(Theme.Body.Sized(28), texts["AdText"]),
                new Row(24, pad: (0, 24)).As(out var adItems),
                new Row(16)
                {
                    Kit.Quiet(texts["Close"], h: 72).Holding(new ActivityCloseButton()).Named("Close"),
                    Kit.Main(texts["Watch"], Icons.Play).Named("WatchAd").As(out var watch),
                },
            }.As(out var offer),
            Kit.IconButton(Icons.Left, 56).Placed(At.TopLeft(Theme.MenuMargin, 48, 64, 56)).Holding(new ActivityBackButton()).Named("Back"),
            new OpeningBox { _view = box, _glow = glow, _givesWayTo = offer }.As(out var opening),
            new LootBoxActivity
            {
                _itemsContainer = items, _nextHint = hint, _adOfferContainer = offer, _adItemsContainer = adItems, _watchAdButton = watch,
                _coinsTemplate = new("Coins", () => Prizes.Coins(out var amount).Holding(new UILootBoxItemCoins { _amountText = amount })),
                _ticketsTemplate = new("Tickets", Prizes.Tickets),
                _skinTemplate = new("Skin", () => Prizes.Skin(out _)),
            }.As(out var activity),
        };
        // Without this link the activity would still run, but no model would be shown, since
        // OpeningBox.Open is what picks the box and colour for the rarity.
        activity.OnOpened += opening.Open;
        return screen;
    }
}
