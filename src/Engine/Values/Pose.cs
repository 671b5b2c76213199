/*
 * Pairs a position with a rotation that can also be given as a yaw in degrees.
 */
namespace Zarvel.Engine;

/// <summary>A place and the way something faces there.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Pose(Vector3 position, float yaw = 0) : this(position, Quaternion.Euler(0, yaw, 0))
    {
    }

    /// <summary>
    /// Not the same as default, whose rotation is all zeros.
    /// </summary>
    public static Pose Identity => new(Vector3.Zero, Quaternion.Identity);

    public Vector3 Forward => Rotation * Vector3.UnitZ;

    public override string ToString() => $"{Position} facing {Rotation.Angles}";
}
