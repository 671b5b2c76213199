namespace Zarvel.Game.Input;

/// <summary>Locks the mouse pointer to the window while somebody asks for that and nobody needs it free.</summary>
public static class PointerManager
{
    public static event Action<bool> OnLockChange
    {
        add => Current.Changed += value;
        remove => Current.Changed -= value;
    }

    public static bool IsLocked => Current.IsLocked;

    static Requests Current => App.Current.One<Requests>();

    public static void Lock(string requestId) => Request(requestId, true);

    public static void Unlock(string requestId) => Request(requestId, false);

    public static void Clear(string requestId)
    {
        if (Current.WantsLock.Remove(requestId))
            Refresh();
    }

    static void Request(string requestId, bool locked)
    {
        Current.WantsLock[requestId] = locked;
        Refresh();
    }

    static void Refresh()
    {
        var requests = Current;
        var locked = requests.WantsLock.Count > 0 && !requests.WantsLock.ContainsValue(false);
        Cursor.Locked = locked;
        if (locked == requests.IsLocked)
            return;

        requests.IsLocked = locked;
        requests.Changed?.Invoke(locked);
    }

    sealed class Requests
    {
        public Dictionary<string, bool> WantsLock { get; } = [];
        public bool IsLocked { get; set; }
        public Action<bool>? Changed { get; set; }
    }
}
