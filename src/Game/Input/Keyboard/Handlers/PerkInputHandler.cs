namespace Zarvel.Game.Input;

/// <summary>The keys of the perks' abilities. They may share one key: each acts only for a fighter who has its perk.</summary>
public sealed class PerkInputHandler(IPhysicalInput input) : BusService, IPhysicalInputHandler
{
    Perk _equippedPerks;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e) => _equippedPerks = e.EquippedPerks;

    public void Update(bool enabled)
    {
        if (!enabled)
            return;

        Ask<ShieldInputEvent>(Perk.Shield, ActionNames.Perk1);
        Ask<TeleportInputEvent>(Perk.Teleport, ActionNames.Teleport);
        Ask<ActiveArmorInputEvent>(Perk.ActiveArmor, ActionNames.ActiveArmor);
        Ask<SprintPerkInputEvent>(Perk.Sprint, ActionNames.SprintPerk);
        Ask<MineInputEvent>(Perk.Mine, ActionNames.Mine);
    }

    void Ask<TEvent>(Perk perk, string action) where TEvent : struct
    {
        if ((_equippedPerks & perk) != 0 && input.GetButtonDown(action))
            Post(new TEvent());
    }
}
