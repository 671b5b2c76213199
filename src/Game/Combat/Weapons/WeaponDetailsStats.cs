namespace Zarvel.Game.Combat;

/// <summary>The figures that a weapon's details screen shows.</summary>
public readonly record struct WeaponDetailsStats(int Accuracy, int FireRate, int Range);
