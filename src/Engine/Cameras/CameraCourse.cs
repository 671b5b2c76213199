namespace Zarvel.Engine;

/// <summary>How a camera's pivot has lately moved and turned, and where that will lead it.</summary>
sealed class CameraCourse
{
    /// <summary>Between a place that is foreseen and the next one.</summary>
    public const float StepSeconds = 0.04f;

    const int Steps = 5;

    /// <summary>Units a second beyond which it was put somewhere else rather than moved.</summary>
    const float TeleportSpeed = 30;

    /// <summary>Degrees a second. A faster flick of the mouse is over before it has gone as far as it promises.</summary>
    const float FastestTurn = 360;

    const float LagSeconds = 0.03f;

    /// <summary>Below the pivot, what is in the way of somebody whose eyes look over it.</summary>
    const float Waist = 0.7f;

    readonly (Vector3 Pivot, Quaternion Turn)[] _ahead = new (Vector3, Quaternion)[Steps];
    (Vector3 Pivot, float Yaw) _last;
    Vector3 _velocity;

    /// <summary>Degrees a second, to the right.</summary>
    float _turning;

    /// <summary>The pivot's next places, from now on, and how far it will have turned there.</summary>
    public ReadOnlySpan<(Vector3 Pivot, Quaternion Turn)> Ahead => _ahead;

    public bool Rests => _velocity.LengthSquared() < 1;

    /// <summary>The pivot was put somewhere else in this frame, as at a respawn.</summary>
    public bool BeginsAnew { get; private set; }

    public void Follow(in CameraState state, VirtualCamera driver, float seconds)
    {
        if (seconds > 0)
            Measure(state, seconds);

        for (var step = 0; step < Steps; step++)
        {
            var way = _velocity * (step * StepSeconds);
            var free = Vector3.MoveTowards(way, Vector3.Zero, driver.Blocked(state.Pivot + Vector3.Down * Waist, way));
            _ahead[step] = (state.Pivot + free, Quaternion.Euler(0, _turning * step * StepSeconds, 0));
        }
    }

    void Measure(in CameraState state, float seconds)
    {
        var before = _last;
        _last = (state.Pivot, (state.Rotation * Vector3.Forward).Yaw);
        BeginsAnew = Vector3.Distance(_last.Pivot, before.Pivot) > CameraDirector.LongestBlend;
        var velocity = (_last.Pivot - before.Pivot) / seconds;
        var turning = Math.Clamp(Maths.DeltaAngle(before.Yaw, _last.Yaw) / seconds, -FastestTurn, FastestTurn);
        var share = seconds / (seconds + LagSeconds);
        (_velocity, _turning) = velocity.Length() > TeleportSpeed
            ? (Vector3.Zero, 0)
            : (Vector3.Lerp(_velocity, velocity, share), float.Lerp(_turning, turning, share));
    }
}
