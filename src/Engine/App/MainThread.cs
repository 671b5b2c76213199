using System.Collections.Concurrent;

namespace Zarvel.Engine;

/// <summary>Brings awaited tasks and foreign callbacks back into the frame.</summary>
sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<Action> _waiting = new();

    public override void Post(SendOrPostCallback callback, object? state) => Enqueue(() => callback(state));

    public void Enqueue(Action work) => _waiting.Enqueue(work);

    public void RunWaiting()
    {
        // What is queued meanwhile waits a frame, or a task that yields in a loop would never let go.
        for (var left = _waiting.Count; left > 0 && _waiting.TryDequeue(out var work); left--)
            Log.Guard(work);
    }
}
