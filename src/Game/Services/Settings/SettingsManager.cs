/*
 * Resolves a player setting from a string key, which is either a Setting's name or a weapon or
 * category name, an underscore and a WeaponSetting's name. A read looks in the store's saved
 * values first, then at the key's row of defaults, and last falls back on false or the middle
 * position. A write goes through SetValue, which skips equal values, updates the store, saves if
 * asked and then posts SettingChangedEvent. The nested Store holds both the saved values and the
 * rows.
 */
using System.Collections.Concurrent;
using WeaponType = Zarvel.Game.Combat.WeaponSettingsSO.WeaponType;

namespace Zarvel.Game.Services;

/// <summary>The player's own sliders, as positions from 0 to 1, and switches. Reading allocates nothing.</summary>
public static class SettingsManager
{
    const string SaveFileKey = "Settings";
    const float MiddlePosition = 0.5f;

    static readonly ConcurrentDictionary<Setting, string> SingleKeysCache = new();
    static readonly ConcurrentDictionary<(WeaponType, WeaponSetting), string> DoubleKeysCache = new();

    static Store Current => App.Current.One<Store>();

    /// <summary>
    /// Fetching the store is all that is needed, since its Settings property reads the save file
    /// during construction.
    /// </summary>
    public static void LoadSettings() => _ = Current;

    /// <summary>From <paramref name="min"/> at the slider's lowest position to <paramref name="max"/> at its highest.</summary>
    public static float LerpFloat(Setting setting, float min, float max) =>
        Maths.Lerp(min, max, GetFloatSettings(GetCachedSettingKey(setting)));

    public static float LerpFloat(WeaponType weapon, WeaponSetting setting, float min, float max) =>
        Maths.Lerp(min, max, GetFloatSettings(GetCachedSettingKey(weapon, setting)));

    public static bool GetBool(Setting setting) => GetBoolSetting(GetCachedSettingKey(setting));

    public static bool GetBool(WeaponType weapon, WeaponSetting setting) => GetBoolSetting(GetCachedSettingKey(weapon, setting));

    public static string GetCachedSettingKey(Setting setting) => SingleKeysCache.GetOrAdd(setting, static setting => setting.ToString());

    /// <summary>
    /// UISettingsElement builds its keys in the same format, so a change here must be made there
    /// too, or reads would miss what the screen stores. For example, All with AimSensitivity gives
    /// "All_AimSensitivity".
    /// </summary>
    public static string GetCachedSettingKey(WeaponType weapon, WeaponSetting setting) =>
        DoubleKeysCache.GetOrAdd((weapon, setting), static key => $"{key.Item1}_{key.Item2}");

    public static object? GetSetting(string key) => Current.Settings.GetValueOrDefault(key);

    public static bool GetBoolSetting(string key) =>
        GetSetting(key) is bool stored ? stored : GetSliderSettings(key)?.DefaultBoolValue ?? false;

    /// <summary>
    /// The result is a slider position, not a number in the row's units: a row from 0 to 10 with
    /// default 5 gives 0.5. A stored value of another type, even a double, counts as absent.
    /// </summary>
    public static float GetFloatSettings(string key) =>
        GetSetting(key) is float stored ? stored : GetSliderSettings(key)?.DefaultPosition ?? MiddlePosition;

    public static SliderSettings? GetSliderSettings(string key) => Current.RowOf(key);

    /// <summary>
    /// A key with nothing stored differs from any value, so choosing the default explicitly still
    /// stores it. Equality includes the boxed type: an int 1 differs from a float 1.
    /// </summary>
    public static bool Different(string setting, object value) => !value.Equals(GetSetting(setting));

    public static bool Different(IReadOnlyDictionary<string, object> settings) => settings.Any(entry => Different(entry.Key, entry.Value));

    public static void SetValue(string setting, object value, bool saveToFile = true)
    {
        if (!Different(setting, value))
            return;

        Current.Settings[setting] = value;
        if (saveToFile)
            Save();
        // Posted after the value is in the store, because handlers such as MusicSwitch read the
        // setting again instead of using the event's value.
        Post(new SettingChangedEvent(setting, value));
    }

    /// <summary>
    /// Writes the file once for the whole batch rather than once per entry, and does so even if no
    /// entry differed.
    /// </summary>
    public static void SetValues(IReadOnlyDictionary<string, object> settings)
    {
        foreach (var (key, value) in settings)
            SetValue(key, value, saveToFile: false);
        Save();
    }

    public static void Save() => SavesManager.Save(Current.Settings, SaveFileKey);

    sealed class Store
    {
        Dictionary<string, SliderSettings?>? _rows;

        public Dictionary<string, object> Settings { get; } = Load();

        /// <summary>
        /// A key without its own row borrows the shared one: "All_AimSensitivity" looks for
        /// "{0}_AimSensitivity".
        /// </summary>
        public SliderSettings? RowOf(string key)
        {
            _rows ??= LoadRows();
            if (_rows.TryGetValue(key, out var known))
                return known;

            // Weapons' names hold underscores too, so the setting is what follows the last one.
            var shared = _rows.GetValueOrDefault("{0}" + key[Math.Max(key.LastIndexOf('_'), 0)..]);
            if (shared is null)
                Log.Error($"The setting \"{key}\" has no default: add a row for it to SlidersSettingsSO.");
            // The outcome is kept under the full key, null included, so a missing row is logged
            // once and not on every read.
            return _rows[key] = shared is null ? null : shared with { Key = key };
        }

        static Dictionary<string, object> Load()
        {
            // Tells a first run, which has no file and needs no error, from a file that exists but
            // gives no settings.
            var saved = SavesManager.FileExists(SaveFileKey);
            if (SavesManager.TryLoad<Dictionary<string, object>>(SaveFileKey) is { } settings)
                return settings;

            if (saved)
                Log.Error("Failed to load settings, new settings will be created");
            return [];
        }

        static Dictionary<string, SliderSettings?> LoadRows()
        {
            if (Resources.Load<SlidersSettingsSO>("SlidersSettings") is { } asset)
                return asset.Settings.ToDictionary(row => row.Key, row => (SliderSettings?)row);

            Log.Error("Unable to find SlidersSettingsSO in Resources");
            return [];
        }
    }
}
