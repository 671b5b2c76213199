namespace Zarvel.Content;

/// <summary>What the player carries, beside the shop: two weapons, two kinds of grenades, bought armour and his perk.</summary>
static class KitPanel
{
    const float WeaponHeight = 136;

    static readonly At Half = At.Sized(0, 108);

    static ScreenTexts Texts => ShopScreen.Texts["Kit"];

    public static string GainOf(ArmorType armor) => $"+{PlayerVitals.ShareOf(armor) * 100:0}%";

    public static Panel Create(At at) => Kit.Card(at, gap: 8, pad: 20).Holding(
        new Row(8, At.Sized(h: 48)) { new Label(Theme.H2, Texts["Title"]).Grown(), WayOut(out var frame) },
        Weapon(0, out var primary),
        Weapon(1, out var sideArm),
        new Row(8) { Grenade(0, out var firstGrenade), Grenade(1, out var secondGrenade) },
        new Row(8) { Armour(ArmorType.armor1, out var light), Armour(ArmorType.armor2, out var heavy) },
        PerkSlot(out var perk),
        frame,
        new UIInventoryWeaponCotroller { _primarySlot = primary, _sideArmSlot = sideArm }.As(out var weapons),
        new UIInventoryGrenades { _slot1 = firstGrenade, _slot2 = secondGrenade }.As(out var grenades),
        new UIInventoryArmor { _armor1 = light, _armor2 = heavy }.As(out var armour),
        new UIInventoryManager
        {
            _weaponController = weapons, _grenadesController = grenades, _armorController = armour, _perkSlotView = perk,
        });

    static Row WayOut(out UIShop frame)
    {
        var buttons = new Row
        {
            Kit.Quiet(Texts["Drop"], h: 44).Hidden().As(out var drop),
            Kit.IconButton(Icons.Close, 44).Holding(new UIShopButton()).Named("CloseShop").As(out var close),
        };
        frame = new UIShop { _content = buttons, _dropButton = drop, _okButton = close };
        return buttons;
    }

    static Button Weapon(int index, out UIInventoryWeaponSlot slot) =>
        Slot(At.Sized(h: WeaponHeight), Texts[$"{(WeaponSlotType)index}"], $"Weapon{index + 1}", out var parts).Holding(
            Empty().As(out var empty),
            WeaponView(Theme.Hi, out var equipped),
            WeaponView(Theme.Volt, out var marked),
            new Row(6, At.BottomRight(12, 8))
            {
                new Icon(Icons.Ammo, 20, Theme.Low),
                new Label(Theme.Score.Sized(24).Coloured(Theme.Mid)).As(out var rounds),
            }.As(out var magazine),
            new UIInventoryWeaponSlot
            {
                _button = parts.Button, _noWeapon = empty, _equipped = equipped, _selectedToSwitch = marked,
            }.As(out slot),

            // A press on the slot takes the weapon off. Only without AlwaysEquipp would it be UIWeaponSlot's, to mark the weapon.
            new UIWeaponSlot
            {
                _slotIndex = index, _uiweaponList = Values.Get<UIShopWeaponListSO>(), _backgroundText = empty,
                _weaponInfoParent = magazine, _ammoText = rounds, _weaponNameText = marked._weaponName,
                _weaponImageParent = marked._weaponSprite, _weaponIconImage = marked._weaponSprite,
                _backgroundImage = parts.Backdrop, _switchImage = parts.Switch, _addImage = parts.Add,
                _equippedColor = Theme.Ink6, _dropColor = Theme.Ink7,
            });

    static Widget WeaponView(Colour ink, out UIWeaponSloview view) => new(At.Fill())
    {
        new Picture(null, At.Centre(250, 80)).As(out var picture),
        new Label(Theme.Strong.Coloured(ink), at: At.BottomLeft(12, 6)).As(out var name),
        new UIWeaponSloview { _weaponSprite = picture, _weaponName = name }.As(out view),
    };

    static Button Grenade(int index, out UIInventoryGrenadeSlots slot) =>
        Slot(Half, Texts["Grenade"], $"Grenade{index + 1}", out var parts).Grown().Holding(
            GrenadeView(Theme.Ink6, out var empty),
            GrenadeView(Theme.Hi, out var equipped),
            GrenadeView(Theme.Hi, out var marked),
            new Label(Theme.Score.Sized(26), at: At.BottomLeft(12, 8)).As(out var amount),
            new UIInventoryGrenadeSlots
            {
                _button = parts.Button, _notEquipped = empty, _equipped = equipped, _setToSwitch = marked,
                DefaultColor = Theme.Hi, FragColor = Theme.Orange, SmokeColor = Theme.Mid, FlashColor = Theme.Volt,
                VisionColor = Theme.Green,
            }.As(out slot),
            new UIGranadeSlot
            {
                _slotIndex = index, _amount = amount, _backgroundImage = parts.Backdrop, _iconImage = parts.Caption,
                _switchImage = parts.Switch, _addImage = parts.Add, _equippedColor = Theme.Ink6, _dropColor = Theme.Ink7,
                _defaultIconColor = Theme.Low, _equippedIconColor = Theme.Mid, _dropIconColor = Theme.Orange,
            });

    static Icon GrenadeView(Colour colour, out UISlotView view) =>
        new Icon(Icons.Frag, 48, colour, At.Centre(y: -10)).As(out var icon).Holding(new UISlotView { _image = icon }.As(out view));

    static Button Armour(ArmorType kind, out UIInventoryArmorSlotView slot) =>
        Slot(Half, Texts["Armor"], null, out var parts).Grown().Holding(
            new Icon(Icons.Shield, 44, at: At.Centre(x: -40, y: -10)).As(out var icon),
            Gain(kind, Theme.Ink5).As(out var empty),
            Gain(kind, Theme.Hi).As(out var worn),
            Gain(kind, Theme.Volt).As(out var marked),
            new UIInventoryArmorSlotView
            {
                _button = parts.Button, _notEquipped = empty, _equipped = worn, _selected = marked,
            }.As(out slot),
            new UIArmorSlot
            {
                _slotIndex = (int)kind, _backgroundImage = parts.Backdrop, _iconImage = icon,
                _switchImage = parts.Switch, _addImage = parts.Add, _equippedColor = Theme.Ink6, _dropColor = Theme.Ink7,
                _defaultIconColor = Theme.Ink6, _equippedIconColor = Theme.Cyan, _dropIconColor = Theme.Orange,
            });

    static Label Gain(ArmorType kind, Colour colour) => new(Theme.Score.Sized(30).Coloured(colour), GainOf(kind), At.Centre(x: 26, y: -10));

    static Panel PerkSlot(out UIPerkSlotView view)
    {
        var icons = Values.Get<PerkManagerSO>().Perks.ToDictionary(perk => perk.PerkType, Widget (perk) =>
            new Panel(new Look(Theme.Ink6).Cut(9), At.Fill(2), Flow.Row, gap: 14, pad: new(0, 18, 0, 0), main: Side.Centre)
            {
                new Icon(perk.IconSprite, 44, Theme.Volt),
                new Label(Theme.Strong, perk.PerkName),
            }.Hidden());
        return new Panel(Theme.CardButton.Disabled, At.Sized(h: 0))
        {
            new Icon(Icons.Bolt, 44, Theme.Ink6).As(out var none),
            icons.Values,
            new Label(Theme.Tag.Coloured(Theme.Mid), Texts["Perk"], At.TopLeft(12, 6)),
            new UIPerkSlotView { _noPerk = none, _icons = icons }.As(out view),
        }.Grown();
    }

    static Label Empty() => new(Theme.Strong.Coloured(Theme.Orange), Texts["Empty"]);

    static Button Slot(At at, string caption, string? action, out SlotParts parts)
    {
        var slot = new Button(Theme.CardButton with { Rest = Theme.CardButton.Disabled }, at: at)
        {
            new Panel(new Look(Theme.Hi).Cut(9), At.Fill(2)).Hidden().As(out var backdrop),
            new Label(Theme.Tag.Coloured(Theme.Mid), caption, At.TopLeft(12, 6)).As(out var heading),
            new Icon(Icons.Swap, 22, Theme.Volt, At.Right(12)).Hidden().As(out var leaves),
            new Icon(Icons.Plus, 22, Theme.Volt, At.Right(12)).Hidden().As(out var comes),
        };
        if (action is not null)
            slot.Add(Kit.KeyCap(KeyMap.NameOf(action)).Placed(At.TopRight(10, 8, h: 26)).OnlyForKeys());
        parts = new(slot, backdrop, heading, leaves, comes);
        return slot;
    }

    /// <summary>What every slot has, whatever it holds.</summary>
    sealed record SlotParts(Button Button, Panel Backdrop, Label Caption, Icon Switch, Icon Add);
}
