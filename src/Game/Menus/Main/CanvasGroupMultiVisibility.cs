namespace Zarvel.Game.Menus;

/// <summary>Keeps a group of widgets hidden while anybody holds a named request.</summary>
public sealed class CanvasGroupMultiVisibility : Component
{
    const float FadeSeconds = 0.2f;

    public required Widget _canvasGroup;

    readonly HashSet<string> _hideRequests = [];

    public event Action<bool>? OnVisibilityChange;

    public bool IsShown { get; private set; } = true;

    public void Hide(string requestId)
    {
        _hideRequests.Add(requestId);
        Refresh();
    }

    public void Show(string requestId)
    {
        _hideRequests.Remove(requestId);
        Refresh();
    }

    public void ShowAll()
    {
        _hideRequests.Clear();
        Refresh();
    }

    void Refresh()
    {
        if (IsShown == (_hideRequests.Count == 0))
            return;

        IsShown = !IsShown;
        Tween.Kill(_canvasGroup);
        _canvasGroup.Active |= IsShown;
        _canvasGroup.Interactable = IsShown;
        _canvasGroup.FadeTo(IsShown ? 1 : 0, FadeSeconds).With(Ease.OutSine).OnDone(() => _canvasGroup.Active = IsShown);
        OnVisibilityChange?.Invoke(IsShown);
    }
}
