namespace Zarvel.Desktop;

/// <summary>Keeps what was made on the graphics card for something, for as long as it is asked for.</summary>
sealed class Uploads<TKey, TUpload>(Func<TKey, TUpload> upload) : IDisposable where TKey : class where TUpload : IDisposable
{
    readonly Dictionary<TKey, TUpload> _uploads = new(ReferenceEqualityComparer.Instance);
    readonly HashSet<TKey> _used = new(ReferenceEqualityComparer.Instance);

    public TUpload this[TKey key]
    {
        get
        {
            _used.Add(key);
            return _uploads.TryGetValue(key, out var known) ? known : _uploads[key] = upload(key);
        }
    }

    /// <summary>Frees all that nobody has asked for since the last sweep.</summary>
    public void Sweep()
    {
        foreach (var (key, unused) in _uploads)
        {
            if (!_used.Contains(key) && _uploads.Remove(key))
                unused.Dispose();
        }

        _used.Clear();
    }

    public void Dispose()
    {
        _used.Clear();
        Sweep();
    }
}
