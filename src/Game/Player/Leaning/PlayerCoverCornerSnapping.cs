using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Walks a fighter who leans out of a high cover to its corner, and back to the middle when he stops.</summary>
public abstract class PlayerCoverCornerSnapping : SteeredComponent, IFrameStep
{
    const float ReleasedLeanOut = 0.01f;

    [Inject] MovementSettingsSO _movementSettings = null!;
    [Inject] CoverSearchSettingsSO _coverSearchSettings = null!;

    PlayerMovementController _movementController = null!;
    PlayerLeanOutController _playerLeanOutController = null!;
    PlayerStance _playerStance = null!;
    LocalPlayerThrower? _thrower;
    NavMeshPathfinding? _pathfinder;
    readonly List<Vector3> _path = [];
    int _followPathRequestId;

    public bool MovingToCornerOrCenter { get; private set; }

    /// <summary>Set from the wish to lean out until its release, also when no corner was in reach.</summary>
    public bool MovedToCorner { get; private set; }

    [Subscribe]
    public void OnPlayerReachedPosition(PlayerReachedPositionEvent e) => EndWalkIfOwn(e.SceneObjectId, e.RequestId);

    [Subscribe]
    public void OnFollowPathCancelled(FollowPathCancelledEvent e) => EndWalkIfOwn(e.SceneObjectId, e.RequestId);

    [Subscribe]
    public void OnSlideStartedEvent(SlideStartedEvent e) => MovedToCorner &= !IsOwn(e.SceneObjectId);

    public CoverCorner GetTargetCorner() =>
        _playerStance.ObstacleCoverFace.GetCorner(_playerStance.LeanOutDirection < 0 ? CoverSide.Left : CoverSide.Right);

    public void TryMoveToCorner()
    {
        if (PlaceAtCorner() is { } place)
            WalkTo(place);
    }

    public virtual void TryMoveToCenter()
    {
        var centre = _playerStance.ObstacleCoverFace.Center;
        if (CanSnap() && Vector3.Distance(SceneObject.Position, centre) <= _movementSettings.CenterSnappingDistance)
            WalkTo(centre);
    }

    public bool LowThrowWhileStandingInCover() =>
        _thrower is { IsActive: true, ThrowInfo.ThrowType: ThrowType.Low } && _playerStance.CurrentStance.Has(Stance.StandingInCover);

    protected override void OnCreated()
    {
        _movementController = SceneObject.Need<PlayerMovementController>();
        _playerLeanOutController = SceneObject.Need<PlayerLeanOutController>();
        _playerStance = SceneObject.Need<PlayerStance>();
        _thrower = Get<LocalPlayerThrower>();
    }

    protected override void OnSteeringStarted() => _pathfinder = Scenes.Find<NavMeshPathfinding>();

    void IFrameStep.FrameStep()
    {
        if (SteeredHere && !MaldrekUtilities.IsSliding(_playerStance.CurrentStance))
            UpdateSnapping();
    }

    protected virtual bool CanSnap()
    {
        var stance = _playerStance.CurrentStance;
        return _playerStance.HasCover && (stance & StanceBits.Postures) == Stance.Standing && !MaldrekUtilities.IsSliding(stance);
    }

    /// <summary>Where he would lean out; none without a corner in reach.</summary>
    protected Vector3? PlaceAtCorner()
    {
        var corner = GetTargetCorner();
        if (!CanSnap() || !corner.Active
            || Vector3.Distance(SceneObject.Position, corner.Position) > _movementSettings.CornerSnappingDistance)
            return null;
        var offset = new Vector3(GetCornerMoveOffset(), 0, _movementController.CharacterControllerRadius);
        return corner.GetPositionWithOutsideOffset(offset, applyBaseOffset: true);
    }

    protected virtual bool WantsOut() => _playerLeanOutController.DragLeanOutExceededSnapToCornerValue()
        || (_playerStance.Aiming && LowThrowWhileStandingInCover());

    protected virtual void LeanOut() => TryMoveToCorner();

    protected virtual float GetCornerMoveOffset() => _coverSearchSettings.CornerMoveOffset;

    void UpdateSnapping()
    {
        if (MovedToCorner)
        {
            MovedToCorner = _playerLeanOutController.DragLeanOut >= ReleasedLeanOut || _playerStance.StaysOut;
            if (!MovedToCorner && _playerStance.CurrentStance.Has(Stance.StandingInCover))
                TryMoveToCenter();
        }
        else if (WantsOut())
        {
            MovedToCorner = true;
            LeanOut();
        }
    }

    void WalkTo(Vector3 point)
    {
        if (_pathfinder?.FindPath(SceneObject.Position, point, _path) != true || _path.Count == 0)
            return;

        var speed = _movementController.MoveSpeedParameters.SprintSpeed.Default();
        Post(new FollowPathEvent(SceneObject.Id, _path, speed, RotateToMovementDirection: false, GetFollowPathRequestId()));
        MovingToCornerOrCenter = true;
    }

    int GetFollowPathRequestId() => _followPathRequestId = PlayerPathFollower.GetFollowPathId();

    void EndWalkIfOwn(int sceneObjectId, int requestId)
    {
        if (IsOwn(sceneObjectId) && requestId == _followPathRequestId)
            MovingToCornerOrCenter = false;
    }
}
