namespace Zarvel.Game.Loadout;

/// <summary>Colours one slot of the inventory by the state of its item, and marks an item that is to come or to go.</summary>
public abstract class UISlotBase : BusComponent
{
    public required int _slotIndex;
    public required Graphic _backgroundImage, _iconImage;
    public required Widget _switchImage, _addImage;
    public required Colour _equippedColor, _dropColor, _defaultIconColor, _equippedIconColor, _dropIconColor;

    ItemState _itemState;

    protected abstract ItemType ItemType { get; }

    [Subscribe]
    public virtual void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        var slot = SlotIn(e);
        _itemState = (slot?.EquippedItem ?? slot?.ToSwitchItem)?.ItemState ?? ItemState.NotOwned;
        UpdateState();
    }

    protected EquippmentSlot? SlotIn(InventoryUpdatedEvent e) =>
        e.SlotManagers.GetValueOrDefault(ItemType)?.Slots.ElementAtOrDefault(_slotIndex);

    void UpdateState()
    {
        _backgroundImage.Active = _itemState > ItemState.Owned;
        ChenageColors(_itemState);
        ChengeAction();
    }

    void ChenageColors(ItemState state) => (_backgroundImage.Colour, _iconImage.Colour) = state switch
    {
        ItemState.Equipped or ItemState.SetToSwitch => (_equippedColor, _equippedIconColor),
        ItemState.NotOwned or ItemState.Owned => (_dropColor, _defaultIconColor),
        _ => (_dropColor, _dropIconColor),
    };

    void ChengeAction() =>
        (_switchImage.Active, _addImage.Active) = (_itemState == ItemState.SetToSwitch, _itemState == ItemState.InTheBox);
}

/// <summary>A slot of grenades, with their number.</summary>
public sealed class UIGranadeSlot : UISlotBase
{
    public required Label _amount;

    protected override ItemType ItemType => ItemType.Granade;

    public override void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        var stack = SlotIn(e)?.EquippedItem;
        _amount.Active = stack is not null;
        _amount.Set($"{stack?.Amount ?? 0}x");
        base.OnInventoryUpdated(e);
    }
}

/// <summary>A slot of armour.</summary>
public sealed class UIArmorSlot : UISlotBase
{
    protected override ItemType ItemType => ItemType.Armor;
}

/// <summary>Marks an object as a slot of the equipment.</summary>
public sealed class UIEquippmentSlot : Component;

/// <summary>Marks an object with a state of an item.</summary>
public sealed class UIItemState : Component
{
    public ItemState State;
}
