namespace Zarvel.Game.Menus;

/// <summary>Keeps pointer and fingers switched off while anybody holds a named request.</summary>
public sealed class InputMultiDisable : Component
{
    readonly HashSet<string> _disableRequests = [];

    public event Action<bool>? OnActiveStateChange;

    public bool IsActive { get; private set; } = true;

    public void Disable(string requestId)
    {
        _disableRequests.Add(requestId);
        Refresh();
    }

    public void Enable(string requestId)
    {
        _disableRequests.Remove(requestId);
        Refresh();
    }

    public void ShowAll()
    {
        _disableRequests.Clear();
        Refresh();
    }

    // The switches belong to the app and would stay off in the next scene.
    protected override void OnDestroyed() => ShowAll();

    void Refresh()
    {
        if (IsActive == (_disableRequests.Count == 0))
            return;

        IsActive = !IsActive;
        Controls.PointerEnabled = IsActive;
        Controls.FingersEnabled = IsActive;
        OnActiveStateChange?.Invoke(IsActive);
    }
}
