using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Loadout;

/// <summary>The fame that weapons, grenades, armour and perks ask for. What has no row cannot be used.</summary>
public sealed record ItemUnlockSettingsSO : GoogleSheetSettingsObject
{
    public int Armor_1Fame { get; init; }
    public int Armor_2Fame { get; init; }
    public IReadOnlyList<WeaponFame> WeaponFameRequirements { get; init; } = [];
    public IReadOnlyList<GranadeFame> GranadeFameRequirements { get; init; } = [];
    public IReadOnlyList<PerkFame> PerkFameRequirements { get; init; } = [];

    public bool CanUse(string id, int fame, ItemType itemType) => itemType switch
    {
        ItemType.Weapon => CanUseWeapon(id, fame),
        ItemType.Granade => CanUseGranade(id, fame),
        ItemType.Perk => CanUsePerk(id, fame),
        _ => false,
    };

    public bool CanUseWeapon(string weaponId, int fame) =>
        fame >= WeaponFameRequirements.FirstOrDefault(row => row.WeaponType.ToString() == weaponId)?.Primary;

    public bool CanUseGranade(string grenadeId, int fame) =>
        fame >= GranadeFameRequirements.FirstOrDefault(row => row.GrenadeType.ToString() == grenadeId)?.Fame;

    /// <summary>An id that names no perk reads as the empty set, which every row contains.</summary>
    public bool CanUsePerk(string perkId, int fame)
    {
        var perk = Enum.TryParse<Perk>(perkId, ignoreCase: true, out var named) ? named : 0;
        return fame >= PerkFameRequirements.FirstOrDefault(row => row.Perk.Has(perk))?.Fame;
    }

    public int GetWeaponFrameCostPrimary(WeaponType weaponType) => RowOf(weaponType)?.Primary ?? 0;

    public int GetWeaponFrameCostSecondary(WeaponType weaponType) => RowOf(weaponType)?.Secondary ?? 0;

    public int GetGrenadeFameCost(GrenadeType grenadeType) =>
        GranadeFameRequirements.FirstOrDefault(row => row.GrenadeType == grenadeType)?.Fame ?? 0;

    WeaponFame? RowOf(WeaponType weaponType) => WeaponFameRequirements.FirstOrDefault(row => row.WeaponType == weaponType);

    /// <summary>The fame for a weapon with its first fire mode, and that for its second mode.</summary>
    public sealed record WeaponFame(WeaponType WeaponType, int Primary, int Secondary);

    /// <summary>The fame for a kind of grenade.</summary>
    public sealed record GranadeFame(GrenadeType GrenadeType, int Fame);

    /// <summary>The fame for each perk of a set.</summary>
    public sealed record PerkFame(Perk Perk, int Fame);
}
