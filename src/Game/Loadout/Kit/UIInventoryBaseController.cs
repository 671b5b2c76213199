namespace Zarvel.Game.Loadout;

/// <summary>Shows the first two slots of one kind of item; a press on one takes its item off.</summary>
public abstract class UIInventoryBaseController : Component
{
    Inventory? _inventory;

    protected abstract ItemType ItemType { get; }

    protected abstract UIInventorySlotView[] Views { get; }

    public void SetInventory(Inventory inventory) => _inventory = inventory;

    public void Init() => Array.ForEach(Views, view => view.AddListener(OnClick));

    public void RefreshView()
    {
        var slots = _inventory?.SlotManagers.GetValueOrDefault(ItemType)?.Slots ?? [];
        foreach (var (index, view) in Views.Index())
        {
            if (slots.ElementAtOrDefault(index) is { IsEquipped: true, EquippedItem: { } item })
                view.SetView(Show(item, view));
            else
                view.SetView(ShopViewState.Locked);
        }
    }

    public void OnClick(UIInventorySlotView caller) => _inventory?.UnEquipSlot(ItemType, Array.IndexOf(Views, caller));

    /// <summary>Puts the item into the view and tells its look.</summary>
    protected virtual ShopViewState Show(InventoryItem item, UIInventorySlotView view) =>
        item.ItemState == ItemState.SetToSwitch ? ShopViewState.Selected : ShopViewState.Equipped;
}

/// <summary>The primary weapon and the side arm.</summary>
public sealed class UIInventoryWeaponCotroller : UIInventoryBaseController
{
    public required UIInventoryWeaponSlot _primarySlot, _sideArmSlot;

    [Inject] WeaponsListSO _weaponList = null!;

    protected override ItemType ItemType => ItemType.Weapon;

    protected override UIInventorySlotView[] Views => [_primarySlot, _sideArmSlot];

    protected override ShopViewState Show(InventoryItem item, UIInventorySlotView view)
    {
        if (view is UIInventoryWeaponSlot slot && _weaponList.GetWeaponSO(((WeaponItem)item).WeaponType) is { } weapon)
        {
            slot.SetName(weapon.WeaponName);
            slot.SetSprite(weapon.WeaponSprite);
        }

        return base.Show(item, view);
    }
}

/// <summary>The two kinds of grenades.</summary>
public sealed class UIInventoryGrenades : UIInventoryBaseController
{
    public required UIInventoryGrenadeSlots _slot1, _slot2;

    [Inject] GrenadeListSO _grenadeList = null!;

    protected override ItemType ItemType => ItemType.Granade;

    protected override UIInventorySlotView[] Views => [_slot1, _slot2];

    protected override ShopViewState Show(InventoryItem item, UIInventorySlotView view)
    {
        var kind = ((GranadeItem)item).GranadeType;
        ((UIInventoryGrenadeSlots)view).SetGrenade(kind, _grenadeList.GetGrenadeSettings(kind)?.IconSprite);
        return ShopViewState.Equipped;
    }
}

/// <summary>The two kinds of bought armour.</summary>
public sealed class UIInventoryArmor : UIInventoryBaseController
{
    public required UIInventoryArmorSlotView _armor1, _armor2;

    protected override ItemType ItemType => ItemType.Armor;

    protected override UIInventorySlotView[] Views => [_armor1, _armor2];
}
