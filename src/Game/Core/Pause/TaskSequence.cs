namespace Zarvel.Game.Core;

/// <summary>Whether a step of a sequence needs more frames.</summary>
public enum TaskState { Running, Success }

/// <summary>One step of a <see cref="TaskSequence"/>: begun once, then ticked until it succeeds.</summary>
public interface ITaskBehaviour
{
    void Begin();

    TaskState Tick();

    void End();
}

/// <summary>A task that does nothing and succeeds at its first tick.</summary>
public class TaskBehaviour : ITaskBehaviour
{
    public virtual void Begin()
    {
    }

    public virtual TaskState Tick() => TaskState.Success;

    public virtual void End()
    {
    }
}

/// <summary>Runs queued tasks one after the other. At most one ends and one begins in a frame.</summary>
public sealed class TaskSequence : Component, IFrameStep
{
    readonly Queue<ITaskBehaviour> _tasks = new();
    ITaskBehaviour? _current;

    public bool IsRunning => _tasks.Count > 0 || _current is not null;

    public void Add(ITaskBehaviour task) => _tasks.Enqueue(task);

    public void AddRange(IEnumerable<ITaskBehaviour> tasks)
    {
        foreach (var task in tasks)
            Add(task);
    }

    /// <summary>The running task goes on.</summary>
    public void Clear() => _tasks.Clear();

    public void FrameStep()
    {
        if (_current is { } running)
        {
            if (running.Tick() != TaskState.Success)
                return;
            running.End();
        }

        if (_tasks.TryDequeue(out _current))
            _current.Begin();
    }
}
