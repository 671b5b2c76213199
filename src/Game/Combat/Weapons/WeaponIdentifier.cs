namespace Zarvel.Game.Combat;

// SHELL(combat)
public readonly record struct WeaponIdentifier;
