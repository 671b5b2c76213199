namespace Zarvel.Engine;

/// <summary>One behaviour of a scene object. Work in every frame is asked for by <see cref="IFrameStep"/> and its kin.</summary>
public abstract class Component
{
    public SceneObject SceneObject { get; internal set; } = null!;

    /// <summary>A disabled component gets no start and no steps; it still answers calls, and its routines go on.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsCreated)
                FollowSwitches();
        }
    } = true;

    /// <summary>Enabled, on an object that is active in the scene.</summary>
    public bool IsLive { get; private set; }

    internal bool IsCreated { get; private set; }

    internal bool IsStarted { get; private set; }

    internal bool IsDoomed { get; private set; }

    internal bool IsDestroyed { get; private set; }

    /// <summary>The place in the order of creation.</summary>
    internal long Serial { get; private set; }

    /// <summary>One bit for each list of the runner that holds this component.</summary>
    internal int Listed { get; set; }

    /// <summary>By the number of that bit, kept from one time on a list to the next.</summary>
    internal Action?[] Steps => field ??= new Action?[ComponentRunner.StepKinds];

    /// <summary>Routines end by finding that this has moved on.</summary>
    internal int RoutineGeneration { get; private set; }

    public T? Get<T>(In place = In.Self, bool inactive = false) where T : class => SceneObject.Get<T>(place, inactive);

    /// <summary>Starts a routine, which runs up to its first wait inside this call.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var app = App.Current;
        if (SceneObject.ActiveInScene && !IsDoomed)
            return app.Routines.Start(this, steps, app.Clock);

        Log.Error($"A routine cannot start on the inactive object '{SceneObject.Name}'.", this);
        return new Routine(this, null, app.Clock);
    }

    public void StopRoutines() => RoutineGeneration++;

    public override string ToString() => $"{GetType().Name} on {SceneObject?.Name ?? "nothing"}";

    /// <summary>Once, when the object is first active in a scene. Parent, siblings and injected fields are there.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Once, in the first frame that finds it live, before any step.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Once, at the end of the frame of its destruction, and only if it was created.</summary>
    protected virtual void OnDestroyed()
    {
    }

    internal void Create()
    {
        if (IsCreated || IsDoomed || !SceneObject.ActiveInScene)
            return;
        IsCreated = true;
        Serial = SceneObject.Scene.App.Components.NextSerial();
        Call(static component => component.OnCreated());
    }

    internal void FollowSwitches()
    {
        var live = IsCreated && Enabled && !IsDoomed && SceneObject.ActiveInScene;
        if (live == IsLive)
            return;

        IsLive = live;
        SceneObject.Scene.App.Components.LiveChanged(this);
        if (live)
            Call(static component => component.OnEnabled());
        else
            Call(static component => component.OnDisabled());
    }

    internal void Start()
    {
        IsStarted = true;
        Call(static component => component.OnStarted());
    }

    internal void Doom()
    {
        IsDoomed = true;
        StopRoutines();
        FollowSwitches();
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        if (IsCreated)
            Call(static component => component.OnDestroyed());
        IsDestroyed = true;
    }

    void Call(Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
    }
}
