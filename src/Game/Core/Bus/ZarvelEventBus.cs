namespace Zarvel.Game.Core;

/// <summary>Carries the game's events between components that know nothing of each other. Posting is synchronous.</summary>
public static class ZarvelEventBus
{
    static State Current => App.Current.One<State>();

    /// <summary>Makes the object's public <see cref="Subscribe"/> methods handlers. Registering twice doubles every event.</summary>
    public static void Register(object subscriber) => Current.Bus.Register(subscriber);

    public static void UnRegister(object subscriber) => Current.Bus.UnRegister(subscriber);

    /// <summary>For those who join only on some peers, or perhaps never.</summary>
    public static void UnRegisterIfRegistered(object subscriber)
    {
        if (IsObjectRegistered(subscriber))
            UnRegister(subscriber);
    }

    public static bool IsObjectRegistered(object subscriber) => Current.Bus.IsObjectRegistered(subscriber);

    /// <summary>Calls the handlers of exactly <typeparamref name="T"/>, in the order of their registration.</summary>
    public static void Post<T>(T message) => Current.Bus.Post(message);

    /// <summary>Posts now, or as soon as the local player's components have started.</summary>
    public static void PostWhenPlayerIsReady<T>(T message)
    {
        if (Current.PlayerIsReady)
            Post(message);
        else
            Current.DelayedMessages.Add(() => Post(message));
    }

    /// <summary>Posts the held events, or drops them when the player is no longer ready.</summary>
    public static void SetPlayerReady(bool ready)
    {
        var state = Current;
        Action[] held = [.. state.DelayedMessages];
        state.DelayedMessages.Clear();
        state.PlayerIsReady = ready;
        if (!ready)
            return;

        foreach (var post in held)
            post();
    }

    /// <summary>Forgets every registration and every held event.</summary>
    public static void InitEventBus()
    {
        Current.Bus = new();
        SetPlayerReady(false);
    }

    sealed class State
    {
        public EventBus Bus { get; set; } = new();

        public bool PlayerIsReady { get; set; }

        public List<Action> DelayedMessages { get; } = [];
    }
}
