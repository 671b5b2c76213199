namespace Zarvel.Game.Loadout;

// SHELL(bots)
public class Inventory
{
    public IReadOnlyDictionary<ItemType, SlotManager> SlotManagers { get; } = null!;
}
