using System.Collections.Concurrent;
using System.Text.Json;

namespace Zarvel.Content;

/// <summary>The settings assets of the JSON files in one folder, by their top keys. Each is read once.</summary>
public sealed class ValueFolder(string folder)
{
    const string Defaults = ValueReader.DefaultsKey;

    readonly Lazy<Dictionary<string, (string File, JsonElement Json)>> _byKey = new(() => IndexFiles(folder));
    readonly ConcurrentDictionary<Wanted, object> _assetsRead = new();

    public T Get<T>(string? key = null) where T : notnull => (T)Asset(typeof(T), key ?? typeof(T).Name, null);

    public T Named<T>(string name, string? key = null) where T : notnull => (T)Asset(typeof(T), key ?? typeof(T).Name, name);

    public IEnumerable<string> Names(string key) =>
        Entry(key).Json.EnumerateObject().Select(asset => asset.Name).Where(name => name != Defaults);

    /// <summary>The whole path of the file that has a top key.</summary>
    public string PathOf(string key) => Path.Combine(folder, Entry(key).File);

    internal bool Has(string key) => _byKey.Value.ContainsKey(key);

    internal object Asset(Type type, string key, string? name) =>
        _assetsRead.GetOrAdd(new Wanted(type, key, name), static (wanted, values) => values.Read(wanted), this);

    object Read(Wanted wanted)
    {
        var (type, key, name) = wanted;
        var (file, json) = Entry(key);
        var reader = new ValueReader(file);
        if (name is null)
            return reader.Read(type, json, key)!;

        if (!json.TryGetProperty(name, out var asset))
            throw new DataException(file, key, $"there is no \"{name}\", only {string.Join(", ", Names(key))}.");
        return reader.Read(type, asset, $"{key}.{name}", json.TryGetProperty(Defaults, out var defaults) ? defaults : null, name)!;
    }

    (string File, JsonElement Json) Entry(string key) =>
        _byKey.Value.TryGetValue(key, out var entry) ? entry : throw new DataException(
            "*.json", key, $"no file has this top key. If the name is right, a file is missing in {folder}.");

    static Dictionary<string, (string File, JsonElement Json)> IndexFiles(string folder)
    {
        Dictionary<string, (string File, JsonElement Json)> byKey = [];
        foreach (var path in Directory.GetFiles(folder, "*.json"))
        {
            var file = Path.GetFileName(path);
            if (DataFiles.Parse(File.ReadAllText(path), file) is not { ValueKind: JsonValueKind.Object } content)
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
