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
        AddAbilities(rig);
    }

    static void AddAbilities(FighterRig rig) => rig.Add(
        new PlayerShieldController { CharacterContainer = rig.Character },
        new PlayerMinesController
        {
            _floorLayerMask = Values.Mask("PlayerMinesController._floorLayerMask"),
            _mineTemplate = PerkTemplates.Mine,
        },
        new PlayerActiveArmorPerkController(),
        new ArmorMeshController { _armorMaterial = PerkTemplates.ArmorShell },
        new PlayerSprintPerkController(),
        new PlayerTeleportPerkController
        {
            _floorLayerMask = Values.Mask("PlayerTeleportPerkController._floorLayerMask"),
            _beaconTemplate = PerkTemplates.Beacon,
            _teleportEffectTemplate = PerkTemplates.TeleportEffect,
        });
}
