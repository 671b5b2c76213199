namespace Zarvel.Game.Player;

/// <summary>Keeps a person's crosshair on whom he aims at while his cover or his camera, and not he himself, shifts the view.</summary>
public sealed class LocalPlayerAimKeeper : SteeredComponent, ILateStep
{
    /// <summary>In a frame. Beyond it he was put somewhere else.</summary>
    const float LongestStep = 1;

    /// <summary>Ahead of the pivot. To stay on whoever stands nearer, or even behind it, the view would have to spin round.</summary>
    const float NearestAim = 1.5f;

    /// <summary>In degrees, from whom his cover hides, or from where he last aimed at him. Beyond it he means something else.</summary>
    const float WidestMiss = 5;

    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    PlayerTeamController _teamController = null!;
    PlayerStance _playerStance = null!;
    PlayerCoverCornerSnapping _coverCornerSnapping = null!;
    PlayerLeanOutController _leanOutController = null!;
    LocalPlayerSight _sight = null!;

    // Whom he aimed at when the view began to shift, or when he last turned it since.
    Vector3? _aimedAt;
    bool _sought;

    // Whom he last aimed at from here, where, and whether his cover hid him by then.
    Collider? _target;
    Vector3 _seen;
    bool _hidden;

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
        _teamController = SceneObject.Need<PlayerTeamController>();
        _playerStance = SceneObject.Need<PlayerStance>();
        _coverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
        _leanOutController = SceneObject.Need<PlayerLeanOutController>();
        _sight = SceneObject.Need<LocalPlayerSight>();
    }

    // The pivot has moved with the body by now, but the camera is still where he aimed from.
    void ILateStep.LateStep()
    {
        if (!SteeredHere)
            return;

        var step = Vector3.Distance(SceneObject.Position, _place);
        if ((step > 0 && _sight.MovesHimself) || step > LongestStep)
            (_aimedAt, _sought, _target) = (null, false, null);
        else
            KeepAim();

        (_place, _yaw, _leanOut) = (SceneObject.Position, CameraContainer.Angles.Y, _leanOutController.CurrentLeanOut);
    }

    void KeepAim()
    {
        if (CameraContainer.Angles.Y != _yaw || (!Shifts && _camera.Blend == 1))
            (_aimedAt, _sought) = (null, false);

        // Only once, or the view would stick to whoever passes under the crosshair.
        if (Shifts && !_sought)
            (_aimedAt, _sought) = (FindAim(), true);
        if (_aimedAt is { } aim)
            Face(aim);
    }

    Vector3? FindAim()
    {
        var (eye, way) = _sight.Line();
        var hit = _sight.Look((eye, way));
        _hidden = !LocalPlayerSight.IsFighter(hit);
        if (!_hidden)
            (_target, _seen) = (hit.Collider, hit.Point);
        else if (!_sight.IsOwnCover(hit) || !_target.Exists())
            return null;
        else if (IsGivenAway(_target) && Means(_target.Bounds.Centre))
            _seen = _target.Bounds.Centre;
        else if (!Means(_seen))
            return null;

        // Only how far away he is comes from that place: the way there is where the player points.
        _side = Vector3.Dot(eye - _sight.Pivot, CameraContainer.Right);
        var aim = eye + way * Vector3.Distance(eye, _seen);
        return Vector3.Dot(aim - _sight.Pivot, CameraContainer.Forward) >= NearestAim ? aim : null;

        bool Means(Vector3 place) => Vector3.Angle(way, place - eye) <= WidestMiss;
    }

    /// <summary>Whether he can follow a hidden enemy, by the tag that shows while a team-mate sees him, or by a scan.</summary>
    bool IsGivenAway(Collider target) =>
        target.SceneObject.Root.Get<PlayerVisibilityComponent>() is { Visible: true } or { LocalVisibility: true } or { Scanned: true }
        && target.SceneObject.Root.Get<PlayerTeamController>() is { } fighter && fighter.IsEnemy(_teamController);

    void Face(Vector3 aim)
    {
        // At rest it must not answer to the camera, which gives way to walls as the view turns.
        if (_camera.Blend < 1 || _leanOutController.CurrentLeanOut != _leanOut)
            _side = Vector3.Dot(_camera.SceneObject.Position - _sight.Pivot, _camera.SceneObject.Right);

        var way = (aim - CameraContainer.Position).Flat;
        var beside = float.RadiansToDegrees(MathF.Asin(Math.Clamp(_side / way.Length(), -1, 1)));
        var angles = CameraContainer.Angles with { Y = way.Yaw - beside };

        // To follow somebody right behind his cover any further, he would let go of it and stand at its corner.
        if (_hidden && _playerStance.CurrentStance.Has(PlayerStance.Stance.LookingAtObstacle)
            && !_playerStance.IsTowardsObstacle(Quaternion.Euler(angles) * Vector3.Forward))
            return;

        CameraContainer.Angles = angles;
    }
}
