namespace Zarvel.Game.Bots;

/// <summary>The weapons that bots know how to use, which is also their shopping list.</summary>
public sealed record BotsWeaponsSettingsSO
{
    Dictionary<WeaponSettingsSO.WeaponType, BotsWeaponSetting>? _byType;

    public IReadOnlyList<BotsWeaponSetting> WeaponSettings { get; init; } = [];

    /// <exception cref="KeyNotFoundException">Bots do not know this weapon.</exception>
    public BotsWeaponSetting GetWeaponSettings(WeaponSettingsSO.WeaponType type) =>
        Find(type) ?? throw new KeyNotFoundException($"Weapon type {type} not found");

    public BotsWeaponSetting? Find(WeaponSettingsSO.WeaponType type) => (_byType ??= ByType()).GetValueOrDefault(type);

    Dictionary<WeaponSettingsSO.WeaponType, BotsWeaponSetting> ByType()
    {
        var byType = new Dictionary<WeaponSettingsSO.WeaponType, BotsWeaponSetting>();
        foreach (var row in WeaponSettings)
        {
            if (!byType.TryAdd(row.WeaponType, row))
                Log.Error($"Duplicate WeaponType in BotsWeaponsSettingsSO: {row.WeaponType}");
        }
        return byType;
    }
}
