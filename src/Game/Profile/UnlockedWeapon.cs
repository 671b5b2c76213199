namespace Zarvel.Game.Profile;

/// <summary>A weapon that the player owns, and which of its two fire modes.</summary>
public sealed class UnlockedWeapon
{
    public WeaponSettingsSO.WeaponType Weapon;
    public bool WeaponMode1;
    public bool WeaponMode2;
}
