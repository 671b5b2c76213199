namespace Zarvel.Game.Loadout;

// SHELL(bots)
public class SlotManager;
