namespace Zarvel.Game.Combat;

/// <summary>Names a gun or a grenade: the key of saved levels and the weapon of a death.</summary>
public readonly record struct WeaponIdentifier(WeaponUpgradeWeaponType WeaponType, int RawWeaponIdentifier)
{
    public WeaponIdentifier(WeaponSettingsSO.WeaponType gun) : this(WeaponUpgradeWeaponType.Gun, (int)gun)
    {
    }

    public WeaponIdentifier(GrenadeType grenade) : this(WeaponUpgradeWeaponType.Grenade, (int)grenade)
    {
    }

    public static WeaponIdentifier GetId(WeaponSettingsSO.WeaponType gun) => new(gun);

    public static WeaponIdentifier GetId(GrenadeType grenade) => new(grenade);

    public static WeaponIdentifier GetNone() => default;

    public WeaponSettingsSO.WeaponType GetGunIdentifier() => (WeaponSettingsSO.WeaponType)RawAs(WeaponUpgradeWeaponType.Gun);

    public GrenadeType GetGrenadeIdentifier() => (GrenadeType)RawAs(WeaponUpgradeWeaponType.Grenade);

    public override string ToString() => WeaponType switch
    {
        WeaponUpgradeWeaponType.Gun => GetGunIdentifier().ToString(),
        WeaponUpgradeWeaponType.Grenade => GetGrenadeIdentifier().ToString(),
        _ => WeaponType.ToString(),
    };

    int RawAs(WeaponUpgradeWeaponType kind) =>
        WeaponType == kind ? RawWeaponIdentifier : throw new InvalidOperationException($"Invalid WeaponType: {WeaponType}");
}
