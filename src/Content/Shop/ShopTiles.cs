using static Zarvel.Game.Loadout.ShopViewState;

namespace Zarvel.Content;

/// <summary>The items in the shop: each a button with one face for every look that it can have.</summary>
static class ShopTiles
{
    const float WeaponHeight = 91, GearHeight = 128, PerkHeight = 146;

    public static Widget Weapon(string id, bool big)
    {
        var kind = Enum.Parse<WeaponSettingsSO.WeaponType>(id);
        Face Of(ShopViewState look) => new(look, new Picture(null, At.Top(5, big ? 220 : 150, 56)));
        Face sale = Of(Unlocked), dear = Of(NotEnough), shut = Of(Locked), marked = Of(Selected), kept = Of(Owned), held = Of(Equipped);
        return Tile(id, WeaponHeight, [sale, dear, shut, marked, kept, held], new UIShopWeaponItem
        {
            _weapon = kind,
            _weaponSprite = Values.Get<WeaponsListSO>().GetWeaponSO(kind)?.WeaponSprite,
            _unlockedView = Priced(sale),
            _notEnoughView = Priced(dear),
            _lockedView = shut.Carrying(new UIWeaponLockedView
            {
                _weaponImage = shut.Picture, _nameText = shut.Name, _priceText = shut.Price!, _lockImage = shut.Sign!,
            }),
            _selectedView = marked.Carrying(new UIWeaponSelectedView { _weaponImage = marked.Picture, _nameText = marked.Name }),
            _boughtView = kept.Carrying(new UIWeaponBoughtView { _weaponImage = kept.Picture, _nameText = kept.Name }),
            _equippedView = held.Carrying(new UIWeaponEquippedView { _weaponImage = held.Picture, _nameText = held.Name }),
        }).Identified($"Shop{id}");

        static UIWeaponUnlockedView Priced(Face face) =>
            face.Carrying(new UIWeaponUnlockedView { _weaponImage = face.Picture, _nameText = face.Name, _priceText = face.Price! });
    }

    public static Widget Grenade(string id)
    {
        var grenade = Values.Get<GrenadeListSO>().GetGrenadeSettings(Enum.Parse<GrenadeType>(id))!;
        List<Face> faces = [];
        var item = new UIGranadeShopItem
        {
            _grenadeType = grenade.GranadeType, _weaponSprite = grenade.IconSprite,
            _unlockedView = View(Unlocked), _lockedView = View(Locked), _selectedView = View(Selected), _equippedView = View(Equipped),
            _notEnoughMoneyView = View(NotEnough), _ownedView = View(Owned),
        };
        return Tile(id, GearHeight, faces, item);

        // More of a kind can be bought, so each face keeps its price.
        UIShopGrenadeView View(ShopViewState look)
        {
            var face = new Face(look, new Icon(grenade.IconSprite, 48, at: At.Top(28)), alwaysPriced: true);
            var view = new UIShopGrenadeView { _image = face.Picture, _text1 = face.Name, _text2 = face.Price };
            if (look is Equipped or Owned)
                face.Add([view._grenade1 = Count(1, face.Name.Colour), view._grenade2 = Count(2, face.Name.Colour)]);
            faces.Add(face);
            return face.Carrying(view);
        }

        static Row Count(int count, Colour colour) =>
            new(0, At.TopLeft(8, 10)) { Enumerable.Range(0, count).Select(_ => new Icon(Icons.Pips, 14, colour)) };
    }

    public static Widget Armours() =>
        new Widget(flow: Flow.Grid, gap: 8) { Columns = 2 }.Holding([.. Enum.GetValues<ArmorType>().Select(Armour)]);

    public static Widget Ammo(string id)
    {
        var ammo = new UIAmmoShopItem
        {
            _states =
            [
                new(ItemState.NotOwned) { Text1Color = Theme.Volt },
                new(ItemState.Equipped)
                {
                    Text1Data = ShopScreen.Texts["Full"], Text1Color = Theme.Low, Text2Color = Theme.Mid,
                    SpriteColor = Colour.White.WithAlpha(0.7f),
                },
            ],
            _tooDear = new(ItemState.NotOwned) { Text1Color = Theme.RedHi, Text2Color = Theme.Mid, SpriteColor = Colour.White.WithAlpha(0.7f) },
            _bakcgroundImage = new Picture(null, At.Fill(2)),
            _weaponImage = new Icon(Icons.Ammo, 48, at: At.Top(28)),
            _text1 = new Label(Theme.Score.Sized(24), at: At.BottomRight(12, 8)),
            _text2 = new Label(Theme.Strong.Sized(20), at: At.BottomLeft(12, 6)),
            _lock = new Icon(Icons.Lock, 18, Theme.Low, At.TopRight(10, 10)).Hidden(),
            _name = ShopScreen.Texts["Ammo"],
        };
        ammo.InitData(id);
        return new Button(Theme.CardButton, at: At.Sized(h: GearHeight))
        {
            ammo._bakcgroundImage, ammo._weaponImage, ammo._text1, ammo._text2, ammo._lock, ammo,
        }.Named($"Shop{id}");
    }

    public static Widget Perk(PerkSO perk)
    {
        Widget Of(ShopViewState look, params Widget[] sign) => new Panel(Face.PlateOf(look), At.Fill(2))
        {
            new Icon(perk.IconSprite, 52, look == Locked ? Theme.Off : Theme.Hi, At.Top(32)),
            sign,
        }.Hidden();
        var item = new UIShopPerkItem
        {
            Perk = perk.PerkType, _unlockedView = Of(Unlocked),
            _lockedView = Of(Locked, new Icon(Icons.Lock, 18, Theme.Low, At.TopRight(9, 9))),
            _selectedView = Of(Selected, new Icon(Icons.Check, 20, Theme.Volt, At.TopRight(8, 8))),
        };
        return Tile(item.ItemId, PerkHeight, [item._unlockedView, item._lockedView, item._selectedView], item).Holding(
            new Label(Theme.Strong.Sized(20), perk.PerkName, At.FillBottom(28, 12, sides: 8), align: Side.Centre) { ShrinksTo = 0.8f }
                .As(out var name),

            // Knows only what was bought: the faces tell what can be taken, which a hero's own perk always can, and the tile takes clicks.
            new Button(ButtonStyle.Bare, at: At.TopRight(8, 8, 24, 24))
            {
                new Widget().As(out var equipped),
                new Widget().As(out var unequipped),
                new Widget().As(out var locked),
                new UIPerkItem
                {
                    _settings = perk, _equipedState = equipped, _unequippedState = unequipped, _lock = locked, _perkName = name,
                    _originalTextColor = Theme.Hi, _equippedTextColor = Theme.Volt,
                },
            }.With(mark => mark.RayTarget = false));
    }

    static Widget Armour(ArmorType kind)
    {
        List<Face> faces = [];
        var item = new UIShopArmorItem
        {
            _armor = kind, _name = ShopScreen.Texts["Kit"]["Armor"],
            _owned = View(Owned), _locked = View(Locked), _unlocked = View(Unlocked), _notEnoughMoney = View(NotEnough),
            _equipped = View(Equipped),
        };
        var tile = Tile(item.ItemId, GearHeight, faces, item);
        return kind == ArmorType.armor1 ? tile.Identified("ShopArmor") : tile;

        UIShopItemView View(ShopViewState look)
        {
            var face = new Face(look, new Icon(Icons.Shield, 48, Theme.Cyan, At.Top(28, x: -40)));
            face.Name.Text = ShopScreen.Texts["Worn"];
            face.Add(new Label(Theme.Score.Sized(32).Coloured(face.Name.Colour), KitPanel.GainOf(kind), At.Top(36, x: 28)));
            faces.Add(face);
            return face.Carrying(new UIShopItemView { _image = face.Picture, _text1 = face.Name, _text2 = face.Price });
        }
    }

    static Button Tile(string id, float height, IEnumerable<Widget> faces, UIShopBasicItem item)
    {
        item._background = new Panel(new Look(Theme.Volt.WithAlpha(0.14f)).Cut(10).Edge(Theme.Volt, 2.5f), At.Fill()).Hidden();
        return new Button(Theme.CardButton, at: At.Sized(h: height)) { faces, item._background, item }.Named($"Shop{id}");
    }

    /// <summary>An item in one look: its picture, its name, and its price or a sign.</summary>
    sealed class Face : Panel
    {
        public Face(ShopViewState look, Picture picture, bool alwaysPriced = false) : base(PlateOf(look), At.Fill(2))
        {
            var (ink, price, sign) = look switch
            {
                Locked => (Theme.Low, Theme.Off, Icons.Lock),
                NotEnough => (Theme.Mid, Theme.RedHi, null),
                Equipped => (Theme.Hi, Theme.Mid, Icons.Check),
                Owned => (Theme.Hi, Theme.Volt, Icons.Plus),
                Selected => (Theme.Hi, Theme.Volt, Icons.Swap),
                _ => (Theme.Hi, Theme.Volt, null),
            };
            Active = false;
            Add(Picture = picture);
            Add(Name = new Label(Theme.Strong.Sized(20).Coloured(ink), at: At.BottomLeft(10, 4)));
            picture.Alpha = look switch { Locked => 0.35f, NotEnough => 0.7f, _ => 1 };
            picture.Grey = look == Locked ? 1 : 0;
            if (sign is not null)
                Add(Sign = new Icon(sign, 18, ink, At.TopRight(8, 8)));
            if (!alwaysPriced && look is Equipped or Owned or Selected)
                return;

            var money = Theme.Score.Sized(22).Coloured(price);
            Add(new Row(0, At.BottomRight(10, 6)) { new Label(money, "$"), (Price = new Label(money)) });
        }

        public Picture Picture { get; }
        public Label Name { get; }
        public Label? Price { get; }
        public Icon? Sign { get; }

        public static Look PlateOf(ShopViewState look) => look switch
        {
            Locked => new Look(Theme.Ink9).Cut(9),
            Equipped => (Theme.Raised with { A = Theme.Ink5, B = Theme.Ink6 }).Cut(9).Edge(Theme.Silver, 2),
            Owned => new Look(Colour.Clear).Cut(9).Edge(Theme.Hi, 2),
            Selected => Theme.CardButton.Selected,
            _ => default,
        };

        public T Carrying<T>(T view) where T : Component => SceneObject.Add(view);
    }
}
