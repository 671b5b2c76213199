namespace Zarvel.Content;

/// <summary>The shop of a match, with the player's kit beside it. The hero selection lies over the room that is left free here.</summary>
static class ShopScreen
{
    /// <summary>The edges that the three cards of the view share, below the score.</summary>
    public const float Top = 204, Height = 856;

    public const float SideWidth = 380;

    const float Left = 616, Width = 868, Pad = 20, PageWidth = Width - 2 * Pad;

    public static ScreenTexts Texts => MatchHud.Texts["Shop"];

    /// <summary>The view keeps its proportions in a window of any shape.</summary>
    public static Widget Frame() => new(At.Centre(1920, 1080));

    public static Widget Create()
    {
        var note = new ShopNote();
        var shop = new UIShopManager { _scrollRect = Strip(out var pages).As(out var strip), _scrollSpeed = 5 };
        var screen = MatchHud.Group(
            "Shop Screen",
            Frame().Holding(
                Kit.Card(At.TopLeft(Left, Top, Width, Height), gap: 10, pad: Pad).Holding(Header(shop, strip), strip.Grown(), note.Identified("ShopNote")),
                KitPanel.Create(At.TopRight(Theme.MatchMargin, Top, SideWidth, Height - 150)),
                HudNotices.Respawn(At.TopRight(Theme.MatchMargin, Top - 112, h: 104)).Holding(new UIHiddenInFirstMatch())),
            shop);
        screen.Add(pages);
        shop.PageTurned += note.OnPageTurned;
        foreach (var item in screen.SceneObject.GetAll<UIShopBasicItem>(In.Children, inactive: true))
            item.Pointed += note.Show;
        foreach (var refill in screen.SceneObject.GetAll<UIAmmoShopItem>(In.Children, inactive: true))
            refill.Pointed += () => note.ShowRefill(refill);
        return screen;
    }

    /// <summary>The faces of heroes and guns, which are taken while the match still introduces itself.</summary>
    public static PicturesAhead Pictures()
    {
        var heroes = Values.Get<HeroList>().Heroes;
        var guns = Values.Get<WeaponsListSO>().Weapons.Select(gun => gun.WeaponSprite).OfType<string>();
        return new(heroes.Select(hero => hero.CardView).Concat(guns));
    }

    /// <summary>For the HUD; it shows only while the shop may be opened.</summary>
    public static Widget Opener() => MatchHud.Group(
        "Shop Opener",
        Kit.Quiet(Texts["Open"], Icons.Cart).Placed(At.BottomLeft(Theme.MatchMargin, 210, h: 56))
            .Holding(Kit.KeyCap(KeyMap.NameOf(ActionNames.Shop)).OnlyForKeys()).As(out var button),
        new UIShopButtonOpenClose { _shopButton = button, _shopEnabledIcon = button },
        new UIShopHours());

    static Row Header(UIShopManager shop, UIShopStrip strip) => new(0, At.Sized(h: 48))
    {
        Kit.Tab(Texts["Weapons"]).With(tab => tab.Clicked += shop.ScrollLeft).As(out var first),
        Kit.Tab(Texts["Gear"]).Identified("ShopGearTab").With(tab => tab.Clicked += shop.ScrollRight).As(out var second),
        Kit.IconButton(Icons.Right).With(arrow => arrow.Clicked += shop.ToggleScroll).As(out var other),
        Kit.Spacer(),
        new Icon(Icons.Wallet, 30, Theme.Volt),
        new Widget(At.Sized(10)),
        new Label(Theme.Score.Sized(44).Coloured(Theme.Volt), "$0").As(out var money),
        new UIShopScrollButton { _scrollbar = strip, _arrow = other.Icon!, _firstTab = first, _secondTab = second },
        new UIHajsDisplay { _hajsText = money },
    };

    static UIShopStrip Strip(out Component[] pages)
    {
        Column weapons = new(10, At.Sized(PageWidth), pad: 4), grenades = new(), armour = new();
        PerkSO[] onSale = [.. Values.Get<PerkManagerSO>().Perks.Where(perk => !perk.ComingSoon)];

        // The page has room for two rows.
        var perks = new Widget(flow: Flow.Grid, gap: 8) { Columns = (onSale.Length + 1) / 2 };
        perks.Add(onSale.Select(ShopTiles.Perk));
        var catalogue = Values.Get<UIShopWeaponListSO>();
        UIShopPanel[] panels =
        [
            new UIWeaponsPanel
            {
                shopSettings = catalogue, _parent = weapons, _groupTemplate = () => Groups(rows: 2),
                _smallItem = id => ShopTiles.Weapon(id, big: false), _bigItem = id => ShopTiles.Weapon(id, big: true),
            },
            new UIShopMiscPanel
            {
                shopSettings = catalogue, _parent = grenades, _otherParent = armour, _groupTemplate = () => Groups(rows: 1),
                _grenadeItem = ShopTiles.Grenade, _armorItem = _ => ShopTiles.Armours(), _ammoItem = ShopTiles.Ammo,
            },
        ];
        Array.ForEach(panels, panel => panel.IniEditorData());
        pages =
        [
            new UIShopWeaponController { _content = weapons },
            new UIShopGrenadeController { _content = grenades },
            new UIShopPerkController { _content = perks },
            new UIShopArmorController { _content = armour },
        ];
        var gear = new Column(14, At.Sized(PageWidth), pad: 4) { grenades, armour, new Column(4) { Heading(Texts["Perks"]), perks } };
        return new UIShopStrip(new Row(Pad, cross: Side.Start) { weapons, gear, panels });
    }

    static UIPanelGroup Groups(int rows)
    {
        var both = new Row(16, cross: Side.Start) { Group(rows, out var left), Group(rows, out var right) };
        return both.SceneObject.Add(new UIWeaponPanelGroup { _leftGroup = left, _rightGroup = right });
    }

    static Column Group(int rows, out UIWeaponGroup group) => new Column(4, At.Sized(0))
    {
        Heading("").As(out var header),
        new Widget(flow: Flow.Grid, gap: 8).As(out var items),
        new UIWeaponGroup { _header = header, _items = items, _rows = rows }.As(out group),
    }.Grown();

    static Label Heading(string text) => new(Theme.Tag.Coloured(Theme.Mid), text);
}
