namespace Zarvel.Engine;

/// <summary>Swings a camera that looks down on something round it, or over it, to where no wall is in between.</summary>
sealed class CameraCrane
{
    const float LagSeconds = 0.25f;

    /// <summary>Degrees round the pivot, and the share of the way out from it; the least change first.</summary>
    static readonly Vector2[] Swings =
    [
        new(0, 1), new(35, 1), new(-35, 1), new(0, 0.55f), new(70, 0.8f), new(-70, 0.8f), new(40, 0.4f), new(-40, 0.4f),
        new(110, 0.7f), new(-110, 0.7f), new(180, 0.7f), new(0, 0.05f),
    ];

    Vector2 _goal, _swing;

    /// <summary>A camera that has just taken over goes there at once: the blend to it is motion enough.</summary>
    public CameraState Swung(in CameraState free, VirtualCamera driver, bool atOnce)
    {
        if (atOnce || !IsClear(free, _goal, driver))
            _goal = FirstClear(free, driver);

        _swing = atOnce ? _goal : Vector2.Lerp(_swing, _goal, Time.RealDelta / (Time.RealDelta + LagSeconds));
        var arm = Arm(free, _swing);
        return free with { Position = free.Pivot + arm, Rotation = Quaternion.LookRotation(-arm) };
    }

    static Vector2 FirstClear(in CameraState free, VirtualCamera driver)
    {
        foreach (var swing in Swings)
        {
            if (IsClear(free, swing, driver))
                return swing;
        }

        return Swings[^1];
    }

    // The line as well: a cast does not see the wall against which the pivot lies.
    static bool IsClear(in CameraState free, Vector2 swing, VirtualCamera driver)
    {
        var arm = Arm(free, swing);
        return driver.Blocked(free.Pivot, arm) == 0 && !Physics.Line(free.Pivot, free.Pivot + arm, driver.WallMask, triggers: false).Found;
    }

    static Vector3 Arm(in CameraState free, Vector2 swing) =>
        Quaternion.Euler(0, swing.X, 0) * ((free.Position - free.Pivot) * new Vector3(swing.Y, 1, swing.Y));
}
