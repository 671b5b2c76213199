/*
 * Starts one path in OnStart and afterwards only watches it. Each update checks time and progress
 * first, then arrival, and last refreshes the speed. The base class stops the walk when the task
 * ends.
 */
namespace Zarvel.Game.Bots;

/// <summary>Walks to a point. Getting as near as one can counts as arriving, since cover points lie on the cover's face.</summary>
public class MoveToPosition : WalkingTask
{
    const float StuckSeconds = 2;

    readonly Shared<Vector3> _position = new();
    readonly Shared<float> _maxTime = 30;
    readonly Shared<float> _minMoveDistance = 0.5f;
    readonly Shared<float> _arriveDistance = 0.5f;
    readonly Shared<bool> _rotateToMovementDirection = true;

    float _timeElapsed;
    Vector3 _lastPosition;
    float _lastPositionChangeTime;

    protected Vector3 Goal => _position.Value;

    protected override void OnStart()
    {
        _timeElapsed = 0;
        (_lastPosition, _lastPositionChangeTime) = (SceneObject.Position, Time.Now);
        // Within this distance no path is started, and OnUpdate ends the task by its arrival test.
        if (FlatDistanceTo(Goal) > _minMoveDistance.Value)
            PathFollower.StartNavMeshAgentMovement(Goal, GetMovementSpeed(), _rotateToMovementDirection.Value, RotationSpeed);
    }

    protected override TreeStatus OnUpdate()
    {
        _timeElapsed += Time.Delta;
        if (_timeElapsed > _maxTime.Value || IsStuck())
            return TreeStatus.Failure;
        // A follower that has given up its path also counts as arrived, even short of the goal.
        if (FlatDistanceTo(Goal) <= _arriveDistance.Value || !PathFollower.FollowingPath)
            return TreeStatus.Success;

        PathFollower.SetSpeed(GetMovementSpeed());
        return TreeStatus.Running;
    }

    /// <summary>
    /// Each change of position restarts the clock, so only two seconds on one spot count as stuck.
    /// </summary>
    bool IsStuck()
    {
        if (!SceneObject.Position.Same(_lastPosition))
            (_lastPosition, _lastPositionChangeTime) = (SceneObject.Position, Time.Now);
        return Time.Now - _lastPositionChangeTime >= StuckSeconds;
    }
}
