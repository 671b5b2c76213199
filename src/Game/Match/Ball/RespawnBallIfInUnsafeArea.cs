namespace Zarvel.Game.Match;

/// <summary>Reports a ball that has come to rest on something other than the floor, where nobody may reach it.</summary>
public sealed class RespawnBallIfInUnsafeArea(RespawnBallIfInUnsafeArea.Settings settings, LayerMask floorLayer)
    : NetworkComponent, IFrameStep
{
    Interval _checkForFloorTimer;
    float _lastTimeOnFloor;

    Ball Ball => field ??= SceneObject.Need<Ball>();

    public void FrameStep()
    {
        if (!IsServer)
            return;
        if (Ball.Rigidbody.Kinematic || Ball.Rigidbody.Velocity.Length() > settings.MaxMagnitudeToIgnoreCheck)
        {
            (_lastTimeOnFloor, _checkForFloorTimer) = (Time.Now, default);
            return;
        }

        if (!_checkForFloorTimer.IsDue(every: settings.CheckForFloorInterval))
            return;
        if (LiesOnFloor())
            _lastTimeOnFloor = Time.Now;
        else if (Time.Now - _lastTimeOnFloor >= settings.MaxTimeWithoutFloor)
            Post(new ServerBallIsInUnsafeAreaEvent());
    }

    // A cast does not report what it starts in, so it begins a little above the ball.
    bool LiesOnFloor()
    {
        const float lift = 0.05f;
        var reach = lift + Ball.Radius + settings.MinDistanceToFloor;
        return Physics.Cast(Ball.Position + Vector3.Up * lift, Vector3.Down, reach, floorLayer, Ball.Radius).Found;
    }

    /// <summary>When a ball counts as lying, and how long it may lie off the floor, in seconds.</summary>
    public sealed record Settings(
        float MinDistanceToFloor = 0.2f, float MaxMagnitudeToIgnoreCheck = 1,
        float CheckForFloorInterval = 0.5f, float MaxTimeWithoutFloor = 3);
}
