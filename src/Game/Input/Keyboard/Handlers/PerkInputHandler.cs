namespace Zarvel.Game.Input;

/// <summary>The key of one perk's ability. Abilities may share a key, since each acts only for a fighter who has its perk.</summary>
public class PerkInputHandler<TRequest>(IPhysicalInput input, Perk perk, string actionName) : BusService, IPhysicalInputHandler
    where TRequest : struct
{
    bool _equipped;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e) => _equipped = (e.EquippedPerks & perk) != 0;

    public void Update(bool enabled)
    {
        if (enabled && _equipped && input.GetButtonDown(actionName))
            Post(new TRequest());
    }
}
