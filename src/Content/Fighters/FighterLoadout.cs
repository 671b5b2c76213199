namespace Zarvel.Content;

/// <summary>The components for what a fighter earns and carries.</summary>
public static class FighterLoadout
{
    public static void AddTo(FighterRig rig)
    {
        rig.Add(new PlayerMoneyManager(), new PerkManager { PerkSettings = Values.Get<PerkManagerSO>() });
        if (rig.IsBot)
        {
            rig.Add(new BotInventory(), new BotPurchasePlanner());
            return;
        }

        rig.Add(new Inventory
        {
            InventorySettings = Values.Get<PlayerInventorySO>(),
            WeaponData = Values.Get<WeaponsListSO>(),
            GrenadeList = Values.Get<GrenadeListSO>(),
        });
    }
}
