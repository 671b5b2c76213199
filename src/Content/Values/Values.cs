using System.Text.Json;

namespace Zarvel.Content;

/// <summary>
/// The settings assets of the JSON files in the Data folder, by their top keys. Each is read once and shared, so only the
/// developers' console and the spreadsheets' refresh may change one.
/// </summary>
public static class Values
{
    /// <summary>The folder beside the program, from which all these come.</summary>
    public static ValueFolder Folder { get; } = new(DataFiles.Folder);

    /// <summary>The asset under the type's own name, or under another key.</summary>
    public static T Get<T>(string? key = null) where T : notnull => Folder.Get<T>(key);

    /// <summary>One of several assets that stand under a key by their names.</summary>
    public static T Named<T>(string name, string? key = null) where T : notnull => Folder.Named<T>(name, key);

    /// <summary>The names of the assets under a key.</summary>
    public static IEnumerable<string> Names(string key) => Folder.Names(key);

    /// <summary>The layer mask of a component's field, such as "CoverSearch._wallsMask".</summary>
    public static LayerMask Mask(string field) => Named<LayerMask>(field, "LayerMasks");

    /// <summary>A whole file that is one asset, such as "arenas/Saltcrane.json". Each call reads it anew.</summary>
    public static T File<T>(string file) => (T)new ValueReader(file).Read(typeof(T), DataFiles.Json(file), typeof(T).Name)!;

    /// <summary>A new thing from JSON that was kept unread, for what has a state of its own and so cannot be shared.</summary>
    public static T Make<T>(JsonElement json, string file, string place) => (T)new ValueReader(file).Read(typeof(T), json, place)!;

    internal static bool Has(string key) => Folder.Has(key);

    internal static bool Has(string key, string name) => Has(key) && Names(key).Contains(name);

    internal static object Asset(Type type, string key, string? name) => Folder.Asset(type, key, name);
}
