namespace Zarvel.Engine;

/// <summary>Finds items by a key. Unlike a predicate that captures what it looks for, this makes no garbage.</summary>
public static class Searches
{
    /// <summary>The first item with that key, or the type's default.</summary>
    public static T? FirstWith<T, TKey>(this IReadOnlyList<T> items, TKey key, Func<T, TKey> keyOf) =>
        items.IndexWith(key, keyOf) is >= 0 and var index ? items[index] : default;

    /// <summary>The index of the first item with that key, or -1.</summary>
    public static int IndexWith<T, TKey>(this IReadOnlyList<T> items, TKey key, Func<T, TKey> keyOf)
    {
        for (var i = 0; i < items.Count; i++)
        {
            if (EqualityComparer<TKey>.Default.Equals(keyOf(items[i]), key))
                return i;
        }
        return -1;
    }
}
