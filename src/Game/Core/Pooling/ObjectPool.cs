/*
 * Keeps all items in one list and the ones in use in a set compared by reference, so items with
 * their own equality are not confused. The search for a free item goes round the list from the
 * last one handed out.
 */
namespace Zarvel.Game.Core;

/// <summary>Hands out free items in turn and makes another when all are in use. It never shrinks.</summary>
public sealed class ObjectPool<T> where T : class
{
    readonly Func<T> _make;
    readonly List<T> _items = [];
    readonly HashSet<T> _used = new(ReferenceEqualityComparer.Instance);
    int _last = -1;

    public ObjectPool(Func<T> make, int initialSize)
    {
        _make = make;
        for (var i = 0; i < initialSize; i++)
            _items.Add(make());
    }

    public int Count => _items.Count;

    public int CountUsedItems => _used.Count;

    public T GetItem()
    {
        // Guarantees a free item, so the loop below ends, and an empty pool never divides by zero.
        if (CountUsedItems == Count)
            _items.Add(_make());
        do
        {
            _last = (_last + 1) % Count;
        }
        while (!_used.Add(_items[_last]));
        return _items[_last];
    }

    public void ReleaseItem(T item)
    {
        if (!_used.Remove(item))
            Log.Warning($"This object pool does not contain the item provided: {item}");
    }
}
