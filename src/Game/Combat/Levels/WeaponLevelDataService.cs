namespace Zarvel.Game.Combat;

/// <summary>How far the player has come with one weapon or grenade. Screens show the level counted from 1.</summary>
public readonly record struct WeaponLevel(int Level, int CurrentExp)
{
    public string Getinfo() => $"Level: {Level} \n CurrentExp: {CurrentExp} \n ";
}

/// <summary>Keeps the levels of weapons and grenades in their save file.</summary>
public sealed class WeaponLevelDataService(WeaponLevelSettings settings)
{
    public const string Key = "WeaponsLevelData";

    public delegate void ModifyDelegate(WeaponLevelData data);

    public event Action? OnChanged;

    /// <summary>Loaded on first use; change it only through <see cref="Modify"/>.</summary>
    public WeaponLevelData Data => field ??= WithinCostTable(Load());

    public static WeaponLevelData Load() => SavesManager.TryLoad<WeaponLevelData>(Key) is { WeaponLevels: not null } saved ? saved : new();

    public static void Save(WeaponLevelData data) => SavesManager.Save(data, Key);

    public bool DoesLevelExists(WeaponIdentifier weapon) => Data.WeaponLevels.ContainsKey(weapon);

    /// <summary>Level 0 without experience for a weapon without a record.</summary>
    public WeaponLevel Get(WeaponIdentifier weapon) => Data.WeaponLevels.GetValueOrDefault(weapon);

    public int LevelOf(WeaponIdentifier weapon) => Get(weapon).Level;

    public void Modify(ModifyDelegate modify)
    {
        modify(Data);
        Save(Data);
        OnChanged?.Invoke();
    }

    /// <summary>The file may have been written when the table was longer.</summary>
    WeaponLevelData WithinCostTable(WeaponLevelData data)
    {
        foreach (var (weapon, entry) in data.WeaponLevels.ToArray())
            data.WeaponLevels[weapon] = entry with { Level = Math.Clamp(entry.Level, 0, settings.MaxLevel) };
        return data;
    }

    /// <summary>The saved record.</summary>
    public sealed class WeaponLevelData
    {
        public Dictionary<WeaponIdentifier, WeaponLevel> WeaponLevels = [];
    }
}
