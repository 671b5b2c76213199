namespace Zarvel.Engine;

/// <summary>
/// Keeps a camera out of walls. They shorten the arm to the shoulder and the arm behind it apart, so that one at the back leaves
/// the line of sight alone. A wall that is there pushes at once, so feelers look for the walls to come and draw the camera in early.
/// </summary>
sealed class CameraArm
{
    const int Feelers = 6;

    /// <summary>Each feeler tries the arm where it will be this much later than the one before.</summary>
    const float FeelerSeconds = 0.05f;

    /// <summary>Feelers only guess, so they leave enough of the arm to see the followed one.</summary>
    const float ShortestByGuess = 1.5f;

    /// <summary>Units a second at which the shoulder narrows and widens.</summary>
    const float SideSpeed = 3;

    /// <summary>Units a second at which the camera comes in before a wall that is seen in good time, and goes out again.</summary>
    const float Speed = 7;

    /// <summary>Units a second at which it comes in before a wall that is seen late.</summary>
    const float HurriedSpeed = 16;

    /// <summary>It gathers speed on the way out, or every gap between two posts would make it pump.</summary>
    const float OutAcceleration = 35;

    readonly CameraCourse _course = new();
    float _pushedAside;
    float _pushedIn;
    float _outSpeed;

    public CameraState KeptOutOfWalls(in CameraState free, VirtualCamera driver)
    {
        var arm = free.Position - free.Pivot;
        var behind = driver.FacesFollowed ? arm.Flat : Vector3.Project(arm, free.Rotation * Vector3.Forward);
        _course.Follow(free, Time.RealDelta);
        GiveWay(free.Pivot, arm - behind, behind, driver);

        var position = free.Pivot + Shortened(arm - behind, _pushedAside) + Shortened(behind, _pushedIn);
        var turn = driver.FacesFollowed ? Quaternion.FromTo(arm, position - free.Pivot) : Quaternion.Identity;
        return free with { Position = position, Rotation = turn * free.Rotation };
    }

    void GiveWay(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver)
    {
        var seconds = Time.RealDelta;
        var (wantedAside, wantedIn) = Feel(pivot, side, behind, driver);
        var aside = MathF.Max(driver.Blocked(pivot, side), Maths.MoveTowards(_pushedAside, wantedAside, SideSpeed * seconds));
        var blocked = driver.Blocked(pivot + Shortened(side, aside), behind);

        // Past the end of a wall the shoulder is free before the camera is, and going out now would throw the camera forward.
        // A runner soon draws it past the wall. For one who stands there, it has to come round.
        if (aside < _pushedAside && blocked > _pushedIn + Speed * seconds
            && driver.Blocked(pivot + Shortened(side, _pushedAside), behind) is var staying && staying < blocked)
        {
            (aside, blocked) = (_pushedAside, staying);
            wantedIn = MathF.Max(wantedIn, _pushedIn + (_course.Rests ? SideSpeed * seconds : 0));
        }

        wantedIn = MathF.Max(wantedIn, blocked);
        _outSpeed = wantedIn < _pushedIn ? MathF.Min(_outSpeed + OutAcceleration * seconds, Speed) : 0;

        // Behind one who runs off from a wall it stays where it is until the arm is whole.
        var leaving = -Vector3.Dot(_course.Velocity, behind.Normalized);
        var step = (wantedIn < _pushedIn ? MathF.Max(_outSpeed, leaving) : HurriedSpeed) * seconds;
        (_pushedAside, _pushedIn) = (aside, MathF.Max(blocked, Maths.MoveTowards(_pushedIn, wantedIn, step)));
    }

    /// <summary>By how much the two arms should be short now, to be short enough in time if the pivot keeps its course.</summary>
    (float Aside, float In) Feel(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver)
    {
        var (wantedAside, wantedIn) = (driver.Blocked(pivot, side), 0f);
        for (var feeler = 1; feeler <= Feelers; feeler++)
        {
            var seconds = feeler * FeelerSeconds;
            var way = _course.Velocity * seconds;
            var later = pivot + Shortened(way, driver.Blocked(pivot, way));
            var turn = Quaternion.Euler(0, _course.Turning * seconds, 0);
            var aside = driver.Blocked(later, turn * side);
            var blocked = driver.Blocked(later + Shortened(turn * side, MathF.Max(aside, _pushedAside)), turn * behind);
            wantedAside = MathF.Max(wantedAside, aside - SideSpeed * seconds);
            wantedIn = MathF.Max(wantedIn, blocked - Speed * seconds);
        }

        return (wantedAside, MathF.Min(wantedIn, behind.Length() - ShortestByGuess));
    }

    static Vector3 Shortened(Vector3 arm, float by) => Vector3.MoveTowards(arm, Vector3.Zero, by);
}
