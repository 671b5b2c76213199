namespace Zarvel.Engine;

/// <summary>How a camera's pivot has lately moved and turned, from which its next places can be guessed.</summary>
sealed class CameraCourse
{
    /// <summary>Units a second beyond which it was put somewhere else rather than moved.</summary>
    const float TeleportSpeed = 30;

    /// <summary>Degrees a second. A faster flick of the mouse is over before it has gone as far as it promises.</summary>
    const float FastestTurn = 360;

    const float LagSeconds = 0.03f;

    (Vector3 Pivot, float Yaw) _last;

    public Vector3 Velocity { get; private set; }

    /// <summary>Degrees a second, to the right.</summary>
    public float Turning { get; private set; }

    public bool Rests => Velocity.LengthSquared() < 1;

    public void Follow(in CameraState state, float seconds)
    {
        if (seconds <= 0)
            return;

        var before = _last;
        _last = (state.Pivot, (state.Rotation * Vector3.Forward).Yaw);
        var velocity = (_last.Pivot - before.Pivot) / seconds;
        var turning = Math.Clamp(Maths.DeltaAngle(before.Yaw, _last.Yaw) / seconds, -FastestTurn, FastestTurn);
        var share = seconds / (seconds + LagSeconds);
        (Velocity, Turning) = velocity.Length() > TeleportSpeed
            ? (Vector3.Zero, 0)
            : (Vector3.Lerp(Velocity, velocity, share), float.Lerp(Turning, turning, share));
    }
}
