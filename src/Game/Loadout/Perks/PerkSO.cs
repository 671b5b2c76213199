namespace Zarvel.Game.Loadout;

// SHELL(bots)
public sealed record PerkSO;
