/*
 * Keeps a set of pause request ids in the app's shared state and derives the time scale from it: 0
 * while any id is held, otherwise 1. Pausing twice with one id counts once, so a single Unpause
 * with that id takes it back.
 */
namespace Zarvel.Game.Core;

/// <summary>Stops the game's time while anybody asks for a pause. Requests outlive scene changes.</summary>
public static class TimeManager
{
    public static event Action<bool> OnPauseChange
    {
        add => Current.Changed += value;
        remove => Current.Changed -= value;
    }

    public static bool IsPaused => Current.PauseRequests.Count > 0;

    static State Current => App.Current.One<State>();

    public static void Pause(string requestId)
    {
        // Read before the id is added, since afterwards IsPaused is true in any case.
        var wasPaused = IsPaused;
        if (Current.PauseRequests.Add(requestId))
            Refresh(wasPaused);
    }

    public static void Unpause(string requestId)
    {
        if (Current.PauseRequests.Remove(requestId))
            Refresh(wasPaused: true);
    }

    public static void UnpauseAll()
    {
        if (!IsPaused)
            return;
        Current.PauseRequests.Clear();
        Refresh(wasPaused: true);
    }

    static void Refresh(bool wasPaused)
    {
        // Set before the event, so that a listener such as TimeScaleController can replace the 1
        // with its own scale.
        Time.Scale = IsPaused ? 0 : 1;
        if (IsPaused != wasPaused)
            Current.Changed?.Invoke(IsPaused);
    }

    sealed class State
    {
        public HashSet<string> PauseRequests { get; } = [];

        public Action<bool>? Changed { get; set; }
    }
}
