namespace Zarvel.Game.Player;

/// <summary>A short, fast step along the camera's axes that stops at a wall.</summary>
public sealed class PlayerDodgesController : SteeredComponent
{
    [Inject] DodgeSettingsSO _dodgeSettings = null!;

    int _followPathRequestId;

    public required SceneObject CameraContainer { private get; init; }
    public required LayerMask WallsMask { private get; init; }

    [Subscribe]
    public void OnPlayerReachedPosition(PlayerReachedPositionEvent e) => EndIfOwn(e.SceneObjectId, e.RequestId);

    [Subscribe]
    public void OnFollowPathCancelled(FollowPathCancelledEvent e) => EndIfOwn(e.SceneObjectId, e.RequestId);

    public void Dodge(SwipeDirection direction)
    {
        var way = direction switch
        {
            SwipeDirection.Up => CameraContainer.Forward,
            SwipeDirection.Right => CameraContainer.Right,
            SwipeDirection.Left => -CameraContainer.Right,
            _ => -CameraContainer.Forward,
        };
        var wall = Physics.Cast(SceneObject.Position, way, _dodgeSettings.DodgeDistance, WallsMask);
        var target = NavMeshPathfinding.SamplePosition(wall.Found ? wall.Point : SceneObject.Position + way * _dodgeSettings.DodgeDistance);
        _followPathRequestId = PlayerPathFollower.GetFollowPathId();
        Post(new FollowPathEvent(SceneObject.Id, [target], _dodgeSettings.DodgeMoveSpeed, false, _followPathRequestId));
        Post(new DodgeStartedEvent(SceneObject.Id));
    }

    void EndIfOwn(int sceneObjectId, int requestId)
    {
        if (IsOwn(sceneObjectId) && requestId == _followPathRequestId)
            Post(new DodgeEndedEvent(SceneObject.Id));
    }
}
