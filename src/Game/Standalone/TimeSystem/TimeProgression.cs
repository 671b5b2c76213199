namespace Zarvel.Game.Standalone.TimeSystem;

/// <summary>A clock of whole milliseconds that runs callbacks at intervals. Its host advances it and tells it of pauses.</summary>
public static class TimeProgression
{
    public static event Action<bool> TimeProgressionPausedEvent
    {
        add => Clock.Paused += value;
        remove => Clock.Paused -= value;
    }

    public static Action? ApplicationQuitEvent { get => Clock.Quit; set => Clock.Quit = value; }

    /// <summary>Holds the callbacks back, while the clock goes on counting.</summary>
    public static bool GamePause => Clock.GamePause;

    public static long ElapsedTime { get => Clock.ElapsedTime; set => Clock.ElapsedTime = value; }

    static State Clock => App.Current.One<State>();

    public static void Start() => Clock.Stopped = false;

    /// <summary>Loses every registration and keeps the elapsed time.</summary>
    public static void Stop() => (Clock.Stopped, Clock.Actions) = (true, null);

    /// <param name="deltaTime">In seconds.</param>
    public static void UpdateTime(float deltaTime)
    {
        if (Clock.Stopped)
            return;

        ElapsedTime += (long)MathF.Round(deltaTime * 1000);
        if (!GamePause)
            Walk(static action => action.TryPlayAction(ElapsedTime));
    }

    public static void OnApplicationPause(bool status)
    {
        Clock.GamePause = status;
        Clock.Paused?.Invoke(status);
    }

    public static void OnApplicationQuit()
    {
        Stop();
        ApplicationQuitEvent?.Invoke();
    }

    /// <summary>The callback gets the milliseconds since its last run. Registering it again renews interval and start.</summary>
    public static void Register(Action<long> callback, long interval)
    {
        ArgumentNullException.ThrowIfNull(callback);
        (Clock.Actions ??= [])[callback] = new TimeAction(ElapsedTime, interval, callback);
        Clock.Changes++;
    }

    /// <summary>Also hands the callback, at once, the time that has passed since a local date.</summary>
    public static void RegisterForceUpdate(Action<long> callback, long interval, DateTime lastDateTime)
    {
        Register(callback, interval);
        CatchUp(Clock.Actions![callback], lastDateTime);
    }

    public static void UnRegister(Action<long> callback)
    {
        if (Clock.Actions?.Remove(callback) == true)
            Clock.Changes++;
    }

    public static void ForceUpdateFromLastDateActions(DateTime lastDateTime) => Walk(action => CatchUp(action, lastDateTime));

    public static long ConvertDateTimeToMiliseconds(DateTime dateTime) => dateTime.Ticks / TimeSpan.TicksPerMillisecond;

    static void CatchUp(TimeAction action, DateTime since) => action.ForcedPlayAction(
        ElapsedTime, ConvertDateTimeToMiliseconds(App.Current.UtcNow.ToLocalTime()), ConvertDateTimeToMiliseconds(since));

    static void Walk(Action<TimeAction> visit)
    {
        if (Clock is not { Actions: { } actions, Changes: var changes })
            return;

        foreach (var action in actions.Values)
        {
            visit(action);
            // A dictionary itself lets removals and replacements pass.
            if (Clock.Changes != changes)
                throw new InvalidOperationException("A callback of the clock may not register or unregister: do that after the tick.");
        }
    }

    /// <summary>One registration. All its times are milliseconds.</summary>
    public sealed class TimeAction(long registerTime, long interval, Action<long> callback)
    {
        /// <summary>The clock's value at the registration or the last run.</summary>
        public long RegisterTime { get; private set; } = registerTime;

        public void TryPlayAction(long currentTime)
        {
            var passed = currentTime - RegisterTime;
            if (interval == 0 || passed / interval < 1)
                return;

            callback(passed);
            RegisterTime = currentTime;
        }

        /// <param name="lastTime">0 for a date that was never set, since which no time has passed.</param>
        public void ForcedPlayAction(long elapsedTime, long currentTime, long lastTime)
        {
            callback(lastTime == 0 ? 0 : currentTime - lastTime);
            RegisterTime = elapsedTime;
        }
    }

    sealed class State
    {
        public Action<bool>? Paused;
        public Action? Quit;
        public Dictionary<Action<long>, TimeAction>? Actions;
        public int Changes;
        public bool GamePause;
        public bool Stopped = true;
        public long ElapsedTime;
    }
}
