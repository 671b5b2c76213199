namespace Zarvel.Game.Combat;

/// <summary>What one weapon level adds to a hit's damage, in percent.</summary>
public readonly record struct WeaponUpgradeStats(int DamageIncrease);
