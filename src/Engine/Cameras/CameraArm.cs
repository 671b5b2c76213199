namespace Zarvel.Engine;

/// <summary>
/// Deals with the walls round a camera that follows somebody. One at his side narrows the shoulder, so that the line of sight passes it.
/// One at his back does not move the camera, which among many covers would never rest: it is cut out of the picture.
/// </summary>
sealed class CameraArm
{
    const int Feelers = 4;

    /// <summary>Each feeler tries the arm where it will be this much later than the one before.</summary>
    const float FeelerSeconds = 0.04f;

    /// <summary>Units a second at which the shoulder narrows before a wall that is seen in good time, and widens again.</summary>
    const float SideSpeed = 3;

    /// <summary>Units a second at which the setback shrinks, so that what starts at the camera does not jump to and fro.</summary>
    const float ReturnSpeed = 7;

    readonly CameraCourse _course = new();
    readonly Hit[] _hits = new Hit[Cutaway.MostWalls];
    readonly Collider[] _touched = new Collider[Cutaway.MostWalls];
    float _pushedAside;
    float _setback;

    public CameraState AmongWalls(in CameraState free, VirtualCamera driver, Cutaway cutaway)
    {
        var seconds = Time.RealDelta;
        var arm = free.Position - free.Pivot;
        var behind = driver.FacesFollowed ? arm : Vector3.Project(arm, free.Rotation * Vector3.Forward);
        _course.Follow(free, seconds);

        var side = Narrowed(free.Pivot, arm - behind, behind, driver);
        var blocked = driver.Blocked(free.Pivot + side, behind);
        _setback = MathF.Min(MathF.Max(blocked, _setback - ReturnSpeed * seconds), behind.Length());
        FindWallsInTheWay(free.Pivot, side, behind, driver, cutaway);
        cutaway.Fade(seconds);
        return free with { Position = free.Pivot + side + behind, Setback = _setback };
    }

    Vector3 Narrowed(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver)
    {
        var wanted = 0f;
        for (var feeler = 0; feeler <= Feelers; feeler++)
        {
            var (later, turn) = Foresee(pivot, feeler, driver);
            wanted = MathF.Max(wanted, driver.Blocked(later, turn * side) - SideSpeed * feeler * FeelerSeconds);
        }

        var aside = MathF.Max(driver.Blocked(pivot, side), Maths.MoveTowards(_pushedAside, wanted, SideSpeed * Time.RealDelta));

        // Past the end of a wall the shoulder is free before the camera is. A runner soon draws it past, and nothing need be cut.
        var waits = aside < _pushedAside && !_course.Rests && IsFree(_pushedAside) && !IsFree(aside);
        _pushedAside = waits ? _pushedAside : aside;
        return Shortened(side, _pushedAside);

        bool IsFree(float by) => driver.Blocked(pivot + Shortened(side, by), behind) == 0;
    }

    /// <summary>Those that hide the followed one or what he aims at, and those that are about to.</summary>
    void FindWallsInTheWay(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver, Cutaway cutaway)
    {
        // From inside a wall there is no time to fade.
        var touched = Physics.Overlap(pivot + side + behind, driver.WallRadius, driver.WallMask, _touched, triggers: false);
        foreach (var wall in _touched.AsSpan(0, touched))
            cutaway.Want(wall, atOnce: true);

        WantAlong(pivot + side, behind);
        for (var feeler = 0; feeler <= Feelers; feeler++)
        {
            var (later, turn) = Foresee(pivot, feeler, driver);
            WantAlong(later, turn * (side + behind));
        }

        void WantAlong(Vector3 from, Vector3 way)
        {
            var count = Physics.CastAll(from, way, way.Length(), driver.WallMask, _hits, driver.WallRadius / 2, triggers: false);
            foreach (var hit in _hits.AsSpan(0, count))
                cutaway.Want(hit.Collider!);
        }
    }

    /// <summary>Where the pivot will be if it keeps its course, and how far it will have turned.</summary>
    (Vector3 Pivot, Quaternion Turn) Foresee(Vector3 pivot, int feeler, VirtualCamera driver)
    {
        var seconds = feeler * FeelerSeconds;
        var way = _course.Velocity * seconds;
        return (pivot + Shortened(way, driver.Blocked(pivot, way)), Quaternion.Euler(0, _course.Turning * seconds, 0));
    }

    static Vector3 Shortened(Vector3 arm, float by) => Vector3.MoveTowards(arm, Vector3.Zero, by);
}
