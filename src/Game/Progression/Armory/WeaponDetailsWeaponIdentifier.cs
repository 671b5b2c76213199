using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Names one item of the armory: a gun, or with the weapon type "Grenades" a grenade.</summary>
public readonly record struct WeaponDetailsWeaponIdentifier
{
    public WeaponDetailsWeaponIdentifier(WeaponType gun) => WeaponType = gun;

    public WeaponDetailsWeaponIdentifier(GrenadeType grenade) => (WeaponType, GrenadeType) = (WeaponType.Grenades, grenade);

    public WeaponType WeaponType { get; init; }

    /// <summary>Means nothing for a gun.</summary>
    public GrenadeType GrenadeType { get; init; }

    public bool IsGrenade => WeaponType == WeaponType.Grenades;

    /// <summary>The name of its gun or grenade, under which its progress is kept.</summary>
    public string Key => IsGrenade ? $"{GrenadeType}" : $"{WeaponType}";

    /// <summary>The key of its level.</summary>
    public WeaponIdentifier LevelId => IsGrenade ? new(GrenadeType) : new(WeaponType);

    public string NameIn(WeaponsListSO weapons, GrenadeListSO grenades) =>
        (IsGrenade ? grenades.GetGrenadeSettings(GrenadeType)?.GrenadeName : weapons.GetWeaponSO(WeaponType)?.WeaponName) ?? "";

    public bool HasLevelsIn(GrenadeListSO grenades) =>
        !IsGrenade || grenades.GetGrenadeSettings(GrenadeType) is { HasLevels: true };

    public bool Equals(WeaponDetailsWeaponIdentifier other) => LevelId == other.LevelId;

    public override int GetHashCode() => LevelId.GetHashCode();

    public override string ToString() => $"({WeaponType}, {GrenadeType})";
}
