namespace Zarvel.Game.Player;

/// <summary>Keeps a person's crosshair on whom he aims at while his cover or his camera, and not he himself, shifts the view.</summary>
public sealed class LocalPlayerAimKeeper : SteeredComponent, ILateStep
{
    /// <summary>In a frame. Beyond it he was put somewhere else.</summary>
    const float LongestStep = 1;

    /// <summary>Ahead of the pivot. To stay on whoever stands nearer, or even behind it, the view would have to spin round.</summary>
    const float NearestAim = 1.5f;

    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    PlayerStance _playerStance = null!;
    PlayerCoverCornerSnapping _coverCornerSnapping = null!;
    PlayerLeanOutController _leanOutController = null!;
    LocalPlayerSight _sight = null!;
    AimedTarget _target = null!;

    // Where he aimed when the view began to shift, or when he last turned it since. None if that was at nobody, or is not known yet.
    Vector3? _aimedAt;
    bool _isAimKnown;

    /// <summary>From the pivot to the right, where the line of sight passes it.</summary>
    float _side;

    // As the last frame left them.
    Vector3 _place;
    float _yaw, _leanOut;

    /// <summary>The camera's pivot, whose yaw is the player's look direction.</summary>
    public required SceneObject CameraContainer { private get; init; }

    // In the open the camera hardly moves, and to answer its way round the walls would shake the view.
    bool Shifts => _coverCornerSnapping.MovingToCornerOrCenter
        || (_playerStance.IsInCover() && (_leanOutController.Leaning || _playerStance.Aiming));

    protected override void OnCreated()
    {
        _playerStance = SceneObject.Need<PlayerStance>();
        _coverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
        _leanOutController = SceneObject.Need<PlayerLeanOutController>();
        _sight = SceneObject.Need<LocalPlayerSight>();
        _target = new(_sight, SceneObject.Need<PlayerTeamController>());
    }

    // The pivot has moved with the body by now, but the camera is still where he aimed from.
    void ILateStep.LateStep()
    {
        if (!SteeredHere)
            return;

        var step = Vector3.Distance(SceneObject.Position, _place);
        if ((step > 0 && _sight.MovesHimself) || step > LongestStep)
        {
            LetGo();
            _target.Forget();
        }
        else
        {
            KeepAim();
        }

        (_place, _yaw, _leanOut) = (SceneObject.Position, CameraContainer.Angles.Y, _leanOutController.CurrentLeanOut);
    }

    void KeepAim()
    {
        var hasTurned = CameraContainer.Angles.Y != _yaw;
        if (hasTurned || (!Shifts && _camera.Blend == 1))
            LetGo();

        // Only once, or the view would stick to whoever passes under the crosshair.
        if (Shifts && !_isAimKnown)
            (_isAimKnown, _aimedAt) = (true, FindAim());
        if (_aimedAt is { } aim)
            Face(aim);
    }

    void LetGo() => (_isAimKnown, _aimedAt) = (false, null);

    Vector3? FindAim()
    {
        var (eye, way) = _sight.Line();
        if (_target.Find(eye, way) is not { } target)
            return null;

        // Only how far away he is comes from that place: the way there is where the player points.
        _side = Vector3.Dot(eye - _sight.Pivot, CameraContainer.Right);
        var aim = eye + way * Vector3.Distance(eye, target);
        return Vector3.Dot(aim - _sight.Pivot, CameraContainer.Forward) >= NearestAim ? aim : null;
    }

    void Face(Vector3 aim)
    {
        // At rest it must not answer to the camera, which gives way to walls as the view turns.
        if (_camera.Blend < 1 || _leanOutController.CurrentLeanOut != _leanOut)
            _side = Vector3.Dot(_camera.SceneObject.Position - _sight.Pivot, _camera.SceneObject.Right);

        var way = (aim - CameraContainer.Position).Flat;
        var beside = float.RadiansToDegrees(MathF.Asin(Math.Clamp(_side / way.Length(), -1, 1)));
        var angles = CameraContainer.Angles with { Y = way.Yaw - beside };

        // To follow somebody right behind his cover any further, he would let go of it and stand at its corner.
        if (_target.IsHidden && _playerStance.CurrentStance.Has(PlayerStance.Stance.LookingAtObstacle)
            && !_playerStance.IsTowardsObstacle(Quaternion.Euler(angles) * Vector3.Forward))
            return;

        CameraContainer.Angles = angles;
    }
}
