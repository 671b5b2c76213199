namespace Zarvel.Engine;

/// <summary>The colliders of one app, which layers meet which, and its trigger volumes.</summary>
sealed class PhysicsWorld
{
    readonly List<Collider> _overlapping = new(64);

    public PhysicsWorld()
    {
        Triggers = new TriggerTracker(Table);
        Array.Fill(Collisions, LayerMask.All);
        App.Current.On(Stage.Physics, Triggers.Step);
    }

    public ColliderTable Table { get; } = new();

    public TriggerTracker Triggers { get; }

    /// <summary>For each layer, the layers that it meets.</summary>
    public LayerMask[] Collisions { get; } = new LayerMask[32];

    public Hit Cast(in Sweep sweep, in CollisionFilter filter)
    {
        var hit = default(Hit);
        Table.Cast(sweep, filter, new Span<Hit>(ref hit));
        return hit;
    }

    /// <summary>The list is only good until the next call.</summary>
    public List<Collider> Overlap(in RoundedBox shape, in CollisionFilter filter)
    {
        Table.Overlap(shape, filter, _overlapping);
        return _overlapping;
    }
}
