/*
 * Reads its inventory slot anew in FrameStep, while the bus only hands over the slot manager, so a
 * changed amount shows without a further event. The button is set up again only when the item
 * itself differs from the last one.
 */
namespace Zarvel.Game.Hud;

/// <summary>Shows the grenade of one inventory slot and how many are left; an empty slot shows nothing.</summary>
public sealed class UIGrenadeSlot : BusComponent, IFrameStep
{
    public required int _slotIndex;
    public required UIGrenadeItem _item;
    public required Label _count;
    [Inject] GrenadeListSO _grenades = null!;
    SlotManager? _slots;
    InventoryItem? _shown;

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e) => _slots = e.SlotManagers.GetValueOrDefault(ItemType.Granade);

    public void FrameStep()
    {
        // A missing manager makes the comparison false, so it gives null just as an index past the
        // end or an amount of 0 does.
        var carried = _slotIndex < _slots?.Slots.Count && _slots.Slots[_slotIndex].EquippedItem is { Amount: > 0 } item ? item : null;
        if (carried != _shown)
            Show(carried);
        if (carried is not null)
            _count.Set(carried.Amount);
    }

    protected override void OnStarted() => Show(null);

    void Show(InventoryItem? item)
    {
        _shown = item;
        // A null item matches no grenade, which leaves SO null and the button off.
        _item.SO = _grenades.Grenades.FirstOrDefault(grenade => grenade.GranadeType.ToString() == item?.ItemID);
        _item.SetStatus(_item.SO is not null);
    }
}
