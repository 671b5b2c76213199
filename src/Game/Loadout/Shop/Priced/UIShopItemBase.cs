namespace Zarvel.Game.Loadout;

/// <summary>An item on sale that needs no page: it follows prices, fame, money and the inventory by itself.</summary>
public abstract class UIShopItemBase : BusComponent, IPointerEnter, IPointerExit
{
    public required IReadOnlyList<ShopState> _states;
    public required Label _text1, _text2;
    public required Picture _bakcgroundImage, _weaponImage;
    public required Widget _lock;
    public Widget? _switchImage;

    /// <summary>Shown in place of the id.</summary>
    public string? _name;

    /// <summary>Lends its colours to the state of an item that the player cannot pay for.</summary>
    public ShopState? _tooDear;

    [Inject] ItemUnlockSettingsSO _unlockSettings = null!;

    Button _button = null!;
    bool _isLocked, _isTooDear, _hovered;

    /// <summary>The pointer has come onto the item, or the player's money has changed under it.</summary>
    public event Action? Pointed;

    public string ItemID { get; private set; } = "";

    public ItemState State { get; private set; }

    protected abstract ItemType ItemType { get; }

    /// <summary>No fame is asked for armour and ammunition, which the settings would else lock for everybody.</summary>
    [Subscribe]
    public void OnLocalPlayerLoaded(LocalPlayerSetToTeamEvent e)
    {
        var fame = e.LocalController.Identity.UserIdentity?.Fame ?? 0;
        _isLocked = ItemType is not (ItemType.Armor or ItemType.Ammo) && !_unlockSettings.CanUse(ItemID, fame, ItemType);
        _lock.Active = _isLocked;
        SetPressable(!_isLocked);
    }

    [Subscribe]
    public void OnUpdatePrices(UpdateShopPricesEvent e)
    {
        if (_isLocked || !e.ShopItems.TryGetValue(ItemID, out var row))
            return;

        LookOf(ItemState.NotOwned)?.Text1Data = "$" + StringFormat.FormatWithCommas(row.Price);
        SetState(State);
    }

    [Subscribe]
    public void OnLocalMoneyUpdated(LocalMoneyUpdatedEvent e)
    {
        if (!_isLocked)
            SetDim(e.Money);
    }

    [Subscribe]
    public void OnInventoryUpdatedEvent(InventoryUpdatedEvent e) =>
        SetState(e.OwnedItems.FirstWith(ItemID, item => item.ItemID)?.ItemState ?? ItemState.NotOwned);

    /// <summary>For when the screen is written. Every look has the same name.</summary>
    public virtual void InitData(string itemId)
    {
        ItemID = itemId;
        foreach (var look in _states)
            look.Text2Data = _name ?? itemId;
        SetState(ItemState.NotOwned);
    }

    public virtual void SetState(ItemState state)
    {
        State = state;
        if (LookOf(state) is not { } look)
            return;

        _switchImage?.Active = state is ItemState.InTheBox or ItemState.SetToSwitch;
        ChangeState(look);
    }

    public void SetDim(int currentMoney)
    {
        _isTooDear = ShopManager.Instance?.CanBuyItem(ItemID, currentMoney) != true;
        SetState(State);
        SetPressable(!_isTooDear || State != ItemState.NotOwned);
        if (_hovered)
            Pointed?.Invoke();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        _hovered = true;
        Pointed?.Invoke();
    }

    public void OnPointerExit(PointerEvent pointer) => _hovered = false;

    public void OnButtonePressed()
    {
        Log.Info("OnButton pressed");
        Post(new LocalBuyItemRequestEvent(ItemType, ItemID, 1));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _button = SceneObject.Need<Button>(In.Children);
        _button.Clicked += OnButtonePressed;
    }

    protected override void OnDisabled() => _hovered = false;

    void ChangeState(ShopState look)
    {
        var colours = _isTooDear && look.State == ItemState.NotOwned && _tooDear is not null ? _tooDear : look;
        (_text1.Text, _text1.Colour) = (look.Text1Data, colours.Text1Color);
        (_text2.Text, _text2.Colour) = (look.Text2Data, colours.Text2Color);
        (_bakcgroundImage.Sprite, _bakcgroundImage.Colour) = (look.BackGroundSprite, colours.BackgroundColor);
        _weaponImage.Colour = colours.SpriteColor;
    }

    void SetPressable(bool pressable) => _button.Enabled = _button.Interactable = pressable;

    ShopState? LookOf(ItemState state) => _states.FirstWith(state, look => look.State);

    /// <summary>How the widget looks in one state of its item.</summary>
    public sealed record ShopState(ItemState State)
    {
        public Colour BackgroundColor { get; init; } = Colour.Clear;
        public Colour SpriteColor { get; init; } = Colour.White;
        public Colour Text1Color { get; init; } = Colour.White;
        public Colour Text2Color { get; init; } = Colour.White;
        public Sprite? BackGroundSprite { get; init; }
        public string Text1Data { get; set; } = "";
        public string Text2Data { get; set; } = "";
    }
}

/// <summary>A weapon on sale by itself.</summary>
public sealed class UIWeaponShopItem : UIShopItemBase
{
    public required WeaponsListSO _weaponList;

    WeaponSettingsSO? _weaponSettings;

    public WeaponSettingsSO.WeaponType? Weapon => _weaponSettings?.Weapon;

    protected override ItemType ItemType => ItemType.Weapon;

    public override void InitData(string itemId)
    {
        if (_weaponList.WeaponsTppMode.FirstWith(itemId, weapon => weapon.Weapon.ToString()) is not { } settings)
        {
            Log.Error($"Not setting of id {itemId}");
            return;
        }

        (_weaponSettings, _weaponImage.Sprite) = (settings, settings.WeaponSprite);
        base.InitData(itemId);
    }
}

/// <summary>A refill, on sale while a gun lacks rounds.</summary>
public sealed class UIAmmoShopItem : UIShopItemBase
{
    [Inject] readonly ShopViewProvider? _views = null;

    public AmmoType AmmoType { get; private set; }

    protected override ItemType ItemType => ItemType.Ammo;

    public override void InitData(string itemId)
    {
        AmmoType = Enum.Parse<AmmoType>(itemId);
        base.InitData(itemId);
    }

    /// <summary>It is used up at once, so nobody owns one: whoever has full guns counts as having it.</summary>
    public override void SetState(ItemState state) =>
        base.SetState(_views is { Init: true, LacksRounds: false } ? ItemState.Equipped : ItemState.NotOwned);
}

/// <summary>Armour on sale by itself.</summary>
public sealed class UIArmorShopItem : UIShopItemBase
{
    protected override ItemType ItemType => ItemType.Armor;
}
