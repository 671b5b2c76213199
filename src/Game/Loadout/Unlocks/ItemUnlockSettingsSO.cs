using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Loadout;

/// <summary>The fame that weapons, grenades, armour and perks ask for. What has no row cannot be used.</summary>
public sealed record ItemUnlockSettingsSO : GoogleSheetSettingsObject
{
    public required int Armor_1Fame { get; init; }
    public required int Armor_2Fame { get; init; }

    [GoogleSheetListObject(nameof(WeaponFame.WeaponType))]
    public IReadOnlyList<WeaponFame> WeaponFameRequirements { get; set; } = [];

    [GoogleSheetListObject(nameof(GranadeFame.GrenadeType))]
    public IReadOnlyList<GranadeFame> GranadeFameRequirements { get; set; } = [];

    [GoogleSheetListObject(nameof(PerkFame.Perk))]
    public IReadOnlyList<PerkFame> PerkFameRequirements { get; set; } = [];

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

    /// <summary>The tab's rows are an item and its fame. An item without a row keeps its fame.</summary>
    public override void RefreshData(IReadOnlyDictionary<string, string[]> newData)
    {
        WeaponFameRequirements =
        [
            .. WeaponFameRequirements.Select(row =>
                row with { Primary = Fame(row.WeaponType) ?? row.Primary, Secondary = Fame(row.WeaponType, column: 1) ?? row.Secondary }),
        ];
        GranadeFameRequirements = [.. GranadeFameRequirements.Select(row => row with { Fame = Fame(row.GrenadeType) ?? row.Fame })];
        PerkFameRequirements = [.. PerkFameRequirements.Select(row => row with { Fame = Fame(row.Perk) ?? row.Fame })];

        int? Fame(Enum item, int column = 0) => newData.TryGetValue(Cells.Text(item), out var cells)
            ? (int)Cells.Value(TabName, Cells.Text(item), cells.ElementAtOrDefault(column) ?? "", typeof(int))
            : null;
    }

    WeaponFame? RowOf(WeaponType weaponType) => WeaponFameRequirements.FirstOrDefault(row => row.WeaponType == weaponType);

    /// <summary>The fame for a weapon with its first fire mode, and that for its second mode.</summary>
    public sealed record WeaponFame(
        [property: GoogleSheet] WeaponType WeaponType, [property: GoogleSheet] int Primary, [property: GoogleSheet] int Secondary);

    /// <summary>The fame for a kind of grenade.</summary>
    public sealed record GranadeFame([property: GoogleSheet] GrenadeType GrenadeType, [property: GoogleSheet] int Fame);

    /// <summary>The fame for each perk of a set.</summary>
    public sealed record PerkFame([property: GoogleSheet] Perk Perk, [property: GoogleSheet] int Fame);
}
