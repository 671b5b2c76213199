namespace Zarvel.Engine;

/// <summary>
/// A shape that queries find on its object's layer: a box by <see cref="Half"/>, a sphere by <see cref="Radius"/>, and with both
/// a rounded box, which is a capsule when only one half extent is set. It is scaled and turned with its object.
/// </summary>
public class Collider : Component, IPlaceAware
{
    const int NoSlot = -1;

    List<Collider>? _ignored;
    LayerMask? _watches;
    int _slot = NoSlot;

    public Vector3 Centre { get; set => Reshape(ref field, value); }

    public Vector3 Half { get; set => Reshape(ref field, value); }

    public float Radius { get; set => Reshape(ref field, value); }

    /// <summary>A trigger stops nothing and tells of its visitors instead. Queries see it unless they are told not to.</summary>
    public bool Trigger
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FollowRole();
        }
    }

    /// <summary>Bodies and controllers pass through it as through a trigger, but volumes still notice it as a visitor.</summary>
    public bool Passable { get; set => Reshape(ref field, value); }

    /// <summary>The layers whose colliders a trigger notices: those that its own layer meets, unless set.</summary>
    public LayerMask Watches
    {
        get => _watches ?? World.Collisions[SceneObject.Layer];
        set => _watches = value;
    }

    /// <summary>In the world; also right while it is disabled.</summary>
    public Box Bounds
    {
        get
        {
            var shape = Shape;
            return new Box(shape.Centre, shape.Reach);
        }
    }

    public RigidBody? Body => Get<RigidBody>(In.Parents);

    internal PhysicsWorld World => field ??= App.Current.One<PhysicsWorld>();

    internal virtual RoundedBox Shape
    {
        get
        {
            var scale = Vector3.Abs(SceneObject.Scale);
            var largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
            return new RoundedBox(SceneObject.ToWorld(Centre), SceneObject.Rotation, Half * scale, Radius * largest);
        }
    }

    /// <summary>The point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Shape.ClosestPoint(point);

    public bool Contains(Vector3 point) => Shape.Gap(point) <= 0;

    /// <summary>Whether the two shapes touch, whatever their layers and switches.</summary>
    public bool Intersects(Collider other) => Shape.Overlaps(other.Shape);

    void IPlaceAware.PlaceChanged() => Refresh();

    internal bool Ignores(Collider other) => _ignored?.Contains(other) == true;

    internal void SetIgnored(Collider other, bool ignored)
    {
        _ignored?.Remove(other);
        _ignored?.RemoveAll(static known => !known.Exists());
        if (ignored)
            (_ignored ??= []).Add(other);
    }

    protected override void OnEnabled()
    {
        _slot = World.Table.Add(this);
        FollowRole();
    }

    protected override void OnDisabled()
    {
        World.Table.Remove(_slot);
        World.Triggers.Remove(this);
        _slot = NoSlot;
    }

    void Reshape<T>(ref T measure, T value)
    {
        measure = value;
        Refresh();
    }

    void FollowRole()
    {
        if (_slot == NoSlot)
            return;
        if (Trigger)
            World.Triggers.Add(this);
        else
            World.Triggers.Remove(this);
        Refresh();
    }

    void Refresh()
    {
        if (_slot != NoSlot)
            World.Table.Update(_slot, SceneObject.Layer, solid: !Trigger && !Passable);
    }
}
