namespace Zarvel.Content;

/// <summary>An asset that follows a tab, and the keys and indices that lead to it in the data, from its top key on.</summary>
public sealed record SyncedAsset(string Spreadsheet, GoogleSheetSettingsObject Asset, params object[] Place);

/// <summary>Which assets the designers keep in which spreadsheet.</summary>
public static class SyncedAssets
{
    /// <summary>From the working folder.</summary>
    public const string UsualFolder = "spreadsheets";

    public static void Register() => Resources.Add(GoogleSheetSettingsSO.ResourcePath, () => Settings(In(Values.Folder), UsualFolder));

    public static SyncedAsset[] In(ValueFolder data)
    {
        return
        [
            One<MovementSettingsSO>("Movement"), One<DodgeSettingsSO>("Movement"), One<SlidesSettingsSO>("Movement"),
            One<CameraSettingsSO>("Movement"), One<CoverSearchSettingsSO>("Movement"),

            One<ThrowerSettings>("Combat"), One<ShieldSettingsSO>("Combat"), One<AutoFireAtEnemySettingsSO>("Combat"),
            One<PlayerVisibilityComponentSO>("Combat"),

            .. data.Get<WeaponsListSO>().Weapons.Select((weapon, index) =>
                new SyncedAsset("Weapons", weapon, nameof(WeaponsListSO), nameof(WeaponsListSO.WeaponsTppMode), index)),

            One<InputSettingsSO>("Input"), One<JoyStickSettingsSO>("Input"), One<ClassicNavigationSettingsSO>("Input"),
            One<BlindShootSettingsSO>("Input"), One<InventoryWheelSettingsSO>("Input"),

            One<PlayerInventorySO>("Economy"), One<RewardsSO>("Economy"), One<ItemCost>("Economy"), One<ItemUnlockSettingsSO>("Economy"),

            .. data.Names(nameof(EconomyDamageSO)).Select(name =>
                new SyncedAsset("Zones", data.Named<EconomyDamageSO>(name), nameof(EconomyDamageSO), name)),
        ];

        SyncedAsset One<T>(string spreadsheet) where T : GoogleSheetSettingsObject => new(spreadsheet, data.Get<T>(), typeof(T).Name);
    }

    /// <summary>The sync of those assets with the CSV files in a folder, where a spreadsheet's id is its title.</summary>
    public static GoogleSheetSettingsSO Settings(IEnumerable<SyncedAsset> assets, string folder)
    {
        var settings = new GoogleSheetSettingsSO
        {
            ApplicationName = "Zarvel Yard",
            Connect = access => new CsvSpreadsheets(folder, mayWrite: access.User is not null),
            SpreadSheets =
            [
                .. assets.GroupBy(synced => synced.Spreadsheet, synced => synced.Asset)
                    .Select(tabs => new SheetInfo { SheetName = tabs.Key, SheetID = tabs.Key, TabsPreadSheets = [.. tabs] }),
            ],
        };
        settings.UpdateSheetIds();
        return settings;
    }
}
