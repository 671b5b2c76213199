namespace Zarvel.Content;

/// <summary>The lines under the shop's pages: what the item under the pointer does, and why it cannot be had.</summary>
sealed class ShopNote : Panel
{
    readonly Label _what = new(Theme.Small.Coloured(Theme.Hi)) { ShrinksTo = 0.9f, Ellipsis = true };
    readonly Label _why = new(Theme.Strong.Sized(20)) { Ellipsis = true };

    [Inject] GamePlayItemStateController _items = null!;
    [Inject] ShopViewProvider _views = null!;
    [Inject] ItemUnlockSettingsSO _unlocks = null!;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] PerkManagerSO _perks = null!;
    [Inject] GameLaunchSettings? _launchSettings = null;
    [Inject] GameModeBase _mode = null!;
    Widget? _pointedAt;

    public ShopNote() : base(Theme.Well, At.Sized(h: 64), Flow.Column, pad: (14, 0), main: Side.Centre) => Add([_what, _why]);

    static ScreenTexts Texts => ShopScreen.Texts["Note"];

    public void Show(UIShopBasicItem item)
    {
        // The pointer may rest on a tile before the shop knows whom it serves.
        if (!_views.Init)
            return;

        _pointedAt = item.Get<Widget>();
        var lacking = (_items.GetItemState(item.ItemId)?.Price ?? 0) - _views.Money;
        _what.Text = Describe(item);
        (_why.Text, _why.Colour) = (item.ViewState, item) switch
        {
            (ShopViewState.Locked, _) => (WhyLocked(item), Theme.Orange),
            (ShopViewState.Unlocked, UIShopPerkItem) => Hint("PerkFree"),
            (_, UIShopPerkItem) => Hint("PerkCarried"),
            (ShopViewState.NotEnough, _) => (TooDear(lacking), Theme.RedHi),
            (ShopViewState.Unlocked, UIGranadeShopItem) when !_views.HasRoomForGrenadeKind => (Say("NoRoomYet"), Theme.Orange),
            (ShopViewState.Unlocked, _) => Hint("ForSale"),
            (ShopViewState.Owned, UIGranadeShopItem) => (Say("NoRoom"), Theme.Orange),
            (ShopViewState.Owned, _) => Hint("Owned"),
            (_, UIGranadeShopItem) when _views.TakesMoreOf(item.ItemId) => Hint("GrenadeCarried"),
            (_, UIShopArmorItem) => Hint("Worn"),
            _ => Hint("Carried"),
        };
    }

    public void ShowRefill(UIAmmoShopItem item)
    {
        if (!_views.Init)
            return;

        _pointedAt = item.Get<Widget>();
        var lacking = (ShopManager.Instance?.GetPrice(item.ItemID) ?? 0) - _views.Money;
        _what.Text = Say("Refill");
        (_why.Text, _why.Colour) = !_views.LacksRounds ? Hint("Full")
            : lacking > 0 ? (TooDear(lacking), Theme.RedHi)
            : Hint("ForSale");
    }

    /// <summary>What was last pointed at may have gone with the other page.</summary>
    public void OnPageTurned()
    {
        if (_pointedAt is { } item && item.IsCutOffAt(item.ScreenRect.Centre))
            ShowWelcome();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowWelcome();
    }

    void ShowWelcome()
    {
        _what.Text = Say(_launchSettings is { MatchMetadata.IsPractice: true } ? "Practice" : "Welcome");
        (_why.Text, _why.Colour) = Hint("Pages");
    }

    string TooDear(int lacking) => Say("TooDear", lacking, Say(_mode is DominationModeManager ? "RarePay" : "Pay"));

    static string Say(string key, params object[] values) => string.Format(Texts[key], values);

    static (string, Colour) Hint(string key) => (Say(key), Theme.Low);

    string Describe(UIShopBasicItem item) => item switch
    {
        UIShopWeaponItem { _weapon: var kind } when _weapons.GetWeaponSO(kind) is { } gun =>
            Say($"{gun.SlotType}", gun.WeaponName, gun.MaxAmmo),
        UIShopPerkItem perk => _perks.GetPerkData(perk.Perk)?.Description ?? "",
        _ => Say(item.ItemId),
    };

    string WhyLocked(UIShopBasicItem item) => item switch
    {
        UIShopPerkItem perk => Say("PerkLocked", _perks.GetPerkData(perk.Perk)?.UnlockFameCost ?? 0),
        UIShopWeaponItem gun when _unlocks.GetWeaponFrameCostPrimary(gun._weapon) is > 0 and var fame => Say("Locked", fame),
        UIGranadeShopItem grenade when _unlocks.GetGrenadeFameCost(grenade._grenadeType) is > 0 and var fame => Say("Locked", fame),
        _ => Say("NotOnSale"),
    };
}
