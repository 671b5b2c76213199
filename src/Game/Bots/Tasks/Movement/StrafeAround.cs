/*
 * Alternates between waiting and walking to a random point near the start. Two fields hold the
 * phase: _targetReached says whether a step is under way, and _waitDuration how long to pause
 * before the next. Arrival sets both, and a spent wait leads to PickPoint and StrafeTo. Only the
 * time-out ends the task from within, and it does so with success.
 */
namespace Zarvel.Game.Bots;

/// <summary>Steps from side to side around the starting point, with pauses, without turning.</summary>
public sealed class StrafeAround : WalkingTask
{
    /// <summary>The largest step sideways, and forwards or back.</summary>
    readonly Shared<Vector2> _randomPositionOffset = new();
    readonly Shared<float> _minStrafeDistance = 0.5f;
    readonly Shared<float> _arriveDistance = 0.5f;
    readonly Shared<float> _randomStartWaitMin = 1;
    readonly Shared<float> _randomStartWaitMax = 1;
    readonly Shared<float> _randomWaitMin = 1;
    readonly Shared<float> _randomWaitMax = 1;
    /// <summary>
    /// When set, the bot's skill gives the waits, and the four wait values above go unused.
    /// </summary>
    [TreeValue] readonly bool _getRandomWaitFromBotParameters = true;
    readonly Shared<float> _timeOut = 20;

    readonly List<Vector3> _path = new(16);
    Vector3 _startPosition;
    Vector3 _targetPosition;
    bool _targetReached;
    float _waitDuration;
    float _startTime;

    SceneObject Body => field ??= SceneObject.Need<PlayerCharacterContainer>(In.Children).SceneObject;

    NavMeshPathfinding Pathfinding => field ??= Scenes.Find<NavMeshPathfinding>()!;

    protected override void OnStart()
    {
        // No step is under way yet, so the first one begins as soon as the starting wait is over.
        _targetReached = true;
        _startPosition = SceneObject.Position;
        _waitDuration = DrawWait(_randomStartWaitMin, _randomStartWaitMax);
        _startTime = Time.Now;
    }

    protected override TreeStatus OnUpdate()
    {
        if (Time.Now - _startTime > _timeOut.Value)
            return TreeStatus.Success;

        if (!_targetReached && (FlatDistanceTo(_targetPosition) <= _arriveDistance.Value || !PathFollower.FollowingPath))
        {
            _targetReached = true;
            _waitDuration = DrawWait(_randomWaitMin, _randomWaitMax);
        }

        // While a step is under way the wait is already spent and _targetReached is false, so
        // neither branch runs.
        if (_waitDuration > 0)
            _waitDuration -= Time.Delta;
        else if (_targetReached)
            StrafeTo(PickPoint());
        return TreeStatus.Running;
    }

    float DrawWait(Shared<float> min, Shared<float> max) =>
        (_getRandomWaitFromBotParameters ? Skill.StrafeWaitTime : new RangedFloat(min.Value, max.Value)).Draw();

    /// <summary>
    /// Offsets are measured from the starting point, not from where the bot now stands, so the
    /// steps do not drift away.
    /// </summary>
    Vector3 PickPoint()
    {
        var reach = _randomPositionOffset.Value;
        var side = Vector3.Cross(Body.Forward, Vector3.Up).Normalized;
        var aside = App.Current.Random.Range(-reach.X, reach.X);
        var middle = _startPosition + Body.Forward * App.Current.Random.Range(-reach.Y, reach.Y);

        // With a minimum of 0.5, a draw 0.2 from the last target lacks 0.3, so an aside of 0.4
        // becomes 0.1 and one of -0.4 becomes -0.1.
        var lacking = _minStrafeDistance.Value - Vector3.Distance(middle + side * aside, _targetPosition);
        return middle + side * (lacking > 0 ? aside - Maths.Sign(aside) * lacking : aside);
    }

    void StrafeTo(Vector3 point)
    {
        PathFollower.StopMovement();
        // Without a path _targetReached stays true and the wait stays spent, so the next update
        // draws another point.
        if (!Pathfinding.FindPath(SceneObject.Position, point, _path))
            return;

        (_targetPosition, _targetReached) = (point, false);
        PathFollower.StartMovement(_path, GetMovementSpeed(), false, 0, RotationSpeed);
    }
}
