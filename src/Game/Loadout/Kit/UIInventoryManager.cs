namespace Zarvel.Game.Loadout;

/// <summary>The panel beside the shop: ties its parts to the local player, and redraws them while it is shown.</summary>
public sealed class UIInventoryManager : BusComponent
{
    public required UIInventoryGrenades _grenadesController;
    public required UIInventoryArmor _armorController;
    public required UIInventoryWeaponCotroller _weaponController;
    public required UIPerkSlotView _perkSlotView;

    UIInventoryBaseController[] Controllers => field ??= [_grenadesController, _armorController, _weaponController];

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        foreach (var controller in Controllers)
            controller.SetInventory(e.LocalController.SceneObject.Need<Inventory>());
        _perkSlotView.SetPerkManager(e.LocalController.Get<PerkManager>());
        RefreshAll();
    }

    [Subscribe]
    public void OnInventoryUpdated(InventoryUpdatedEvent e)
    {
        if (IsLive)
            RefreshSlots();
    }

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        if (IsLive)
            _perkSlotView.RefreshView();
    }

    protected override void OnEnabled() => RefreshAll();

    protected override void OnStarted() => Array.ForEach(Controllers, controller => controller.Init());

    void RefreshAll()
    {
        _perkSlotView.RefreshView();
        RefreshSlots();
    }

    void RefreshSlots() => Array.ForEach(Controllers, controller => controller.RefreshView());
}
