/*
 * Keeps a tree in an array, where slot i has its children at 2i + 1 and 2i + 2 and none compares
 * greater than its parent. Add sifts up from the end, Pop sifts the last node down from the top.
 */
namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>A binary heap with the most promising node on top. Each node knows its slot, so finding it takes no search.</summary>
public sealed class NodeHeap(int capacity)
{
    Node[] _items = new Node[capacity];

    public int Count { get; private set; }

    public void Add(Node item)
    {
        if (Count == _items.Length)
            Grow();
        Put(item, Count++);
        SortUp(item);
    }

    public Node Pop()
    {
        if (Count == 0)
            throw new InvalidOperationException("NodeHeap is empty");

        var top = _items[0];
        Put(_items[--Count], 0);
        SortDown(_items[0]);
        return top;
    }

    /// <summary>For a node that has become cheaper.</summary>
    public void UpdateItem(Node item) => SortUp(item);

    /// <summary>
    /// The slot may be left over from a pop or another heap, so the array has to confirm it.
    /// </summary>
    public bool Contains(Node item) => item.LastHeapIndex < Count && _items[item.LastHeapIndex] == item;

    void Grow() => Array.Resize(ref _items, Math.Max(_items.Length * 2, 1));

    void SortUp(Node item)
    {
        // At the top (0 - 1) / 2 is 0, so the node meets itself, compares equal and stops.
        while (_items[(item.LastHeapIndex - 1) / 2] is var parent && item.CompareTo(parent) > 0)
            Swap(item, parent);
    }

    void SortDown(Node item)
    {
        while (2 * item.LastHeapIndex + 1 is var child && child < Count)
        {
            if (child + 1 < Count && _items[child].CompareTo(_items[child + 1]) < 0)
                child++;
            if (item.CompareTo(_items[child]) >= 0)
                return;
            Swap(item, _items[child]);
        }
    }

    void Swap(Node a, Node b)
    {
        // Kept because the first Put overwrites it.
        var slot = a.LastHeapIndex;
        Put(a, b.LastHeapIndex);
        Put(b, slot);
    }

    void Put(Node item, int slot) => (_items[slot], item.LastHeapIndex) = (item, slot);
}
