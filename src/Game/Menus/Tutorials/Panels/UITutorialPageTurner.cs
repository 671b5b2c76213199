namespace Zarvel.Game.Menus;

/// <summary>Shows one of several pages; Enter and Space turn to the next, Escape to the one before.</summary>
public sealed class UITutorialPageTurner : Component, IFrameStep
{
    public required Widget[] _panels;
    public required Button[] _nextButtons;
    public required Button[] _previousButtons;

    int _page;

    /// <summary>Raised by going on from the last page.</summary>
    public event Action? OnFinish;

    protected override void OnEnabled()
    {
        Wire(_nextButtons, Next);
        Wire(_previousButtons, Previous);
        Show(_page);
    }

    public void FrameStep()
    {
        if (Controls.Pressed("Enter") || Controls.Pressed("Space"))
            Next();
        else if (Controls.Pressed("Escape"))
            Previous();
    }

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

    void Show(int page)
    {
        _page = page;
        foreach (var (index, panel) in _panels.Index())
            panel.Active = index == page;
    }
}
