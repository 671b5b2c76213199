namespace Zarvel.Engine;

/// <summary>
/// Deals with the walls round a camera that follows somebody. One at his side narrows the shoulder, so that the line of sight passes it.
/// Those at his back do not move the camera, which among many covers would never rest: they fade from the picture.
/// Only the edge of the scene draws it in, because nothing beyond that is meant to be seen.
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

    /// <summary>Units a second at which the edge draws the camera in, and lets it out again.</summary>
    const float InwardSpeed = 15, OutwardSpeed = 8;

    /// <summary>How far beyond the edge it may stand while it looks straight back in, or he who leans against it would not be seen.</summary>
    const float BeyondEdge = 1;

    /// <summary>Sines of the angle between the line of sight and the edge: up to the first the camera stays inside.</summary>
    const float LooksAlong = 0.6f, LooksIn = 0.9f;

    /// <summary>Of the camera's radius: from so near it would see into the edge.</summary>
    const float EdgeTouch = 0.8f;

    /// <summary>To each side of the line of sight, where a wall that he has passed takes much of the picture.</summary>
    const float NearWidth = 1;

    /// <summary>He has passed a wall that runs on no further than this. A longer one still hides what it did.</summary>
    const float PassedReach = 1.8f;

    readonly CameraCourse _course = new();
    readonly Hit[] _hits = new Hit[Cutaway.MostWalls];
    readonly Collider[] _touched = new Collider[2 * Cutaway.MostWalls];
    float _pushedAside;
    float _setback;
    Vector3 _drawnIn;

    public CameraState AmongWalls(in CameraState free, VirtualCamera driver, Cutaway cutaway)
    {
        var seconds = Time.RealDelta;
        var arm = free.Position - free.Pivot;
        var behind = driver.FacesFollowed ? arm : Vector3.Project(arm, free.Rotation * Vector3.Forward);
        _course.Follow(free, seconds);

        var side = Narrowed(free.Pivot, arm - behind, behind, driver);
        if (!driver.FacesFollowed && behind != Vector3.Zero)
            (side, behind) = WithinEdge(free.Pivot, side, behind, driver);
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

        // Past the end of a wall the shoulder is free before the camera is. A runner soon draws it past, and nothing need fade.
        var waits = aside < _pushedAside && !_course.Rests && IsFree(_pushedAside) && !IsFree(aside);
        _pushedAside = waits ? _pushedAside : aside;
        return Shortened(side, _pushedAside);

        bool IsFree(float by) => driver.Blocked(pivot + Shortened(side, by), behind) == 0;
    }

    /// <summary>Slides the camera along the edge while it looks along that, and lets it stand a little beyond while it looks back in.</summary>
    (Vector3 Side, Vector3 Behind) WithinEdge(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver)
    {
        var (way, ahead) = (side + behind, -behind.Normalized);
        var inward = Inward(pivot, way, ahead, driver);
        if (inward != Vector3.Zero)
            inward += Inward(pivot, way + inward, ahead, driver); // in a corner

        var speed = inward.LengthSquared() > _drawnIn.LengthSquared() ? InwardSpeed : OutwardSpeed;
        _drawnIn = Vector3.MoveTowards(_drawnIn, inward, speed * Time.RealDelta);
        if (_drawnIn == Vector3.Zero)
            return (side, behind);

        way += _drawnIn;
        behind = ahead * MathF.Min(0, Vector3.Dot(way, ahead));
        side = way - behind;
        return (Shortened(side, driver.Blocked(pivot, side)), behind);
    }

    Vector3 Inward(Vector3 pivot, Vector3 way, Vector3 ahead, VirtualCamera driver)
    {
        var (inward, look) = (Vector3.Zero, ahead.Flat.Normalized);
        var count = Physics.CastAll(pivot, way, way.Length(), driver.EdgeMask, _hits, driver.WallRadius, triggers: false);
        foreach (var hit in _hits.AsSpan(0, count))
        {
            var normal = hit.Normal.Flat.Normalized;
            var beyond = Vector3.Dot(normal, hit.Point - pivot - way - inward);
            var looksIn = Maths.SmoothStep(LooksAlong, LooksIn, Vector3.Dot(normal, look));
            inward += normal * MathF.Max(0, beyond - float.Lerp(-1.1f * driver.WallRadius, BeyondEdge, looksIn));
        }

        return inward;
    }

    /// <summary>Those that hide the followed one or what he aims at, those that are about to, and those that he has just passed.</summary>
    void FindWallsInTheWay(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver, Cutaway cutaway)
    {
        // From inside a wall there is no time to fade.
        var (lens, walls) = (pivot + side + behind, driver.WallMask & ~driver.EdgeMask);
        foreach (var wall in Touched(Physics.Overlap(lens, driver.WallRadius, walls, _touched, triggers: false)))
            cutaway.Want(wall, atOnce: true);
        WantEdge();
        WantAlong(pivot + side, behind);
        for (var feeler = 0; feeler <= Feelers; feeler++)
        {
            var (later, turn) = Foresee(pivot, feeler, driver);
            WantAlong(later, turn * (side + behind));
        }

        var look = (-behind).Flat.Normalized;
        if (look == Vector3.Zero)
            return;

        var room = new Box(lens - behind / 2, new(NearWidth, 0.6f, MathF.Max(0.1f, behind.Length() / 2 - 0.2f)));
        foreach (var wall in Touched(Physics.Overlap(room, Quaternion.LookRotation(look), walls, _touched, triggers: false)))
        {
            if (Reach(wall, pivot, look) < PassedReach)
                cutaway.Want(wall);
        }

        // A camera beyond the edge would see the neighbours of the wall behind which it stands from their back.
        void WantEdge()
        {
            var (way, touch) = (side + behind, EdgeTouch * driver.WallRadius);
            var edge = Physics.Cast(pivot, way, way.Length(), driver.EdgeMask, touch, triggers: false);
            if (!edge.Found)
                return;

            foreach (var wall in Touched(Physics.Overlap(lens, 2 * BeyondEdge, driver.EdgeMask, _touched, triggers: false)))
            {
                var isInLine = MathF.Abs(Vector3.Dot(edge.Normal, wall.Bounds.Centre - edge.Point)) < BeyondEdge;
                if (isInLine || Vector3.Distance(wall.ClosestPoint(lens), lens) < touch)
                    cutaway.Want(wall, atOnce: true, isEdge: true);
            }
        }

        void WantAlong(Vector3 from, Vector3 way)
        {
            var count = Physics.CastAll(from, way, way.Length(), walls, _hits, driver.WallRadius / 2, triggers: false);
            foreach (var hit in _hits.AsSpan(0, count))
                cutaway.Want(hit.Collider!);
        }
    }

    ReadOnlySpan<Collider> Touched(int count) => _touched.AsSpan(0, count);

    /// <summary>How far a wall runs on past a point.</summary>
    static float Reach(Collider wall, Vector3 point, Vector3 way)
    {
        var (holder, half) = (wall.SceneObject, wall.Half * wall.SceneObject.Scale);
        return Vector3.Dot(holder.ToWorld(wall.Centre) - point, way)
            + MathF.Abs(Vector3.Dot(holder.Right, way) * half.X) + MathF.Abs(Vector3.Dot(holder.Forward, way) * half.Z);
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
