namespace Zarvel.Engine;

/// <summary>
/// Deals with the walls round a camera that follows somebody. One at his side narrows the shoulder, so that the line of sight passes it.
/// Those at his back do not move the camera, which among many covers would never rest: they fade from the picture.
/// Only the edge of the scene draws it in, because nothing beyond that is meant to be seen.
/// </summary>
sealed class CameraArm
{
    /// <summary>Units a second at which the setback shrinks, so that what starts at the camera does not jump to and fro.</summary>
    const float ReturnSpeed = 7;

    readonly CameraCourse _course = new();
    readonly CameraShoulder _shoulder = new();
    readonly CameraFence _fence = new();
    readonly WallsInTheWay _walls = new();
    float _setback;

    public CameraState AmongWalls(in CameraState free, VirtualCamera driver, Cutaway cutaway)
    {
        var arm = free.Position - free.Pivot;
        var behind = driver.FacesFollowed ? arm : Vector3.Project(arm, free.Rotation * Vector3.Forward);
        _course.Follow(free, driver, Time.RealDelta);

        // Elsewhere nothing is left of the walls that were here, and those that are there have always been.
        var seconds = _course.BeginsAnew ? float.PositiveInfinity : Time.RealDelta;
        var side = _shoulder.Narrowed(_course, free.Pivot, arm - behind, behind, driver, seconds);
        if (!driver.FacesFollowed && behind != Vector3.Zero)
            (side, behind) = _fence.Within(free, side, behind, driver, seconds);
        var blocked = driver.Blocked(free.Pivot + side, behind);
        _setback = MathF.Min(MathF.Max(blocked, _setback - ReturnSpeed * seconds), behind.Length());
        _walls.Fade(_course, side, behind, driver, cutaway);
        cutaway.Fade(seconds, _course.Rests);
        return free with { Position = free.Pivot + side + behind, Setback = _setback };
    }
}
