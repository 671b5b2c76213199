namespace Zarvel.Game.Combat;

/// <summary>The kinds of things that can be upgraded. Stored as its number, so a new one goes to the end.</summary>
public enum WeaponUpgradeWeaponType : short
{
    None,
    Gun,
    Grenade,
}
