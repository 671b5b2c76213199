namespace Zarvel.Game.Core;

/// <summary>One record of the profile, kept as JSON under a save key. What changes within one frame reaches the disk together.</summary>
public abstract class SavedRecord<T>(string key, bool indented = false) where T : class, new()
{
    public delegate void ModifyDelegate(T record);

    public event Action? OnChanged;

    /// <summary>Loaded on first use; change it only through <see cref="Modify"/>.</summary>
    public T Data => field ??= Load();

    /// <summary>What is on disk; a new record when there is no file or a damaged one.</summary>
    public T Load()
    {
        var record = Read() ?? new();
        if (MakesSense(record))
            return record;

        SavesManager.KeepAside(key, new InvalidDataException("It holds values that the game cannot have written."));
        return new();
    }

    public virtual void Save(T record) => SavesManager.SaveJson(record, key, indented);

    public void Modify(ModifyDelegate change)
    {
        change(Data);
        Save(Data);
        OnChanged?.Invoke();
    }

    protected virtual T? Read() => SavesManager.TryLoadJson<T>(key);

    /// <summary>For values that can be read and that the game could still not work with, such as a date out of range.</summary>
    protected virtual bool MakesSense(T record) => true;
}
