namespace Zarvel.Game.Combat;

/// <summary>How far the player has come with one weapon or grenade. Screens show the level counted from 1.</summary>
public readonly record struct WeaponLevel(int Level, int CurrentExp)
{
    public string Getinfo() => $"Level: {Level} \n CurrentExp: {CurrentExp} \n ";
}

/// <summary>Keeps the levels of weapons and grenades on disk; not as JSON, in which a weapon cannot be a key.</summary>
public sealed class WeaponLevelDataService(WeaponLevelSettings settings) : SavedRecord<WeaponLevelDataService.WeaponLevelData>(Key)
{
    public const string Key = "WeaponsLevelData";

    public bool DoesLevelExists(WeaponIdentifier weapon) => Data.WeaponLevels.ContainsKey(weapon);

    /// <summary>Level 0 without experience for a weapon without a record.</summary>
    public WeaponLevel Get(WeaponIdentifier weapon) => Data.WeaponLevels.GetValueOrDefault(weapon);

    public int LevelOf(WeaponIdentifier weapon) => Get(weapon).Level;

    public override void Save(WeaponLevelData data) => SavesManager.Save(data, Key);

    protected override WeaponLevelData? Read() => SavesManager.TryLoad<WeaponLevelData>(Key) is { } saved ? WithinCostTable(saved) : null;

    /// <summary>The file may have been written when the table was longer, or its levels dearer.</summary>
    WeaponLevelData WithinCostTable(WeaponLevelData data)
    {
        foreach (var (weapon, entry) in data.WeaponLevels.ToArray())
        {
            var level = Math.Clamp(entry.Level, 0, settings.MaxLevel);
            data.WeaponLevels[weapon] = new(level, Math.Min(entry.CurrentExp, settings.GetLevel(level)!.Exp));
        }

        return data;
    }

    /// <summary>The saved record.</summary>
    public sealed class WeaponLevelData
    {
        public Dictionary<WeaponIdentifier, WeaponLevel> WeaponLevels = [];
    }
}
