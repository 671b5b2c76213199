namespace Zarvel.Game.Combat;

/// <summary>What one grenade level adds, in percent of a body part's damage.</summary>
public readonly record struct GrenadeUpgradeStats(int DamageIncrease);
