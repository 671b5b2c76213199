namespace Zarvel.Engine;

/// <summary>The shoulder over which a camera looks. A wall beside it narrows it, so that the line of sight passes that wall.</summary>
sealed class CameraShoulder
{
    /// <summary>Units a second at which it narrows before a wall that is seen in good time, and widens again.</summary>
    const float Speed = 3;

    float _narrowedBy;

    /// <param name="side">From the pivot to the shoulder's free place.</param>
    /// <param name="behind">From the shoulder to the camera.</param>
    public Vector3 Narrowed(CameraCourse course, Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver, float seconds)
    {
        var inGoodTime = Maths.MoveTowards(_narrowedBy, Foreseen(course, side, driver), Speed * seconds);
        var by = MathF.Max(driver.Blocked(pivot, side), inGoodTime);

        // Past the end of a wall the shoulder is free before the camera is. A runner soon draws it past, and nothing need fade.
        var waits = by < _narrowedBy && !course.Rests && IsFree(_narrowedBy) && !IsFree(by);
        if (!waits)
            _narrowedBy = by;
        return Shortened(side, _narrowedBy);

        bool IsFree(float narrowedBy) => driver.Blocked(pivot + Shortened(side, narrowedBy), behind) == 0;
    }

    /// <summary>How narrow it must be by now, to be narrow enough in time for each wall ahead.</summary>
    static float Foreseen(CameraCourse course, Vector3 side, VirtualCamera driver)
    {
        var (by, doneByThen) = (0f, 0f);
        foreach (var (later, turn) in course.Ahead)
        {
            by = MathF.Max(by, driver.Blocked(later, turn * side) - doneByThen);
            doneByThen += Speed * CameraCourse.StepSeconds;
        }

        return by;
    }

    static Vector3 Shortened(Vector3 side, float by) => Vector3.MoveTowards(side, Vector3.Zero, by);
}
