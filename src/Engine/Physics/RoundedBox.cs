using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zarvel.Engine;

/// <summary>
/// The one shape of all colliders, in world space: a core box and everything within a radius of it.
/// A box has no radius, a sphere no core, and a capsule's core is a line.
/// </summary>
readonly struct RoundedBox : ISupportMappable
{
    const float Tiny = 1e-6f;

    public RoundedBox(Vector3 centre, Quaternion rotation, Vector3 half, float radius)
    {
        Centre = centre;
        Rotation = half == Vector3.Zero ? Quaternion.Identity : rotation;
        Half = half;
        Radius = radius;
    }

    public Vector3 Centre { get; }
    public Quaternion Rotation { get; }
    public Vector3 Half { get; }
    public float Radius { get; }

    /// <summary>Half the size of the axis-aligned box around the shape.</summary>
    public Vector3 Reach =>
        Vector3.Abs(ToWorldDirection(Vector3.UnitX)) * Half.X +
        Vector3.Abs(ToWorldDirection(Vector3.UnitY)) * Half.Y +
        Vector3.Abs(ToWorldDirection(Vector3.UnitZ)) * Half.Z +
        new Vector3(Radius);

    bool Upright => Rotation.X * Rotation.X + Rotation.Z * Rotation.Z < Tiny;

    bool IsSphereOrUprightCapsule => Half.X == 0 && Half.Z == 0 && Upright;

    /// <summary>The nearest point of the shape: the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        var local = ToLocal(point);
        var core = Vector3.Clamp(local, -Half, Half);
        var distance = Vector3.Distance(local, core);
        return distance <= Radius ? point : ToWorld(core + (local - core) * (Radius / distance));
    }

    /// <summary>The gap to a point, or to an upright line through it; not above 0 when they touch.</summary>
    public float Gap(Vector3 point, float halfSpine = 0) => AwayFromCore(ToLocal(point), halfSpine, out _).Length() - Radius;

    public bool Overlaps(in RoundedBox other)
    {
        if (other.IsSphereOrUprightCapsule)
            return Gap(other.Centre, other.Half.Y) <= other.Radius;
        if (IsSphereOrUprightCapsule)
            return other.Gap(Centre, Half.Y) <= Radius;
        return NarrowPhase.Overlap(this, other, (JQuaternion)Rotation, (JQuaternion)other.Rotation, (JVector)Centre, (JVector)other.Centre);
    }

    /// <summary>How deep a sphere or upright capsule sticks in the shape, and the way out. Not above 0 when it is free.</summary>
    /// <remarks>A body whose core is inside leaves upwards only when that is nearest and within the given distance.</remarks>
    public float Penetration(Vector3 centre, float radius, float halfSpine, float preferTopWithin, out Vector3 wayOut)
    {
        var local = ToLocal(centre);
        var away = AwayFromCore(local, halfSpine, out _);
        var distance = away.Length();
        if (distance > Tiny)
        {
            wayOut = ToWorldDirection(away / distance);
            return Radius + radius - distance;
        }

        var toSideX = Half.X - MathF.Abs(local.X);
        var toSideZ = Half.Z - MathF.Abs(local.Z);
        var toSide = MathF.Min(toSideX, toSideZ);
        var toTop = Half.Y + halfSpine - local.Y;
        if (toTop < toSide && toTop <= preferTopWithin)
        {
            wayOut = ToWorldDirection(Vector3.UnitY);
            return toTop + Radius + radius;
        }

        var side = toSideX < toSideZ ? Vector3.UnitX * MathF.CopySign(1, local.X) : Vector3.UnitZ * MathF.CopySign(1, local.Z);
        wayOut = ToWorldDirection(side);
        return toSide + Radius + radius;
    }

    /// <summary>Where the sweep first meets the shape within the given length. One that starts inside never does.</summary>
    public bool Meets(in Sweep sweep, float length, out Hit hit)
    {
        var from = ToLocal(sweep.From);
        var direction = Vector3.Transform(sweep.Direction, Quaternion.Conjugate(Rotation));
        var met = Radius + sweep.Radius == 0
            ? RayMeetsCore(from, direction, length, out hit)
            : SweepMeetsSurface(sweep, from, direction, length, out hit);
        if (met)
            hit = new Hit(null, ToWorld(hit.Point), ToWorldDirection(hit.Normal), hit.Distance);
        return met;
    }

    void ISupportMappable.SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        result = Vector3.CopySign(Half, towards) + towards * (Radius / MathF.Max(Tiny, towards.Length()));
    }

    void ISupportMappable.GetCenter(out JVector point) => point = JVector.Zero;

    /// <summary>The reciprocal of a direction, kept finite so that slab tests meet no NaN.</summary>
    public static Vector3 Inverse(Vector3 direction) =>
        Vector3.One / Vector3.CopySign(Vector3.Max(Vector3.Abs(direction), new Vector3(1e-12f)), direction);

    bool RayMeetsCore(Vector3 from, Vector3 direction, float length, out Hit hit)
    {
        var inverse = Inverse(direction);
        var first = (-Half - from) * inverse;
        var second = (Half - from) * inverse;
        var near = Vector3.Min(first, second);
        var far = Vector3.Max(first, second);
        var entry = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        var exit = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
        hit = default;
        if (entry <= 0 || entry > exit || entry > length)
            return false;

        var axis = entry == near.X ? Vector3.UnitX : entry == near.Y ? Vector3.UnitY : Vector3.UnitZ;
        hit = new Hit(null, from + direction * entry, Vector3.Dot(axis, direction) > 0 ? -axis : axis, entry);
        return true;
    }

    // The gap is convex along a line, so Newton's method closes in on the surface and never overshoots it.
    bool SweepMeetsSurface(in Sweep sweep, Vector3 from, Vector3 direction, float length, out Hit hit)
    {
        hit = default;
        var travelled = 0f;
        for (var round = 0; round < 32 && travelled <= length; round++)
        {
            var away = AwayFromCore(from + direction * travelled, sweep.HalfSpine, out var core);
            var distance = away.Length();
            var gap = distance - Radius - sweep.Radius;
            if (distance < Tiny || (round == 0 && gap <= 0 && !sweep.Touching))
                return false;

            var normal = away / distance;
            var slope = Vector3.Dot(direction, normal);
            if (slope > -Tiny)
                return false;
            if (gap < 1e-5f * MathF.Max(1, travelled))
            {
                hit = new Hit(null, core + normal * Radius, normal, travelled);
                return true;
            }

            travelled -= gap / slope;
        }

        return false;
    }

    /// <summary>The shortest way from the core to a world-upright line through a local point.</summary>
    Vector3 AwayFromCore(Vector3 point, float halfSpine, out Vector3 core)
    {
        if (halfSpine > 0 && Upright)
            point.Y -= Math.Clamp(point.Y, -halfSpine, halfSpine);
        else if (halfSpine > 0)
            point = NearestOfSpine(point, Vector3.Transform(Vector3.UnitY * halfSpine, Quaternion.Conjugate(Rotation)));
        core = Vector3.Clamp(point, -Half, Half);
        return point - core;
    }

    /// <summary>The point between middle - spine and middle + spine that is nearest to the core.</summary>
    Vector3 NearestOfSpine(Vector3 middle, Vector3 spine)
    {
        if (Pull(middle - spine, spine) >= 0)
            return middle - spine;
        if (Pull(middle + spine, spine) <= 0)
            return middle + spine;

        var (low, high) = (-1f, 1f);
        for (var round = 0; round < 16; round++)
        {
            var share = (low + high) / 2;
            (low, high) = Pull(middle + spine * share, spine) > 0 ? (low, share) : (share, high);
        }

        return middle + spine * ((low + high) / 2);
    }

    /// <summary>Above 0 where going along the spine leads away from the core.</summary>
    float Pull(Vector3 point, Vector3 spine) => Vector3.Dot(point - Vector3.Clamp(point, -Half, Half), spine);

    Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Centre, Quaternion.Conjugate(Rotation));

    Vector3 ToWorld(Vector3 point) => Centre + ToWorldDirection(point);

    Vector3 ToWorldDirection(Vector3 direction) => Vector3.Transform(direction, Rotation);
}
