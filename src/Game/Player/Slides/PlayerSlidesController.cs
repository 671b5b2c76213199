namespace Zarvel.Game.Player;

/// <summary>Carries the fighter to a cover or into the open: he runs the first part of the way and slides or rolls the rest.</summary>
public abstract class PlayerSlidesController : SteeredComponent, IFrameStep
{
    [Inject] SlidesSettingsSO _slidesSettings = null!;

    readonly List<CoverMoveData> _combo = [];
    readonly List<Vector3> _foundPath = [];
    readonly ObstacleData _slidePositionObstacleData = new();
    ComboWindow _comboWindow = null!;
    PlayerStance _playerStance = null!;
    PerkManager? _perkManager;
    NavMeshPathfinding? _pathfinder;
    CoverMoveData _currentMove;
    float _runningDistance;
    int _slideRequestId;
    int _comboMoveId;
    bool _slideInProgress;
    bool _comboBroken;
    bool _comboEnabled = true;

    public required SceneObject CameraContainer { protected get; init; }

    public float SlideSpeed { get; private set; }

    /// <summary>Of the obstacle at the end of the last slide; 0 without one.</summary>
    public float DestinationHeight => _slidePositionObstacleData.Height;

    protected ObstacleDetection ObstacleDetection { get; private set; } = null!;

    bool HasComboPerk => _perkManager is not null && (_perkManager.EquippedPerks & Perk.Combo) != 0;

    [Subscribe]
    public void OnFollowPath(FollowPathEvent e) => _slideInProgress |= IsOwnSlide(e.SceneObjectId, e.RequestId);

    [Subscribe]
    public void OnPlayerPathFollowUpdateEvent(PlayerPathFollowUpdateEvent e)
    {
        if (_slideInProgress && IsOwnSlide(e.SceneObjectId, e.RequestId))
            Post(new SlideUpdatedEvent(SceneObject.Id, Running: e.DistanceTraveled <= _runningDistance));
    }

    [Subscribe]
    public void OnMoveCompleted(PlayerReachedPositionEvent e)
    {
        if (!IsOwnSlide(e.SceneObjectId, e.RequestId))
            return;

        _slideInProgress = false;
        BroadcastSlideMovementUpdatedEvent();
        if (_combo.Count > 0)
        {
            var next = _combo[0];
            _combo.RemoveAt(0);
            _comboMoveId++;
            TryDoSlide(next);
        }

        if (!_slideInProgress)
            SlideStopped();
    }

    [Subscribe]
    public void OnFollowPathCancelled(FollowPathCancelledEvent e)
    {
        if (IsOwn(e.SceneObjectId))
            CancelSlide();
    }

    /// <summary>Starts the move, or queues it behind the one that is under way.</summary>
    public void TryDoSlide(CoverMoveData destination)
    {
        if (_slideInProgress ? TryQueue(destination) : TryStart(destination))
            BroadcastSlideMovementUpdatedEvent();
    }

    public void CancelSlide()
    {
        if (!_slideInProgress)
            return;
        _slideInProgress = false;
        _combo.Clear();
        _currentMove = _currentMove.MakeNull();
        BroadcastSlideMovementUpdatedEvent();
        SlideStopped();
    }

    public void SetComboEnabled(bool enabled) => _comboEnabled = enabled;

    /// <summary>Anybody may queue one move; with the perk and an open window any number, until one of them is a roll.</summary>
    public bool CanUseCombo()
    {
        if (!_comboEnabled || (HasComboPerk && _comboBroken))
            return false;
        return (HasComboPerk && _comboWindow.TryActivate()) || _combo.Count == 0;
    }

    public float ComboAdditionalSlideDistance() =>
        HasComboPerk ? _slidesSettings.ComboSlideDistanceIncrement * (_comboMoveId + _combo.Count) : 0;

    /// <summary>Slides cost no energy, so the short one of a tired fighter never comes up.</summary>
    public bool CanUseFullSlide() => true;

    public float GetSlideSpeed() =>
        _slidesSettings.BaseSlideSpeed + (HasComboPerk ? _slidesSettings.ComboSlideSpeedIncrement * _comboMoveId : 0);

    /// <summary>How much of the path is run. Nobody slides round a corner, so of a bent path at most the last piece is slid.</summary>
    public float GetRunDistance(List<Vector3> path)
    {
        var length = PlayerPathFollower.CalculatePathLength(path);
        var run = MathF.Max(_slidesSettings.MinRunDistance, length - _slidesSettings.MaxSlideDistance);
        if (path.Count <= 2)
            return run;

        var lastPiece = Vector3.Distance(path[^2], path[^1]);
        run = MathF.Max(run, Vector3.Distance(path[0], path[1]));
        return lastPiece > _slidesSettings.MinSlideDistance ? MathF.Max(run, length - lastPiece) : run;
    }

    protected override void OnCreated()
    {
        _comboWindow = new ComboWindow(_slidesSettings);
        _playerStance = SceneObject.Need<PlayerStance>();
        ObstacleDetection = SceneObject.Need<ObstacleDetection>();
        _perkManager = Get<PerkManager>();
    }

    protected override void OnSteeringStarted() => _pathfinder = Scenes.Find<NavMeshPathfinding>();

    protected override void OnStarted() => Post(new SlideComboTimerUpdatedEvent(1));

    void IFrameStep.FrameStep()
    {
        if (SteeredHere && HasComboPerk)
            _comboWindow.Update();
    }

    bool IsOwnSlide(int sceneObjectId, int requestId) => IsOwn(sceneObjectId) && requestId == _slideRequestId;

    bool TryQueue(CoverMoveData move)
    {
        if (!CanUseCombo())
            return false;
        _combo.Add(move);
        _comboBroken |= !MaldrekUtilities.IsFullSlide(move.MoveType);
        return true;
    }

    bool TryStart(CoverMoveData move)
    {
        if (FindPath(move.Destination) is not { } path)
            return false;

        _currentMove = move with { Destination = path[^1] };
        SlideSpeed = GetSlideSpeed();
        _runningDistance = GetRunDistance(path);
        _slideRequestId = PlayerPathFollower.GetFollowPathId();
        Post(new FollowPathEvent(SceneObject.Id, path, SlideSpeed, RotateToMovementDirection: false, _slideRequestId));

        ObstacleDetection.GetClosestObstacle(_currentMove.Destination, _slidePositionObstacleData);
        _playerStance.OnSlideStarted(_currentMove, noEnergySlide: false);
        Post(new SlideStartedEvent(SceneObject.Id, _currentMove, false, _slidePositionObstacleData, _comboMoveId, _comboWindow.Activated));
        return true;
    }

    List<Vector3>? FindPath(Vector3 destination)
    {
        if (_pathfinder?.FindPath(SceneObject.Position, destination, _foundPath) != true)
        {
            Log.Info("Failed to find path");
            return null;
        }

        var length = Utilities.GetFullPathDistance(SceneObject.Position, _foundPath);
        if (length >= _slidesSettings.MaxPathLength)
        {
            Log.Info($"Path too long: {length}");
            return null;
        }

        return _foundPath;
    }

    // Moves that wait behind one that found no path lead on from where the fighter never got, so they go too.
    void SlideStopped()
    {
        _combo.Clear();
        _comboMoveId = 0;
        _comboBroken = false;
        Post(new SlideStoppedEvent(SceneObject.Id));
    }

    void BroadcastSlideMovementUpdatedEvent() => Post(new SlideMovementUpdatedEvent(
        SceneObject.Id, SceneObject.Position, _currentMove, _combo, _playerStance.LeanOutDirection, CameraContainer.Forward));
}
