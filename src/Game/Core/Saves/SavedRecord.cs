namespace Zarvel.Game.Core;

/// <summary>One record of the profile, kept as JSON under a save key. Each change is on disk before anybody hears of it.</summary>
public abstract class SavedRecord<T>(string key) where T : class, new()
{
    public event Action? OnChanged;

    /// <summary>Loaded on first use; change it only through <see cref="Modify"/>.</summary>
    public T Data => field ??= Load();

    /// <summary>What is on disk; a new record when there is no file or a damaged one.</summary>
    public T Load() => SavesManager.TryLoadJson<T>(key) ?? new();

    public void Save(T record) => SavesManager.SaveJson(record, key);

    public void Modify(Action<T> change)
    {
        change(Data);
        Save(Data);
        OnChanged?.Invoke();
    }
}
