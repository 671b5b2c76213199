/*
 * Upgrades the chosen weapon or grenade, or adds experience to it, and logs the weapons' levels.
 * Both kinds go through the same methods of the upgrade system and share one experience amount.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that raises weapons and grenades for free.</summary>
public sealed class DebugConsoleWeaponUpgradeSystemOptions : DebugConsolePage
{
    const string Weapons = "Weapons";

    [Inject] WeaponUpgradeSystem _weaponUpgradeSystem = null!;

    [Category(Weapons)] public WeaponSettingsSO.WeaponType WeaponType { get; set; } = WeaponSettingsSO.WeaponType.Glock;
    [Category(Weapons)] public GrenadeType GrenadeType { get; set; }
    /// <summary>
    /// A negative entry is stored as 0, so -50 adds nothing and cannot take experience away.
    /// </summary>
    [Category(Weapons)] public int Experience { get; set => field = Math.Max(value, 0); }
    /// <summary>
    /// The argument is built from the chosen type alone; the grenade buttons call the same method
    /// with a grenade type.
    /// </summary>
    [Category(Weapons)] public void UpgradeWeapon() => _weaponUpgradeSystem.UpgradeWeapon(new(WeaponType));
    [Category(Weapons)] public void AddWeaponExperience() => _weaponUpgradeSystem.TryToAddExperience(new(WeaponType), Experience);
    [Category(Weapons)] public void DebugWeaponLevels() => _weaponUpgradeSystem.DebugWeapons();
    [Category(Weapons)] public void UpgradeGrenade() => _weaponUpgradeSystem.UpgradeWeapon(new(GrenadeType));
    [Category(Weapons)] public void AddGrenadeExperience() => _weaponUpgradeSystem.TryToAddExperience(new(GrenadeType), Experience);
}
