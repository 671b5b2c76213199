using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zarvel.Engine;

/// <summary>What a schema needs of a collection that is a field of a networked component.</summary>
interface ISyncedCollection
{
    NetworkComponent? Owner { set; }
    void Write(WireWriter writer, bool full);
    void Read(WireReader reader);
    void ForgetChanges();
}

/// <summary>A dictionary that the server writes and every client sees; keep it in a read-only field of a networked component.</summary>
public sealed class SyncedDictionary<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>, ISyncedCollection where TKey : notnull
{
    readonly Dictionary<TKey, TValue> _entries = [];
    readonly List<TKey> _changedKeys = [];
    NetworkComponent? _owner;

    /// <summary>Raised on every peer with the key, its value, and whether the entry is there now.</summary>
    public event Action<TKey, TValue, bool>? Changed;

    public int Count => _entries.Count;
    public IEnumerable<TKey> Keys => _entries.Keys;
    public IEnumerable<TValue> Values => _entries.Values;

    NetworkComponent? ISyncedCollection.Owner { set => _owner = value; }

    public TValue this[TKey key]
    {
        get => _entries[key];
        set
        {
            _entries[key] = value;
            Announce(key, value, present: true);
        }
    }

    public void Add(TKey key, TValue value)
    {
        _entries.Add(key, value);
        Announce(key, value, present: true);
    }

    public bool Remove(TKey key)
    {
        if (!_entries.Remove(key, out var value))
            return false;

        Announce(key, value, present: false);
        return true;
    }

    public bool ContainsKey(TKey key) => _entries.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _entries.TryGetValue(key, out value);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void ISyncedCollection.Write(WireWriter writer, bool full)
    {
        IReadOnlyCollection<TKey> keys = full ? _entries.Keys : _changedKeys;
        writer.WritePacked((uint)keys.Count);
        foreach (var key in keys)
        {
            var present = _entries.TryGetValue(key, out var value);
            writer.Write(key);
            writer.WriteBool(present);
            if (present)
                writer.Write(value);
        }
    }

    void ISyncedCollection.Read(WireReader reader)
    {
        for (var left = reader.CheckCount(reader.ReadPacked()); left > 0; left--)
        {
            var key = reader.Read<TKey>() ?? throw new WireException("A dictionary entry has no key.");
            if (reader.ReadBool())
                this[key] = reader.Read<TValue>();
            else
                Remove(key);
        }
    }

    void ISyncedCollection.ForgetChanges() => _changedKeys.Clear();

    void Announce(TKey key, TValue value, bool present)
    {
        if (_owner is { IsServer: true } && !_changedKeys.Contains(key))
        {
            _changedKeys.Add(key);
            _owner.MarkChanged();
        }

        Changed?.Invoke(key, value, present);
    }
}
