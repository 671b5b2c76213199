namespace Zarvel.Engine;

/// <summary>
/// Keeps a camera out of walls. They shorten the arm to the shoulder and the arm behind it apart, so that one at the back leaves
/// the line of sight alone. A wall pushes at once; the camera comes out gently, or every post that passes would make it jump.
/// </summary>
sealed class CameraArm
{
    /// <summary>Units a second at which a camera that a wall has pushed in goes out again.</summary>
    const float RecoverySpeed = 7;

    /// <summary>Units a second at which it comes nearer to get round the end of a wall.</summary>
    const float ApproachSpeed = 4;

    const float WallGap = 0.01f;

    float _pushedAside;
    float _pushedIn;

    public CameraState KeptOutOfWalls(in CameraState free, VirtualCamera driver)
    {
        var arm = free.Position - free.Pivot;
        var behind = driver.FacesFollowed ? arm.Flat : Vector3.Project(arm, free.Rotation * Vector3.Forward);
        GiveWay(free.Pivot, arm - behind, behind, driver);

        var position = free.Pivot + Shortened(arm - behind, _pushedAside) + Shortened(behind, _pushedIn);
        var turn = driver.FacesFollowed ? Quaternion.FromTo(arm, position - free.Pivot) : Quaternion.Identity;
        return free with { Position = position, Rotation = turn * free.Rotation };
    }

    void GiveWay(Vector3 pivot, Vector3 side, Vector3 behind, VirtualCamera driver)
    {
        var recovery = RecoverySpeed * Time.RealDelta;
        var aside = MathF.Max(Blocked(pivot, side, driver), _pushedAside - recovery);
        var blocked = Blocked(pivot + Shortened(side, aside), behind, driver);

        // Past the end of a wall the shoulder is free before the camera is. Going out now would throw the camera forward.
        var approached = _pushedIn + ApproachSpeed * Time.RealDelta;
        var behindWallsEnd = aside < _pushedAside && blocked > approached
            && Blocked(pivot + Shortened(side, _pushedAside), behind, driver) <= approached;
        (_pushedAside, _pushedIn) = behindWallsEnd ? (_pushedAside, approached) : (aside, MathF.Max(blocked, _pushedIn - recovery));
    }

    /// <summary>
    /// The length that a wall takes off an arm, and a little more, or the next cast would start in the wall and not see it.
    /// </summary>
    static float Blocked(Vector3 from, Vector3 arm, VirtualCamera driver)
    {
        var wall = Physics.Cast(from, arm, arm.Length(), driver.WallMask, driver.WallRadius, triggers: false);
        return wall.Found ? arm.Length() - wall.Distance + WallGap : 0;
    }

    static Vector3 Shortened(Vector3 arm, float by) => Vector3.MoveTowards(arm, Vector3.Zero, by);
}
