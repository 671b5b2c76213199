namespace Zarvel.Engine;

/// <summary>
/// Questions about the colliders of the running app. Whatever was moved, switched or put on another layer counts at once,
/// and a cast that starts inside a collider does not report that one.
/// </summary>
public static class Physics
{
    static PhysicsWorld World => App.Current.One<PhysicsWorld>();

    /// <summary>The nearest collider along a ray or, with a radius, in the way of a sphere. A zero direction hits nothing.</summary>
    public static Hit Cast(Vector3 from, Vector3 direction, float length, LayerMask mask, float radius = 0, bool triggers = true)
    {
        var hit = default(Hit);
        CastAll(from, direction, length, mask, new Span<Hit>(ref hit), radius, triggers);
        return hit;
    }

    /// <summary>The first collider on the straight line between two points.</summary>
    public static Hit Line(Vector3 from, Vector3 to, LayerMask mask, bool triggers = true) =>
        Cast(from, to - from, Vector3.Distance(from, to), mask, 0, triggers);

    /// <summary>Fills the buffer with the nearest hits in order of distance and returns their count.</summary>
    public static int CastAll(
        Vector3 from, Vector3 direction, float length, LayerMask mask, Span<Hit> into, float radius = 0, bool triggers = true)
    {
        var size = direction.Length();
        var valid = size > 1e-5f && length > 0 && float.IsFinite(size + from.LengthSquared());
        if (!valid || into.IsEmpty)
            return 0;
        return World.Table.Cast(new Sweep(from, direction / size, length, radius), new CollisionFilter(mask.Bits, triggers), into);
    }

    /// <summary>Writes each command's nearest hit to the same place of the results. A cast is too cheap to be worth a worker.</summary>
    public static void CastBatch(ReadOnlySpan<CastCommand> commands, Span<Hit> results)
    {
        for (var i = 0; i < commands.Length; i++)
            results[i] = Cast(commands[i].From, commands[i].Direction, commands[i].Length, commands[i].Mask, commands[i].Radius);
    }

    /// <summary>Whether any collider touches the sphere.</summary>
    public static bool Touches(Vector3 centre, float radius, LayerMask mask, bool triggers = true) =>
        World.Overlap(Sphere(centre, radius), new CollisionFilter(mask.Bits, triggers)).Count > 0;

    /// <summary>Fills the buffer with the colliders that touch the sphere, the nearest if it is too short; returns their count.</summary>
    public static int Overlap(Vector3 centre, float radius, LayerMask mask, Span<Collider> into, bool triggers = true) =>
        Overlap(Sphere(centre, radius), mask, into, triggers);

    /// <summary>The same for a box that is turned about its centre.</summary>
    public static int Overlap(Box box, Quaternion rotation, LayerMask mask, Span<Collider> into, bool triggers = true) =>
        Overlap(new RoundedBox(box.Centre, rotation, box.Half, 0), mask, into, triggers);

    /// <summary>Lets two colliders pass through each other without contacts or trigger notices, or ends that.</summary>
    public static void IgnorePair(Collider first, Collider second, bool ignore = true)
    {
        // One of the two is enough to remember it.
        first.SetIgnored(second, ignore);
        second.SetIgnored(first, ignored: false);
    }

    /// <summary>Sets the layers that stop the bodies and controllers of a layer, and that its triggers watch. At first: all.</summary>
    public static void SetCollisions(int layer, LayerMask meets) => World.Collisions[layer] = meets;

    static RoundedBox Sphere(Vector3 centre, float radius) => new(centre, Quaternion.Identity, Vector3.Zero, radius);

    static int Overlap(in RoundedBox shape, LayerMask mask, Span<Collider> into, bool triggers)
    {
        var found = World.Overlap(shape, new CollisionFilter(mask.Bits, triggers));
        while (found.Count > into.Length)
            found.RemoveAt(IndexOfFarthest(found, shape.Centre));
        found.CopyTo(into);
        return found.Count;
    }

    static int IndexOfFarthest(List<Collider> colliders, Vector3 point)
    {
        var (farthest, largestGap) = (0, float.NegativeInfinity);
        for (var i = 0; i < colliders.Count; i++)
        {
            var gap = colliders[i].Shape.Gap(point);
            if (gap >= largestGap)
                (farthest, largestGap) = (i, gap);
        }

        return farthest;
    }
}
