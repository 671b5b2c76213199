namespace Zarvel.Game.Core;

/// <summary>Settings that can be changed while the game runs: they keep their members, and the first ones, in the preferences.</summary>
public abstract class SettingsAssetSaveAble(string name)
{
    string DefaultKey => name + "_default";

    public void Init()
    {
        SaveDefualt();
        Load();
    }

    /// <summary>Only the first call on a device stores anything.</summary>
    public void SaveDefualt()
    {
        if (!Preferences.Has(DefaultKey))
            Preferences.Set(DefaultKey, Json.Write(this));
    }

    public void Save() => Preferences.Set(name, Json.Write(this));

    public void Load() => LoadFrom(name);

    public void LoadDefault() => LoadFrom(DefaultKey);

    void LoadFrom(string key)
    {
        if (Preferences.Has(key))
            Json.ReadInto(Preferences.Get(key, ""), this);
    }
}
