using System.Collections.Concurrent;
using System.Text.Json;

namespace Zarvel.Content;

/// <summary>
/// The settings assets of the JSON files in the Data folder, by their top keys. Each is read once and shared, so none may be changed.
/// </summary>
public static class Values
{
    const string Defaults = ValueReader.DefaultsKey;

    static readonly Lazy<Dictionary<string, (string File, JsonElement Json)>> ByKey = new(IndexFiles);
    static readonly ConcurrentDictionary<Wanted, object> AssetsRead = new();

    /// <summary>The asset under the type's own name, or under another key.</summary>
    public static T Get<T>(string? key = null) where T : notnull => (T)Asset(typeof(T), key ?? typeof(T).Name, null);

    /// <summary>One of several assets that stand under a key by their names.</summary>
    public static T Named<T>(string name, string? key = null) where T : notnull => (T)Asset(typeof(T), key ?? typeof(T).Name, name);

    /// <summary>The names of the assets under a key.</summary>
    public static IEnumerable<string> Names(string key) =>
        Entry(key).Json.EnumerateObject().Select(asset => asset.Name).Where(name => name != Defaults);

    /// <summary>The layer mask of a component's field, such as "CoverSearch._wallsMask".</summary>
    public static LayerMask Mask(string field) => Named<LayerMask>(field, "LayerMasks");

    /// <summary>A whole file that is one asset, such as "arenas/Saltcrane.json". Each call reads it anew.</summary>
    public static T File<T>(string file) => (T)new ValueReader(file).Read(typeof(T), DataFiles.Json(file), typeof(T).Name)!;

    /// <summary>A new thing from JSON that was kept unread, for what has a state of its own and so cannot be shared.</summary>
    public static T Make<T>(JsonElement json, string file, string place) => (T)new ValueReader(file).Read(typeof(T), json, place)!;

    internal static bool Has(string key) => ByKey.Value.ContainsKey(key);

    internal static bool Has(string key, string name) => Has(key) && Names(key).Contains(name);

    internal static object Asset(Type type, string key, string? name) => AssetsRead.GetOrAdd(new Wanted(type, key, name), static wanted =>
    {
        var (type, key, name) = wanted;
        var (file, json) = Entry(key);
        var reader = new ValueReader(file);
        if (name is null)
            return reader.Read(type, json, key)!;

        if (!json.TryGetProperty(name, out var asset))
        {
            throw new DataException(file, key, $"there is no \"{name}\", only {string.Join(", ", Names(key))}.");
        }
        return reader.Read(type, asset, $"{key}.{name}", json.TryGetProperty(Defaults, out var defaults) ? defaults : null, name)!;
    });

    static (string File, JsonElement Json) Entry(string key) =>
        ByKey.Value.TryGetValue(key, out var entry) ? entry : throw new DataException("*.json", key, "no file has this top key.");

    static Dictionary<string, (string File, JsonElement Json)> IndexFiles()
    {
        Dictionary<string, (string File, JsonElement Json)> byKey = [];
        foreach (var file in Directory.GetFiles(DataFiles.Folder, "*.json").Select(path => Path.GetFileName(path)))
        {
            if (DataFiles.Json(file) is not { ValueKind: JsonValueKind.Object } content)
                throw new DataException(file, "top", "expected names with values in { }.");

            foreach (var top in content.EnumerateObject())
            {
                if (!byKey.TryAdd(top.Name, (file, top.Value)))
                    throw new DataException(file, top.Name, $"{byKey[top.Name].File} has this key too.");
            }
        }
        return byKey;
    }

    readonly record struct Wanted(Type Type, string Key, string? Name);
}
