namespace Zarvel.Game.Input;

/// <summary>Keeps the game's own layout of the on-screen controls, and the player's.</summary>
public sealed class InputLayoutSaveSystem
{
    public const string DefaultLayoutResPath = "InputLayouts/DefaultInputLayout";
    public const string CustomLayoutPrefKey = "CustomLayoutPrefKey";

    LayoutPreset? _defaultLayout;
    LayoutPreset? _customLayout;

    public event Action? OnCustomLayoutChanged;

    public bool HasCustomLayout() => Preferences.Has(CustomLayoutPrefKey);

    public LayoutPreset? GetCustomLayout() => _customLayout ??=
        Preferences.Get(CustomLayoutPrefKey, "") is { Length: > 0 } text ? InputLayoutSerialization.Deserialize(text) : null;

    public LayoutPreset GetDefaultLayout() =>
        _defaultLayout ??= InputLayoutSerialization.Deserialize(Resources.Need<string>(DefaultLayoutResPath));

    /// <summary>The player's layout goes over the game's own, so that a control which his lacks still has a place.</summary>
    public void ApplyTo(UILayoutRoot layoutRoot)
    {
        layoutRoot.ApplyLayout(GetDefaultLayout());
        if (HasCustomLayout() && GetCustomLayout() is { } custom)
            layoutRoot.ApplyLayout(custom);
    }

    public void SaveCustomPreset(LayoutPreset preset)
    {
        _customLayout = preset;
        Preferences.Set(CustomLayoutPrefKey, InputLayoutSerialization.Serialize(preset, prettyPrint: false));
        Announce();
    }

    public void ClearCustomLayout()
    {
        _customLayout = null;
        Preferences.Delete(CustomLayoutPrefKey);
        Announce();
    }

    void Announce()
    {
        Preferences.Flush();
        OnCustomLayoutChanged?.Invoke();
    }
}
