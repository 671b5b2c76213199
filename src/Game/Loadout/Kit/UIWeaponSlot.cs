namespace Zarvel.Game.Loadout;

/// <summary>The weapon in one slot with its rounds, or the one that waits in the box for that slot.</summary>
public sealed class UIWeaponSlot : BusComponent
{
    public required int _slotIndex;
    public required UIShopWeaponListSO _uiweaponList;
    public required Widget _weaponInfoParent, _weaponImageParent, _backgroundText, _switchImage, _addImage;
    public required Label _weaponNameText, _ammoText;
    public required Graphic _backgroundImage;
    public required Picture _weaponIconImage;
    public required Colour _equippedColor, _dropColor;

    [Inject] WeaponsListSO _weaponList = null!;

    WeaponSettingsSO.WeaponType _weapon;
    ItemState _itemState;

    /// <summary>The mark on the slot.</summary>
    public enum IconState
    {
        None,
        Switch,
        Add,
    }

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        var slot = e.SlotManagers[ItemType.Weapon].Slots[_slotIndex];
        var item = (slot.ToSwitchItem ?? slot.EquippedItem) as WeaponItem;
        (_itemState, _weapon) = (item?.ItemState ?? ItemState.NotOwned, item?.WeaponType ?? _weapon);
        ChangeAction(slot switch
        {
            { IsSwitchWeaponSet: true, IsEquipped: false } => IconState.Add,
            { IsSwitchWeaponSet: true } or { IsMarkedToSwitch: true } => IconState.Switch,
            _ => IconState.None,
        });
        UpdateState();
    }

    public void OnButtonPressed()
    {
        Log.Info("Weappon slot OnButtonPressed");
        Post(new LocalSetToSwitchItemRequestEvent(ItemType.Weapon, _weapon.ToString(), 1));
    }

    void ChangeAction(IconState mark) => (_switchImage.Active, _addImage.Active) = (mark == IconState.Switch, mark == IconState.Add);

    void UpdateState()
    {
        if (_weaponList.GetWeaponSO(_weapon) is not { } settings)
            return;

        (_weaponIconImage.Sprite, _weaponNameText.Text) = (settings.WeaponSprite, _uiweaponList.GetWeaponyName(_weapon) ?? "");
        _ammoText.Set(settings.MaxAmmo);
        ToggleWeapon(empty: _itemState == ItemState.NotOwned);
        _backgroundImage.Colour = _itemState is ItemState.Equipped or ItemState.SetToSwitch ? _equippedColor : _dropColor;
    }

    void ToggleWeapon(bool empty)
    {
        _weaponInfoParent.Active = _weaponImageParent.Active = _backgroundImage.Active = !empty;
        _backgroundText.Active = empty;
    }
}
