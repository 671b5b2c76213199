namespace Zarvel.Game.Player;

/// <summary>
/// Walks the fighter along a list of points for whoever asks (slides, dodges, corner snapping, bots), and reports progress,
/// arrival or cancellation under the request's id.
/// </summary>
public abstract class PlayerPathFollower : SteeredComponent, IFrameStep
{
    const float DefaultRotationSpeed = 10;
    const float AlreadyThereDistance = 0.1f;
    const float StallDistance = 0.001f;
    const int StallFrames = 5;

    /// <summary>
    /// Who meets another fighter at his goal creeps round him for seconds; below this share of his speed he has stalled too.
    /// </summary>
    const float StallSpeedShare = 0.1f;

    [Inject] MovementSettingsSO _movementSettings = null!;

    PlayerMovementController _movementController = null!;
    readonly List<Vector3> _corners = new(16);
    List<Vector3>? _path;
    Phase _phase;
    Vector3 _lastPosition;
    float _currentSpeed;
    float _phaseTime;
    float _distanceTraveled;
    int _targetPositionIndex;
    int _followPathId;
    int _framesWithoutMovement;
    bool _rotateToMovementDirection;
    bool? _rotateToMovementDirectionOverride;

    enum Phase
    {
        Starting,
        Cruising,
        Ending,
    }

    public required PlayerCharacterContainer CharacterContainer { protected get; init; }

    public virtual bool FollowingPath => _path is not null;
    public virtual float RemainingDistance => TotalDistance - _distanceTraveled;
    public float TotalDistance { get; private set; }

    protected float TargetSpeed { get; private set; }
    protected float RotationSpeed { get; private set; }
    protected bool RotatesToMovementDirection => _rotateToMovementDirectionOverride ?? _rotateToMovementDirection;

    [Subscribe]
    public void OnFollowPath(FollowPathEvent e)
    {
        if (IsOwn(e.SceneObjectId))
            StartMovement(e.Path, e.Speed, e.RotateToMovementDirection, e.RequestId, DefaultRotationSpeed);
    }

    [Subscribe]
    public void OnPlayerStateUpdated(PlayerStateUpdatedEvent e)
    {
        if (IsOwn(e.SceneObjectId) && e.CurrentState == PlayerTeamController.PlayerState.Dead)
            StopMovement();
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => StopMovement();

    /// <summary>A request id that no other fighter's request has.</summary>
    public static int GetFollowPathId() => ++App.Current.One<RequestIds>().Last;

    /// <summary>The length of a path on the ground.</summary>
    public static float CalculatePathLength(List<Vector3>? path)
    {
        var length = 0f;
        for (var i = 1; i < path?.Count; i++)
            length += MaldrekUtilities.ZeroYDistance(path[i - 1], path[i]);
        return length;
    }

    /// <summary>The path is copied, so the caller may use his list again.</summary>
    public void StartMovement(List<Vector3>? path, float speed, bool rotateToMovementDirection, int id, float rotationSpeed)
    {
        if (path is null)
        {
            Log.Error("StartMovement requires correct path.", this);
            return;
        }

        StopMovement();
        SetSpeed(speed);
        SetTurning(rotateToMovementDirection, rotationSpeed);
        _corners.Clear();
        _corners.AddRange(path);
        _path = _corners;
        _followPathId = id;
        TotalDistance = CalculatePathLength(path);
        _distanceTraveled = 0;
        _framesWithoutMovement = 0;
        _targetPositionIndex = path.Count > 1 && DistanceTo(path[0]) < AlreadyThereDistance ? 1 : 0;

        // A path that follows another at speed takes up the start curve where that speed lies.
        Enter(Phase.Starting, speed > 0 ? _currentSpeed / speed * _movementSettings.AutoMoveStartAcceleration.LastTime : 0);
    }

    public virtual void StopMovement()
    {
        if (_path is null)
            return;
        _path = null;
        TotalDistance = _distanceTraveled = 0;
        _movementController.SetMotion(Vector3.Zero);
        Post(new FollowPathCancelledEvent(SceneObject.Id, _followPathId));
    }

    public virtual void SetSpeed(float speed) => TargetSpeed = speed;

    public void ModifyPathDestination(Vector3 destination)
    {
        if (_path is not { Count: > 0 })
            return;
        _path[^1] = destination;
        TotalDistance = CalculatePathLength(_path);
    }

    public void OverrideRotateToMovementDirection(bool value) => _rotateToMovementDirectionOverride = value;

    public void ClearOverrideRotateToMovementDirection() => _rotateToMovementDirectionOverride = null;

    protected override void OnCreated() => _movementController = SceneObject.Need<PlayerMovementController>();

    // A paused match moves nobody, which must not count as a stall.
    void IFrameStep.FrameStep()
    {
        if (SteeredHere && Time.Delta > 0)
            Update();
    }

    protected virtual void Update()
    {
        var moved = SceneObject.Position - _lastPosition;
        _lastPosition = SceneObject.Position;
        if (_path is null)
            _currentSpeed = moved.Length();
        if (_path is not { } path || _targetPositionIndex >= path.Count)
            return;

        _distanceTraveled += moved.Flat.Length();
        Accelerate();
        var target = Steer(path);
        if (RotatesToMovementDirection)
            CharacterContainer.SmoothRotate(target, RotationSpeed);
        Post(new PlayerPathFollowUpdateEvent(SceneObject.Id, _distanceTraveled, TotalDistance, _targetPositionIndex, _followPathId));

        var stalled = moved.Length() <= MathF.Max(StallDistance, StallSpeedShare * _currentSpeed * Time.Delta);
        _framesWithoutMovement = stalled ? _framesWithoutMovement + 1 : 0;
        if (_framesWithoutMovement >= StallFrames)
            StopMovement();
    }

    protected void SetTurning(bool rotateToMovementDirection, float rotationSpeed) =>
        (_rotateToMovementDirection, RotationSpeed) = (rotateToMovementDirection, rotationSpeed);

    void Accelerate()
    {
        _currentSpeed = _phase switch
        {
            Phase.Starting => MathF.Min(1, _movementSettings.AutoMoveStartAcceleration.Evaluate(_phaseTime)) * TargetSpeed,
            Phase.Ending => _movementSettings.AutoMoveEndAcceleration.Evaluate(_phaseTime) * TargetSpeed,
            _ => float.Lerp(_currentSpeed, TargetSpeed, MathF.Min(1, 2 * Time.Delta)),
        };
        _phaseTime += Time.Delta;
        if (_phase == Phase.Starting && _currentSpeed >= TargetSpeed)
            Enter(Phase.Cruising);
    }

    /// <summary>Returns the point that the fighter is heading for.</summary>
    Vector3 Steer(List<Vector3> path)
    {
        var target = path[_targetPositionIndex];
        _movementController.SetMotion(MaldrekUtilities.ZeroYDirection(SceneObject.Position, target) * _currentSpeed);
        if (_phase == Phase.Cruising && DistanceTo(path[^1]) <= _movementSettings.DistanceToEndAcceleration)
            Enter(Phase.Ending);
        if (DistanceTo(target) > _currentSpeed * Time.Delta)
            return target;
        if (_targetPositionIndex < path.Count - 1)
            return path[++_targetPositionIndex];

        Arrive(target);
        return target;
    }

    // The requester may start its next path inside the event, so nothing of this path is touched after it.
    void Arrive(Vector3 end)
    {
        _distanceTraveled += DistanceTo(end);
        _movementController.SetMotion(Vector3.Zero);
        _movementController.Move((end - SceneObject.Position).Flat, applyDeltaTime: false);
        _path = null;
        Post(new PlayerReachedPositionEvent(SceneObject.Id, 1, end, _followPathId));
    }

    void Enter(Phase phase, float time = 0) => (_phase, _phaseTime) = (phase, time);

    float DistanceTo(Vector3 point) => MaldrekUtilities.ZeroYDistance(SceneObject.Position, point);

    sealed class RequestIds
    {
        public int Last { get; set; } = int.MinValue;
    }
}
