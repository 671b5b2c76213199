namespace Zarvel.Engine;

/// <summary>One node of one object's behaviour tree. A tree's text names it by its class and sets its fields by their names.</summary>
public abstract class TreeTask
{
    /// <summary>The object whose tree this is; known from the load hook on.</summary>
    protected SceneObject SceneObject { get; private set; } = null!;

    internal bool IsRunning { get; private set; }

    internal string? Label { get; set; }

    internal TreeTask[] Children { get; set; } = [];

    /// <summary>Whether it only asks a question, so that it may be tried at any time.</summary>
    internal virtual bool IsTest => false;

    /// <summary>Once, before the tree's first tick: the place to look things up.</summary>
    protected virtual void OnLoad() { }

    /// <summary>Each time the node is entered.</summary>
    protected virtual void OnStart() { }

    /// <summary>Every tick while the node runs.</summary>
    protected abstract TreeStatus OnUpdate();

    /// <summary>When the node stops: finished, aborted, or because the tree was disabled or restarted.</summary>
    protected virtual void OnEnd() { }

    /// <summary>When the root has finished.</summary>
    protected virtual void OnTreeComplete() { }

    protected static TreeStatus SuccessIf(bool success) => success ? TreeStatus.Success : TreeStatus.Failure;

    internal void Load(SceneObject owner, Context? context)
    {
        SceneObject = owner;
        context?.Inject(this);
        OnLoad();
        foreach (var child in Children)
            child.Load(owner, context);
    }

    internal TreeStatus Tick()
    {
        if (!IsRunning)
        {
            IsRunning = true;
            OnStart();
        }

        var status = OnUpdate();
        if (status != TreeStatus.Running)
            Stop();
        return status;
    }

    /// <summary>Ends this node and all that runs below it, the innermost first.</summary>
    internal void Stop()
    {
        if (!IsRunning)
            return;

        IsRunning = false;
        foreach (var child in Children)
            child.Stop();
        OnEnd();
    }

    internal void Complete()
    {
        OnTreeComplete();
        foreach (var child in Children)
            child.Complete();
    }
}

/// <summary>A leaf that does something, perhaps over many ticks.</summary>
public abstract class TreeAction : TreeTask;

/// <summary>A leaf that answers a question at once.</summary>
public abstract class TreeCondition : TreeTask
{
    internal sealed override bool IsTest => true;

    protected abstract bool Holds();

    protected sealed override TreeStatus OnUpdate() => SuccessIf(Holds());
}
