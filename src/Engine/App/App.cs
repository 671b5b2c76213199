using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>One running game. All that is process-wide to the game hangs here, so that many can run side by side.</summary>
public sealed class App : IDisposable
{
    [ThreadStatic] static App? _current;
    static int _slots;

    readonly List<Action>[] _stages = [.. Enum.GetValues<Stage>().Select(_ => new List<Action>())];
    readonly List<IDisposable> _modules = [];
    readonly MainThread _mainThread = new();
    object?[] _ones = new object?[64];
    DateTime? _utcAtStart;
    bool _disposed;

    public App(AppSetup setup)
    {
        _current = this;
        Setup = setup;
        Log = new(setup.LogOutput, setup.FullLog);
        Random = new(setup.Seed);
        World = new(this);
        Context = Context.ForApp(World.Kept);
        World.Kept.Context = Context;
        World.Active.Context = Context;

        On(Stage.SceneChanges, World.ApplyDueLoads);
        On(Stage.Tasks, _mainThread.RunWaiting);
        On(Stage.Starts, Components.Start);
        On(Stage.Physics, Components.PhysicsStep);
        On(Stage.Steps, Components.FrameStep);
        On(Stage.Steps, Context.Tick);
        On(Stage.Routines, Routines.Resume);
        On(Stage.LateSteps, Components.LateStep);
        On(Stage.FrameEnd, Routines.ResumeAtFrameEnd);
        On(Stage.Destruction, World.DestroyDoomed);
    }

    /// <summary>The app that this thread last made, stepped or <see cref="Use"/>d.</summary>
    public static App Current => _current ?? Missing();

    public AppSetup Setup { get; }

    public LogBook Log { get; }

    public Dice Random { get; }

    /// <summary>The app-wide services, parent of every scene's.</summary>
    public Context Context { get; }

    /// <summary>Frames a second at which whoever drives the app should step it.</summary>
    public float Rate { get; set; } = 45;

    public bool Running { get; private set; } = true;

    /// <summary>The system's clock; once set, it goes on from there with the app's own real time.</summary>
    public DateTime UtcNow
    {
        get => _utcAtStart?.AddSeconds(Clock.RealNow) ?? DateTime.UtcNow;
        set => _utcAtStart = value.AddSeconds(-Clock.RealNow);
    }

    /// <summary>True while the window is minimised or has lost the focus. The game goes on all the same.</summary>
    public bool Paused
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            PausedChanged?.Invoke(value);
        }
    }

    public event Action<bool>? PausedChanged;

    /// <summary>Raised once as the app ends, while its scenes are still there.</summary>
    public event Action? Quitting;

    internal Clock Clock { get; } = new();

    internal ComponentRunner Components { get; } = new();

    internal RoutineRunner Routines { get; } = new();

    internal World World { get; }

    /// <summary>This app's only instance of a class, made on first use and disposed with the app.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public T One<T>() where T : class, new()
    {
        var slot = Slot<T>.Index;
        return slot < _ones.Length && _ones[slot] is { } one ? Unsafe.As<T>(one) : MakeOne<T>(slot);
    }

    /// <summary>Has a module's work done in that stage of every frame from now on.</summary>
    public void On(Stage stage, Action work) => _stages[(int)stage].Add(work);

    /// <summary>Has work done on the main thread in the next frame. Any thread may call it.</summary>
    public void RunOnMainThread(Action work) => _mainThread.Enqueue(work);

    /// <summary>Makes this the current app until the result is disposed.</summary>
    public Usage Use() => new(this);

    /// <summary>Runs exactly one frame that lasts so many real seconds.</summary>
    public void Step(float seconds)
    {
        _current = this;
        using var usage = Use();
        Clock.Advance(seconds);
        for (var stage = Stage.SceneChanges; stage <= Stage.Destruction; stage++)
        {
            if (stage == Stage.Physics)
                RunFixedSteps();
            else
                Run(stage);
        }
    }

    /// <summary>Asks whoever drives the app to stop stepping and to dispose it.</summary>
    public void Quit() => Running = false;

    public void Dispose()
    {
        if (_disposed)
            return;
        _disposed = true;
        Running = false;

        using var usage = Use();
        Engine.Log.Guard(Quitting);
        World.EndAll();
        Context.Dispose();
        for (var i = _modules.Count - 1; i >= 0; i--)
            Engine.Log.Guard(_modules[i].Dispose, _modules[i]);
    }

    void RunFixedSteps()
    {
        while (Clock.NextFixedStep())
            Run(Stage.Physics);
    }

    void Run(Stage stage)
    {
        var works = _stages[(int)stage];
        for (var i = 0; i < works.Count; i++)
            Engine.Log.Guard(works[i]);
    }

    T MakeOne<T>(int slot) where T : class, new()
    {
        using var usage = Use();
        var one = new T();
        if (slot >= _ones.Length)
            Array.Resize(ref _ones, slot * 2);
        _ones[slot] = one;
        if (one is IDisposable module)
            _modules.Add(module);
        return one;
    }

    static App Missing() => throw new InvalidOperationException("No App runs on this thread: make one, or enter it with app.Use().");

    static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref _slots);
    }

    /// <summary>The time during which an app is the current one of a thread.</summary>
    public readonly struct Usage : IDisposable
    {
        readonly App? _appBefore = _current;
        readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;

        internal Usage(App app)
        {
            _current = app;
            SynchronizationContext.SetSynchronizationContext(app._mainThread);
        }

        public void Dispose()
        {
            _current = _appBefore;
            SynchronizationContext.SetSynchronizationContext(_contextBefore);
        }
    }
}
