namespace Zarvel.Engine;

/// <summary>From where a camera looks, in which direction and how wide.</summary>
/// <param name="Fov">Vertical, in degrees.</param>
/// <param name="Pivot">The point about which it turns when the player looks around.</param>
public readonly record struct CameraState(Vector3 Position, Quaternion Rotation, float Fov, Vector3 Pivot)
{
    /// <summary>How much of its line of sight leads through walls at the back of what it follows.</summary>
    public float Setback { get; init; }

    public static CameraState Lerp(in CameraState from, in CameraState to, float share) => new(
        Vector3.Lerp(from.Position, to.Position, share),
        Quaternion.Slerp(from.Rotation, to.Rotation, share),
        float.Lerp(from.Fov, to.Fov, share),
        Vector3.Lerp(from.Pivot, to.Pivot, share))
    {
        Setback = float.Lerp(from.Setback, to.Setback, share),
    };

    /// <summary>Swung about the pivot, to the right and down by so many degrees.</summary>
    public CameraState Turned(float yaw, float pitch)
    {
        var turn = Quaternion.Euler(0, yaw, 0) * Quaternion.AngleAxis(pitch, Rotation * Vector3.Right);
        return this with { Position = Pivot + turn * (Position - Pivot), Rotation = turn * Rotation };
    }
}
