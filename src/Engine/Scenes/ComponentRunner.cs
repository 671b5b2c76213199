/*
 * Hears through LiveChanged of each component that goes live or stops, passes this to the lists by
 * type, and queues a component that has not started. Start works off that queue and offers a
 * component to the three step lists only after its own start, so no step precedes it. One that has
 * started before rejoins them at once.
 */
using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Starts and steps an app's live components, and lists them by type for whoever draws or plays them.</summary>
sealed class ComponentRunner
{
    public const int StepKinds = 3;

    /// <summary>
    /// The bit above those of the step lists (1, 2 and 4), so 8. It keeps a component that is
    /// switched off and on again from queueing twice.
    /// </summary>
    const int AwaitsStart = 1 << StepKinds;

    readonly StepList<IPhysicsStep> _physics = new(1, static step => step.PhysicsStep);
    readonly StepList<IFrameStep> _frame = new(2, static step => step.FrameStep);
    readonly StepList<ILateStep> _late = new(4, static step => step.LateStep);
    readonly List<Component> _starting = [];
    readonly List<LiveList> _liveLists = [];
    long _serial;

    public long NextSerial() => ++_serial;

    public void LiveChanged(Component component)
    {
        foreach (var list in _liveLists)
            list.Follow(component);
        if (!component.IsLive)
            return;

        if (component.IsStarted)
        {
            Enlist(component);
        }
        else if ((component.Listed & AwaitsStart) == 0)
        {
            component.Listed |= AwaitsStart;
            _starting.Add(component);
        }
    }

    public void Start()
    {
        // By index, since a start may make more components live: they join the end and start in
        // this same pass.
        for (var i = 0; i < _starting.Count; i++)
        {
            var component = _starting[i];
            // Cleared even for one that is skipped, so that it can queue again when it next goes
            // live.
            component.Listed &= ~AwaitsStart;
            if (!component.IsLive || component.IsStarted)
                continue;

            component.Start();
            Enlist(component);
        }
        _starting.Clear();
    }

    public void PhysicsStep() => _physics.Run();

    public void FrameStep() => _frame.Run();

    public void LateStep() => _late.Run();

    void Enlist(Component component)
    {
        _physics.Offer(component);
        _frame.Offer(component);
        _late.Offer(component);
    }

    internal abstract class LiveList
    {
        public abstract void Follow(Component component);
    }

    internal sealed class LiveList<T> : LiveList where T : class
    {
        readonly List<T> _items = [];

        public LiveList()
        {
            Scenes.FindAll(_items, inactive: false);
            // Follow adds the others once they go live; kept here, they would then be listed
            // twice.
            _items.RemoveAll(static item => item is not Component { IsLive: true });
            App.Current.Components._liveLists.Add(this);
        }

        public ReadOnlySpan<T> Items => CollectionsMarshal.AsSpan(_items);

        public override void Follow(Component component)
        {
            if (component is not T item)
                return;
            if (component.IsLive)
                _items.Add(item);
            else
                _items.Remove(item);
        }
    }
}
