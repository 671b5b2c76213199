namespace Zarvel.Engine;

/// <summary>
/// A thrown sphere, as large as the collider on its object: it flies on an exact parabola, bounces, rolls out and is pushed
/// aside by character controllers. However fast it is, it passes through nothing.
/// </summary>
public sealed class RigidBody : Component, IFrameStep
{
    const float Skin = 0.005f;
    const float SlowestBounce = 0.6f;
    const float SteepestRoll = 0.7f;

    readonly Notices<IContactListener> _begun = new(static (listener, other) => listener.ContactBegan(other));
    readonly Notices<IContactListener> _ended = new(static (listener, other) => listener.ContactEnded(other));
    List<Collider> _touched = new(4);
    List<Collider> _touchedBefore = new(4);
    Collider _collider = null!;
    Vector3 _centre;
    float _radius;

    /// <summary>A kinematic body stays where others put it; it still reports its contacts.</summary>
    public bool Kinematic { get; set; }

    public Vector3 Velocity { get; set; }

    /// <summary>In radians a second. The spin is for show and does not change the way.</summary>
    public Vector3 AngularVelocity { get; set; }

    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);
    public float Mass { get; init; } = 1;

    /// <summary>The share of the speed against a surface that comes back.</summary>
    public float Bounce { get; init; } = 0.5f;

    public float Friction { get; init; } = 0.4f;

    /// <summary>The speed that it loses in a second of rolling.</summary>
    public float RollResistance { get; init; } = 2;

    CollisionFilter Filter => new(_collider.World.Collisions[_collider.SceneObject.Layer].Bits, Triggers: false, _collider);

    /// <summary>Gives the body a blow, at its centre unless a point is named.</summary>
    public void Push(Vector3 impulse, Vector3? at = null)
    {
        Velocity += impulse / Mass;
        if (at is { } point && _radius > 0)
            AngularVelocity += Vector3.Cross(point - SceneObject.Position, impulse) / (0.4f * Mass * _radius * _radius);
    }

    protected override void OnCreated() => _collider = Get<Collider>(In.Children, inactive: true)
        ?? throw new InvalidOperationException($"The rigid body of '{SceneObject.Name}' needs a collider on its object.");

    protected override void OnDisabled() => _touched.Clear();

    // The flight is exact for any step, so it follows the frames: fixed steps of another length would make it stutter.
    void IFrameStep.FrameStep()
    {
        if (Time.Delta <= 0)
            return;

        (_touched, _touchedBefore) = (_touchedBefore, _touched);
        _touched.Clear();
        var shape = _collider.Shape;
        _centre = shape.Centre;
        _radius = shape.Radius + MathF.Max(shape.Half.X, MathF.Max(shape.Half.Y, shape.Half.Z));
        if (!Kinematic)
            Fly(Time.Delta);
        FeelAround();
        if (!Kinematic)
            Place(_centre - shape.Centre, Time.Delta);
        ReportContacts();
    }

    void Fly(float seconds)
    {
        var left = seconds;
        for (var round = 0; round < 5 && left > 0; round++)
        {
            var flown = left * Advance(Velocity * left + Gravity * (left * left / 2), out var hit);
            Velocity += Gravity * flown;
            left -= flown;
            if (!hit.Found)
                return;

            var impactSpeed = Rebound(hit.Normal);
            if (hit.Normal.Y > SteepestRoll && impactSpeed < SlowestBounce)
            {
                Roll(hit.Normal, seconds, left);
                return;
            }
        }
    }

    /// <summary>Goes as far as the way is free and returns the share of it that was.</summary>
    float Advance(Vector3 way, out Hit hit)
    {
        var length = way.Length();
        var direction = length > 0 ? way / length : Vector3.Zero;
        var passesAll = length == 0 || !_collider.Enabled || _collider.Trigger;
        hit = passesAll ? default : _collider.World.Cast(new Sweep(_centre, direction, length + Skin, _radius, Touching: true), Filter);
        if (!hit.Found)
        {
            _centre += way;
            return 1;
        }

        var free = Math.Clamp(hit.Distance - Skin / MathF.Max(0.05f, -Vector3.Dot(direction, hit.Normal)), 0, length);
        _centre += direction * free;
        Touch(hit.Collider!);
        return free / length;
    }

    float Rebound(Vector3 normal)
    {
        var impactSpeed = -Vector3.Dot(Velocity, normal);
        if (impactSpeed <= 0)
            return -impactSpeed;

        var along = Velocity + normal * impactSpeed;
        var bounce = impactSpeed > SlowestBounce ? Bounce : 0;

        // Friction can take no more than 2/7 of a sphere's speed: by then it rolls.
        if (bounce > 0)
            along = Shorten(along, MathF.Min(Friction * (1 + bounce) * impactSpeed, 2 / 7f * along.Length()));
        Velocity = along + normal * (bounce * impactSpeed);
        AngularVelocity = Vector3.Cross(normal, along) / _radius;
        return impactSpeed;
    }

    void Roll(Vector3 ground, float seconds, float left)
    {
        Velocity = Shorten(Velocity + (Gravity - ground * Vector3.Dot(Gravity, ground)) * left, RollResistance * seconds);
        AngularVelocity = Vector3.Cross(ground, Velocity) / _radius;
        Advance(Velocity * left, out var hit);
        if (hit.Found)
            Rebound(hit.Normal);
    }

    /// <summary>Notes what lies against the body, and gives way to what has moved into it.</summary>
    void FeelAround()
    {
        if (!_collider.Enabled || _collider.Trigger)
            return;

        foreach (var other in _collider.World.Overlap(new RoundedBox(_centre, Quaternion.Identity, default, _radius + 2 * Skin), Filter))
        {
            Touch(other);
            var depth = other.Shape.Penetration(_centre, _radius, 0, float.PositiveInfinity, out var wayOut);
            if (Kinematic || depth <= 0)
                continue;

            Advance(wayOut * (depth + Skin), out _);
            if (other is CharacterController walker)
                Velocity += wayOut * (MathF.Max(0, Vector3.Dot(walker.Velocity - Velocity, wayOut)) * (1 + Bounce));
        }
    }

    void Place(Vector3 way, float seconds)
    {
        if (way != Vector3.Zero)
            SceneObject.Position += way;
        var spin = AngularVelocity.Length();
        if (spin > 1e-3f)
            SceneObject.Rotation = Quaternion.CreateFromAxisAngle(AngularVelocity / spin, spin * seconds) * SceneObject.Rotation;
    }

    void Touch(Collider other)
    {
        if (!_touched.Contains(other))
            _touched.Add(other);
    }

    void ReportContacts()
    {
        foreach (var other in _touchedBefore)
        {
            if (!_touched.Contains(other))
                _ended.Add(this, other);
        }

        foreach (var other in _touched)
        {
            if (!_touchedBefore.Contains(other))
                _begun.Add(this, other);
        }

        _ended.Deliver();
        _begun.Deliver();
    }

    static Vector3 Shorten(Vector3 vector, float by)
    {
        var length = vector.Length();
        return length > by ? vector * ((length - by) / length) : Vector3.Zero;
    }
}
