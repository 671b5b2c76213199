using System.Text.Json;

namespace Zarvel.Game.Core;

/// <summary>The profile's save files, one for each key. A failed or interrupted save keeps the old file.</summary>
public static class SavesManager
{
    const string VersionKey = "SavesManagerSaveVersion";

    static Store Current => App.Current.One<Store>();

    /// <summary>The first use of the store may clear the preferences, so start-up calls this before anybody writes one.</summary>
    public static void Open() => _ = Current;

    public static SaveSystemSettings? GetSettings() => Resources.Load<SaveSystemSettings>("SaveSystemSettings");

    public static string GetSaveDataRootPath() => Files.Whole(Current.Settings.SaveDataFolder);

    public static string GetSaveDataPath() => Path.Combine(VersionFolder, Current.Slot);

    public static bool FileExists(string fileName) => Files.Exists(PathOf(fileName));

    /// <summary>Raises when the file is missing, damaged or holds another type.</summary>
    public static T? Load<T>(string key) => Records.Read<T>(Files.Read(PathOf(key)));

    /// <summary>The saved record; none if there is no file, or if it is damaged, which is logged and the file kept aside.</summary>
    public static T? TryLoad<T>(string key) where T : class => Rescued(key, () => Soundness.Checked(Load<T>(key)));

    /// <summary>Like <see cref="TryLoad"/> for a record that was saved by <see cref="SaveJson"/>.</summary>
    public static T? TryLoadJson<T>(string key) where T : class =>
        Rescued(key, () => Load<string>(key) is { } text ? Json.ReadSaved<T>(text) : null);

    public static void SaveJson(object objectToSave, string key, bool indented = false) =>
        Save(Json.Write(Reloadable(objectToSave, key), indented), key);

    /// <summary>For a file that could be read but makes no sense: logs that, and moves it out of the next save's way.</summary>
    public static void KeepAside(string key, Exception reason) => Files.KeepAside(PathOf(key), reason);

    public static void Save<T>(T objectToSave, string key) => SaveToFile(objectToSave, key);

    public static void SaveToFile<T>(T objectToSave, string fileName)
    {
        try
        {
            Files.Replace(PathOf(fileName), Records.Write(Reloadable(objectToSave, fileName)));
        }
        catch (NotSupportedException error)
        {
            Log.Error("Save failed. Error: " + error.Message);
        }
    }

    /// <summary>Deletes the saves of every version and slot.</summary>
    public static void DeleteSaveFiles()
    {
        Files.Flush();
        if (Directory.Exists(GetSaveDataPath()))
            Directory.Delete(GetSaveDataRootPath(), recursive: true);
    }

    public static void ChangeSaveSlot(string saveSlot) => Current.Slot = saveSlot;

    public static List<string> ListSaveSlots()
    {
        Files.Flush();
        return Directory.Exists(VersionFolder) ? [.. Directory.GetDirectories(VersionFolder).Select(folder => Path.GetFileName(folder))] : [];
    }

    static string VersionFolder => Path.Combine(GetSaveDataRootPath(), Current.Settings.SaveDataVersion);

    static string PathOf(string key) => Path.Combine(GetSaveDataPath(), key + Current.Settings.SaveDataExtension);

    /// <summary>Tells a developer at once of a record that the next start would take for damaged.</summary>
    static T Reloadable<T>(T record, string key)
    {
        if (Device.DevelopmentBuild)
            Log.Guard(() => Soundness.Checked(record), $"{key} will not load again: fill that member, or make it nullable");
        return record;
    }

    static T? Rescued<T>(string key, Func<T?> load) where T : class
    {
        try
        {
            return FileExists(key) ? load() : null;
        }
        catch (Exception error) when (Files.IsUnreadable(error) || error is JsonException)
        {
            KeepAside(key, error);
            return null;
        }
    }

    sealed class Store
    {
        public Store()
        {
            var authored = GetSettings();
            Settings = authored ?? new();
            Slot = Settings.DefaultSaveDataSlot;
            if (authored is null || Preferences.Get(VersionKey, "") == authored.SaveDataVersion)
                return;

            Log.Info("<color=red>Clearing the preferences, because the save data version does not match.</color>");
            Preferences.DeleteAll();
            Preferences.Set(VersionKey, authored.SaveDataVersion);
            Preferences.Flush();
        }

        public SaveSystemSettings Settings { get; }

        public string Slot { get; set; }
    }
}
