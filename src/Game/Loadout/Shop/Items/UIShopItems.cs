using static Zarvel.Game.Loadout.GamePlayItemStateController;

namespace Zarvel.Game.Loadout;

/// <summary>A weapon in the shop.</summary>
public sealed class UIShopWeaponItem : UIShopBasicItem
{
    public required WeaponSettingsSO.WeaponType _weapon;
    public required UIWeaponUnlockedView _unlockedView, _notEnoughView;
    public required UIWeaponLockedView _lockedView;
    public required UIWeaponSelectedView _selectedView;
    public required UIWeaponBoughtView _boughtView;
    public required UIWeaponEquippedView _equippedView;
    public Sprite? _weaponSprite;

    public override string ItemId => _weapon.ToString();

    UIShopWeaponBasicView[] Views => [_unlockedView, _notEnoughView, _lockedView, _selectedView, _boughtView, _equippedView];

    public override void SetData(GamePlayItemState state)
    {
        foreach (var view in Views)
        {
            if (view is UIWeaponUnlockedView priced)
                priced.SetData(state.Name, StringFormat.FormatWithCommas(state.Price));
            else
                view.SetData(state.Name);
        }
    }

    protected override void OnCreated()
    {
        if (_weaponSprite is not null)
            Array.ForEach(Views, view => view.SetWeaponSprite(_weaponSprite));
    }

    protected override void UpdateViews()
    {
        ShowFor(ShopViewState.Unlocked, _unlockedView);
        ShowFor(ShopViewState.Locked, _lockedView);
        ShowFor(ShopViewState.Selected, _selectedView);
        ShowFor(ShopViewState.Owned, _boughtView);
        ShowFor(ShopViewState.Equipped, _equippedView);
        ShowFor(ShopViewState.NotEnough, _notEnoughView);
    }
}

/// <summary>A kind of grenade in the shop.</summary>
public sealed class UIGranadeShopItem : UIShopBasicItem
{
    public required GrenadeType _grenadeType;
    public required UIShopGrenadeView _unlockedView, _lockedView, _selectedView, _equippedView, _notEnoughMoneyView, _ownedView;
    public Sprite? _weaponSprite;
    public Colour _imageColor = Colour.White;

    public override string ItemId => _grenadeType.ToString();

    UIShopGrenadeView[] Views => [_unlockedView, _lockedView, _selectedView, _equippedView, _notEnoughMoneyView, _ownedView];

    public override void SetData(GamePlayItemState state) =>
        Array.ForEach(Views, view => view.SetData(state.Name, StringFormat.FormatWithCommas(state.Price)));

    public void ShowCount(int count)
    {
        _equippedView.SetGrenadeState(Math.Min(count, 2));
        _ownedView.SetGrenadeState(Math.Min(count, 2));
    }

    protected override void OnCreated()
    {
        foreach (var view in Views)
        {
            if (_weaponSprite is not null && view != _equippedView)
                view.SetSprite(_weaponSprite);
            view.SetMainImageColor(_imageColor);
        }
    }

    protected override void UpdateViews()
    {
        ShowFor(ShopViewState.Unlocked, _unlockedView);
        ShowFor(ShopViewState.Locked, _lockedView);
        ShowFor(ShopViewState.Selected, _selectedView);
        ShowFor(ShopViewState.Equipped, _equippedView);
        ShowFor(ShopViewState.NotEnough, _notEnoughMoneyView);
        ShowFor(ShopViewState.Owned, _ownedView);
    }
}

/// <summary>A kind of armour in the shop.</summary>
public sealed class UIShopArmorItem : UIShopBasicItem
{
    public required ArmorType _armor;
    public required string _name;
    public required UIShopItemView _owned, _locked, _unlocked, _notEnoughMoney, _equipped;

    public override string ItemId => _armor.ToString();

    public override void SetData(GamePlayItemState state) =>
        Array.ForEach([_owned, _locked, _unlocked, _notEnoughMoney], view => view.SetData(_name, StringFormat.FormatWithCommas(state.Price)));

    protected override void UpdateViews()
    {
        ShowFor(ShopViewState.Owned, _owned);
        ShowFor(ShopViewState.Locked, _locked);
        ShowFor(ShopViewState.Unlocked, _unlocked);
        ShowFor(ShopViewState.NotEnough, _notEnoughMoney);
        ShowFor(ShopViewState.Equipped, _equipped);
    }
}

/// <summary>A perk in the shop.</summary>
public sealed class UIShopPerkItem : UIShopBasicItem
{
    public required Widget _unlockedView, _lockedView, _selectedView;

    public required Perk Perk { get; init; }

    public override string ItemId => Perk.ToString();

    protected override void UpdateViews()
    {
        ShowFor(ShopViewState.Unlocked, _unlockedView);
        ShowFor(ShopViewState.Locked, _lockedView);
        ShowFor(ShopViewState.Selected, _selectedView);
    }
}
