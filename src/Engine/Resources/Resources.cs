namespace Zarvel.Engine;

/// <summary>Templates, settings, sprites and texts by path. Each is made when first asked for and then shared.</summary>
public static class Resources
{
    public static void Add<T>(string path, Func<T> make) where T : class => Table.Entries[(path, typeof(T))] = new(make);

    /// <summary>Adds a template under its own name.</summary>
    public static void Add(Template template) => Add(template.Name, () => template);

    /// <summary>None when nothing of that type has the path.</summary>
    public static T? Load<T>(string path) where T : class
    {
        var entries = Table.Entries;
        if (entries.TryGetValue((path, typeof(T)), out var exact))
            return (T)exact.Value;

        foreach (var (key, entry) in entries)
        {
            var related = key.Path == path && (key.Type.IsAssignableTo(typeof(T)) || key.Type.IsAssignableFrom(typeof(T)));
            if (related && entry.Value is T found)
                return found;
        }
        return null;
    }

    /// <summary>For a resource that the game cannot do without.</summary>
    public static T Need<T>(string path) where T : class =>
        Load<T>(path) ?? throw new KeyNotFoundException($"No {typeof(T).Name} has the resource path \"{path}\": register one under it.");

    /// <summary>The paths of all resources of a type that begin so.</summary>
    public static IEnumerable<string> Paths<T>(string beginning = "") => Table.Entries.Keys
        .Where(key => key.Type.IsAssignableTo(typeof(T)) && key.Path.StartsWith(beginning, StringComparison.Ordinal))
        .Select(key => key.Path);

    static ResourceTable Table => App.Current.One<ResourceTable>();

    sealed class ResourceTable
    {
        public Dictionary<(string Path, Type Type), Lazy<object>> Entries { get; } = [];
    }
}
