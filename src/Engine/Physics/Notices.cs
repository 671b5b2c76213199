/*
 * Queues pairs of receiver and other collider, until Deliver looks up the listeners on each
 * receiver's object, tells them in the order of adding and empties the queue.
 */
namespace Zarvel.Engine;

/// <summary>Collects one kind of news about touching colliders, to hand it to the listeners on their objects afterwards.</summary>
sealed class Notices<TListener>(Action<TListener, Collider> tell) where TListener : class
{
    readonly List<(Component Receiver, Collider Other)> _waiting = [];
    readonly List<TListener> _listeners = [];

    public void Add(Component receiver, Collider other) => _waiting.Add((receiver, other));

    public void AddForBoth(Collider first, Collider second)
    {
        Add(first, second);
        Add(second, first);
    }

    public void Deliver()
    {
        // A listener must not add to this same queue, as that would break the enumeration.
        foreach (var (receiver, other) in _waiting)
        {
            // Asked only now, since an earlier listener may have switched the object off; its news
            // is then dropped.
            if (receiver.SceneObject.ActiveInScene)
                Deliver(receiver.SceneObject, other);
        }

        _waiting.Clear();
    }

    void Deliver(SceneObject receiver, Collider other)
    {
        _listeners.Clear();
        receiver.GetAll(_listeners);
        foreach (var listener in _listeners)
        {
            // Caught for each listener, so the others still hear and the queue still gets cleared.
            try
            {
                tell(listener, other);
            }
            catch (Exception error)
            {
                Log.Exception(error, receiver);
            }
        }
    }
}
