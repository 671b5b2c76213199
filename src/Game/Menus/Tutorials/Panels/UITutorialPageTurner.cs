namespace Zarvel.Game.Menus;

/// <summary>Shows one of several pages; Enter and Space turn to the next, Escape to the one before.</summary>
public sealed class UITutorialPageTurner : Component
{
    public required Widget[] _panels;
    public required Button[] _nextButtons;
    public required Button[] _previousButtons;

    int _page;

    /// <summary>Raised by going on from the last page.</summary>
    public event Action? OnFinish;

    // Before any component steps, so that these keys do not also work a screen that the pages hide.
    protected override void OnCreated() => App.Current.On(Stage.Tasks, ReadKeys);

    protected override void OnEnabled()
    {
        Wire(_nextButtons, Next);
        Wire(_previousButtons, Previous);
        Show(_page);
    }

    protected override void OnDestroyed() => App.Current.Off(Stage.Tasks, ReadKeys);

    public void Next()
    {
        if (_page == _panels.Length - 1)
            OnFinish?.Invoke();
        else
            Show(_page + 1);
    }

    public void Previous() => Show(Math.Max(_page - 1, 0));

    static void Wire(Button[] buttons, Action action)
    {
        foreach (var button in buttons)
        {
            button.RemoveAllListeners();
            button.Clicked += action;
        }
    }

    void ReadKeys()
    {
        if (!IsLive)
            return;

        if (Controls.Take("Enter") | Controls.Take("Space"))
            Next();
        if (Controls.Take("Escape"))
            Previous();
    }

    void Show(int page)
    {
        _page = page;
        foreach (var (index, panel) in _panels.Index())
            panel.Active = index == page;
    }
}
