namespace Zarvel.Game.Loadout;

// SHELL(bots)
public readonly record struct ItemData;
