namespace Zarvel.Game.Input;

/// <summary>The place of a hold that swaps weapons. It takes no finger: every hold on the aiming panel means to aim.</summary>
public sealed class UISwapWeaponInputPanel : BusComponent
{
    public required Widget _swapProgressImage;

    public bool HasTwoWeapons { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _swapProgressImage.Active = false;
    }

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e) =>
        HasTwoWeapons = e.SlotManagers.GetValueOrDefault(ItemType.Weapon)?.GetEquippedItemsCount() > 1;
}
