namespace Zarvel.Engine;

/// <summary>Finds the walls between a camera and whom it follows, and lets them fade.</summary>
sealed class WallsInTheWay
{
    /// <summary>A camera so near to the edge, as a share of its radius, would see into it.</summary>
    const float EdgeTouch = 0.8f;

    /// <summary>Round a camera beyond the edge, whatever it might see of that from the back.</summary>
    const float EdgeReach = 3;

    /// <summary>To each side of the line of sight, where a wall that he has passed takes much of the picture.</summary>
    const float NearWidth = 0.8f, NearHeight = 0.6f;

    /// <summary>He has passed a wall that runs on no further than this. A longer one still hides what it did.</summary>
    const float PassedReach = 1.8f;

    /// <summary>A wall takes so many steps of the course to fade.</summary>
    const int FadeSteps = 4;

    /// <summary>How far ahead of him a wall that also reaches back beside the camera may stop what he aims.</summary>
    const float AimReach = 10;

    readonly Hit[] _hits = new Hit[Cutaway.MostWalls];
    readonly Collider[] _touched = new Collider[2 * Cutaway.MostWalls];
    Collider? _aimedAt;

    public void Fade(CameraCourse course, Vector3 side, Vector3 behind, VirtualCamera driver, Cutaway cutaway)
    {
        var pivot = course.Ahead[0].Pivot;
        _aimedAt = Physics.Cast(pivot + side, -behind, AimReach, driver.CoverMask, triggers: false).Collider;
        FadeTouched(pivot + side + behind, pivot, driver, cutaway);
        FadeAlong(pivot + side, behind);
        foreach (var (later, turn) in course.Ahead)
            FadeAlong(later, turn * (side + behind));
        FadePassed(course.Ahead[FadeSteps].Pivot, side, behind, driver, cutaway);

        void FadeAlong(Vector3 from, Vector3 way)
        {
            var count = Physics.CastAll(from, way, way.Length(), driver.CoverMask, _hits, driver.WallRadius / 2, triggers: false);
            foreach (var hit in _hits.AsSpan(0, count))
                FadeUnlessAimedAt(hit.Collider!, cutaway);
        }
    }

    /// <summary>From inside a wall there is no time to fade, nor from beyond the edge.</summary>
    void FadeTouched(Vector3 lens, Vector3 pivot, VirtualCamera driver, Cutaway cutaway)
    {
        foreach (var wall in Touched(Physics.Overlap(lens, driver.WallRadius, driver.CoverMask, _touched, triggers: false)))
            cutaway.Want(wall, atOnce: true);
        foreach (var wall in Touched(Physics.Overlap(lens, EdgeReach, driver.EdgeMask, _touched, triggers: false)))
        {
            if (IsBehind(wall, lens, pivot, EdgeTouch * driver.WallRadius))
                cutaway.Want(wall, atOnce: true, isEdge: true);
        }
    }

    void FadePassed(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver, Cutaway cutaway)
    {
        var look = (-behind).Flat.Normalized;
        if (look == Vector3.Zero)
            return;

        var room = new Box(pivot + side + behind / 2, new(NearWidth, NearHeight, MathF.Max(0.1f, behind.Length() / 2 - 0.2f)));
        foreach (var wall in Touched(Physics.Overlap(room, Quaternion.LookRotation(look), driver.CoverMask, _touched, triggers: false)))
        {
            if (Reach(wall, pivot, look) < PassedReach)
                FadeUnlessAimedAt(wall, cutaway);
        }
    }

    /// <summary>Or he would see somebody through it, and shoot at him in vain.</summary>
    void FadeUnlessAimedAt(Collider wall, Cutaway cutaway)
    {
        if (wall != _aimedAt)
            cutaway.Want(wall);
    }

    ReadOnlySpan<Collider> Touched(int count) => _touched.AsSpan(0, count);

    /// <summary>Whether the face that a wall shows to somebody hides a point from him, or would if it ran on.</summary>
    static bool IsBehind(Collider wall, Vector3 point, Vector3 viewer, float touch)
    {
        var (holder, half) = (wall.SceneObject, wall.Half * wall.SceneObject.Scale);
        var (across, thickness) = half.X < half.Z ? (holder.Right, half.X) : (holder.Forward, half.Z);
        var centre = holder.ToWorld(wall.Centre);
        var side = MathF.Sign(Vector3.Dot(across, viewer - centre));
        return side * Vector3.Dot(across, point - centre) < thickness + touch;
    }

    /// <summary>How far a wall runs on past a point.</summary>
    static float Reach(Collider wall, Vector3 point, Vector3 way)
    {
        var (holder, half) = (wall.SceneObject, wall.Half * wall.SceneObject.Scale);
        return Vector3.Dot(holder.ToWorld(wall.Centre) - point, way)
            + MathF.Abs(Vector3.Dot(holder.Right, way) * half.X) + MathF.Abs(Vector3.Dot(holder.Forward, way) * half.Z);
    }
}
