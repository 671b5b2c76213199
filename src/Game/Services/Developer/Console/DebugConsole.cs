namespace Zarvel.Game.Services;

/// <summary>Knows the developers' pages, and shows them over the game from one press of its key to the next.</summary>
public sealed class DebugConsole : Component
{
    public const string Key = "F1";

    public required Template<UIDebugConsole> _panelTemplate;

    readonly List<DebugConsolePage> _pages = [];
    UIDebugConsole? _panel;

    public bool IsOpen => _panel is { IsLive: true };

    public IReadOnlyList<DebugConsolePage> Pages => _pages;

    public void Add(DebugConsolePage page)
    {
        _pages.Add(page);
        _panel?.List(_pages);
    }

    public void Remove(DebugConsolePage page)
    {
        _pages.Remove(page);
        _panel?.List(_pages);
    }

    public void Show()
    {
        _panel ??= App.Current.Context.Create(_panelTemplate, SceneObject, active: false);
        _panel.List(_pages);
        _panel.SceneObject.Active = true;
    }

    public void Hide() => _panel?.SceneObject.Active = false;

    // Before any component steps, so that the Escape that closes the console does not also close a screen below it.
    protected override void OnCreated() => App.Current.On(Stage.Tasks, ReadKeys);

    void ReadKeys()
    {
        if (IsOpen && (Controls.Take(Key) || Controls.Take("Escape")))
            Hide();
        else if (Controls.Take(Key))
            Show();
    }
}
