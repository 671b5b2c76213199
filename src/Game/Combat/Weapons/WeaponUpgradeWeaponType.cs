namespace Zarvel.Game.Combat;

/// <summary>The kinds of things that can be upgraded.</summary>
public enum WeaponUpgradeWeaponType : short
{
    None,
    Gun,
    Grenade,
}
