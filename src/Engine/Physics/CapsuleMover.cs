namespace Zarvel.Engine;

/// <summary>One move of a character controller's capsule: out of what it sticks in, up, sideways along walls, and down.</summary>
ref struct CapsuleMover(CharacterController capsule, PhysicsWorld world, Vector3 centre)
{
    const float SteepestGround = 0.7f;
    const float Negligible = 1e-5f;

    // Another player's capsule is shown late. Two who push each other out of it at once would throw each other back and forth.
    const float GentlePushPerSecond = 0.34f;

    readonly CollisionFilter _filter =
        new(world.Collisions[capsule.SceneObject.Layer].Bits | capsule.AlsoMeets.Bits, Triggers: false, capsule);
    readonly float _radius = capsule.Radius;
    readonly float _halfSpine = capsule.HalfSpine;
    readonly float _skin = capsule.Skin;
    readonly float _stepHeight = capsule.Grounded ? capsule.StepHeight : 0;

    public Vector3 Centre { get; private set; } = centre;

    readonly float FootHeight => Centre.Y - _halfSpine - _radius;

    /// <summary>Returns whether the capsule stands on ground afterwards.</summary>
    public bool Move(Vector3 displacement)
    {
        PushOut();
        if (displacement.Y > 0)
            Advance(Vector3.Up * displacement.Y);
        Walk(displacement.Flat);
        return displacement.Y <= 0 && Fall(-displacement.Y);
    }

    void PushOut()
    {
        for (var round = 0; round < 4; round++)
        {
            var stuckIn = world.Overlap(new RoundedBox(Centre, Quaternion.Identity, Vector3.Up * _halfSpine, _radius), _filter);
            if (stuckIn.Count == 0)
                return;
            foreach (var solid in stuckIn)
            {
                var depth = solid.Shape.Penetration(Centre, _radius, _halfSpine, preferTopWithin: 0.35f, out var wayOut);

                if (depth < 0)
                    continue;

                // Swept like any move, or somebody who is driven into the capsule could press it through a thin wall.
                var way = depth + _skin / 2;
                Advance(wayOut * (solid is CharacterController ? MathF.Min(way, GentlePushPerSecond * Time.Delta) : way));
            }
        }
    }

    void Walk(Vector3 wanted)
    {
        var rest = wanted;
        var previousWall = Vector3.Zero;
        for (var round = 0; round < 5 && rest.Length() > Negligible; round++)
        {
            var before = Centre;
            var hit = Advance(rest);
            if (!hit.Found)
                return;

            rest = (rest - (Centre - before)).Flat;
            if (hit.Normal.Y >= SteepestGround)
            {
                rest.Y = -Vector3.Dot(hit.Normal, rest) / hit.Normal.Y;
                continue;
            }

            if (hit.Point.Y - FootHeight <= _stepHeight && TryStepUp(rest))
                return;

            var wall = hit.Normal.Flat.Normalized;
            rest -= wall * MathF.Min(0, Vector3.Dot(rest, wall));

            // Stopping here, rather than sliding back and forth, is what lets a capsule rest in a corner.
            if (Vector3.Dot(rest, previousWall) < -Negligible || Vector3.Dot(rest, wanted) <= 0)
                return;
            previousWall = wall;
        }
    }

    bool TryStepUp(Vector3 rest)
    {
        var (start, highest) = (Centre, FootHeight + _stepHeight);
        Advance(Vector3.Up * _stepHeight);
        Advance(rest.Normalized * MathF.Max(rest.Length(), 0.03f));
        var landing = Advance(Vector3.Down * (Centre.Y - start.Y));
        if (landing.Found && IsGround(landing) && landing.Point.Y <= highest && Centre.Y - start.Y >= 0.005f)
            return true;

        Centre = start;
        return false;
    }

    /// <summary>
    /// Reaches a step's height further down while grounded, so that stairs and ramps are left without a frame in the air.
    /// </summary>
    bool Fall(float depth)
    {
        var below = Cast(Vector3.Down, depth + _stepHeight + 2 * _skin);
        if (below.Found && IsGround(below))
        {
            Centre -= Vector3.Up * Clearance(below, Vector3.Down);
            return true;
        }

        var start = Centre.Y;
        var slope = Advance(Vector3.Down * depth);
        var rest = Vector3.Down * (depth - (start - Centre.Y));
        if (slope.Found)
            Advance(rest - slope.Normal * Vector3.Dot(rest, slope.Normal));
        return false;
    }

    /// <summary>The round foot meets an edge at a slant; what counts then is the surface just behind the edge.</summary>
    readonly bool IsGround(in Hit hit)
    {
        if (hit.Normal.Y >= SteepestGround || hit.Normal.Y <= 0)
            return hit.Normal.Y > 0;

        var above = hit.Point - hit.Normal.Flat.Normalized * 0.03f + Vector3.Up * 0.05f;
        return hit.Collider!.Shape.Meets(new Sweep(above, Vector3.Down, 0.1f), 0.1f, out var top) && top.Normal.Y >= SteepestGround;
    }

    /// <summary>Goes as far as the way is free and returns what stopped the capsule.</summary>
    Hit Advance(Vector3 way)
    {
        var length = way.Length();
        if (length <= Negligible)
            return default;

        var direction = way / length;
        var hit = Cast(direction, length + 2 * _skin);
        Centre += direction * (hit.Found ? MathF.Min(Clearance(hit, direction), length) : length);
        return hit;
    }

    readonly float Clearance(in Hit hit, Vector3 direction)
    {
        var clearance = hit.Distance - _skin / MathF.Max(0.2f, -Vector3.Dot(direction, hit.Normal));
        return clearance > Negligible ? clearance : 0;
    }

    readonly Hit Cast(Vector3 direction, float length) =>
        world.Cast(new Sweep(Centre, direction, length, _radius, _halfSpine, Touching: true), _filter);
}
