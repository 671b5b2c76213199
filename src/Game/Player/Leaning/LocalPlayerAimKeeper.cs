using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>
/// Knows what a person at a cover aims at, and keeps his crosshair on it while his cover or his camera, and not he himself, shifts the view.
/// </summary>
public sealed class LocalPlayerAimKeeper : SteeredComponent, ILateStep
{
    /// <summary>In a frame. Beyond it he was put somewhere else.</summary>
    const float LongestStep = 1;

    /// <summary>Ahead of the pivot. To stay on whoever stands nearer, or even behind it, the view would have to spin round.</summary>
    const float NearestAim = 1.5f;

    /// <summary>In degrees, from where he last aimed at somebody whom his cover hides now. Beyond it he means something else.</summary>
    const float WidestMiss = 5;

    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    PlayerStance _playerStance = null!;
    PlayerMovementController _movementController = null!;
    PlayerCoverCornerSnapping _coverCornerSnapping = null!;
    PlayerLeanOutController _leanOutController = null!;
    ObstacleDetection _obstacleDetection = null!;
    LocalPlayerShootingController _shootingController = null!;

    // Whom he aimed at when the view began to shift, or when he last turned it since.
    Vector3? _aimedAt;
    bool _sought;

    /// <summary>Where he last aimed at somebody from here.</summary>
    Vector3? _seen;

    /// <summary>From the pivot to the right, where the line of sight passes it.</summary>
    float _side;

    // As the last frame left them.
    Vector3 _place, _pivot;
    float _yaw, _leanOut;
    bool _rests;

    /// <summary>The camera's pivot, whose yaw is the player's look direction.</summary>
    public required SceneObject CameraContainer { private get; init; }

    /// <summary>Whether his own high cover would stop his shots, but he is about to come out of it.</summary>
    public bool ComesOut => NavigationManager.IsPhysical && !IsOut && !MovesHimself
        && _playerStance.CurrentStance.Has(Stance.StandingInCover | Stance.CanLeanOut) && IsOwnCover(Look(Sight()));

    bool IsOut => _rests && _coverCornerSnapping is { MovedToCorner: true, MovingToCornerOrCenter: false };

    bool MovesHimself => _movementController.Moving || _playerStance.CurrentStance.HasAny(Stance.AnySlide | Stance.Dodging);

    // In the open the camera hardly moves, and to answer its way round the walls would shake the view.
    bool Shifts => _coverCornerSnapping.MovingToCornerOrCenter
        || (_playerStance.IsInCover() && (_leanOutController.Leaning || _playerStance.Aiming));

    /// <summary>Whether he has a fighter under his crosshair whom he could not see from another place.</summary>
    public bool WouldLoseTarget(Vector3 place)
    {
        var (eye, way) = Sight();
        var hit = Look((eye, way));
        if (!IsFighter(hit))
            return false;

        var there = place + eye - _pivot - Vector3.Project(eye - _pivot, way);
        return !IsFighter(Look((there, hit.Point - there)));
    }

    protected override void OnCreated()
    {
        _playerStance = SceneObject.Need<PlayerStance>();
        _movementController = SceneObject.Need<PlayerMovementController>();
        _coverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
        _leanOutController = SceneObject.Need<PlayerLeanOutController>();
        _obstacleDetection = SceneObject.Need<ObstacleDetection>();
        _shootingController = SceneObject.Need<LocalPlayerShootingController>();
    }

    // The pivot has moved with the body by now, but the camera is still where he aimed from.
    void ILateStep.LateStep()
    {
        if (!SteeredHere)
            return;

        var step = Vector3.Distance(SceneObject.Position, _place);
        if ((step > 0 && MovesHimself) || step > LongestStep)
            (_aimedAt, _sought, _seen) = (null, false, null);
        else
            KeepAim();

        _rests = CameraContainer.Position == _pivot;
        (_place, _pivot) = (SceneObject.Position, CameraContainer.Position);
        (_yaw, _leanOut) = (CameraContainer.Angles.Y, _leanOutController.CurrentLeanOut);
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
        var (eye, way) = Sight();
        var hit = Look((eye, way));
        if (IsFighter(hit))
            _seen = hit.Point;
        else if (!IsOwnCover(hit) || _seen is not { } last || Vector3.Angle(way, last - eye) > WidestMiss)
            return null;

        // Whom his own cover hides is as far away as when he last saw him.
        _side = Vector3.Dot(eye - _pivot, CameraContainer.Right);
        var aim = eye + way * Vector3.Distance(eye, _seen.Value);
        return Vector3.Dot(aim - _pivot, CameraContainer.Forward) >= NearestAim ? aim : null;
    }

    void Face(Vector3 aim)
    {
        // At rest it must not answer to the camera, which gives way to walls as the view turns.
        if (_camera.Blend < 1 || _leanOutController.CurrentLeanOut != _leanOut)
            _side = Vector3.Dot(_camera.SceneObject.Position - _pivot, _camera.SceneObject.Right);

        var way = (aim - CameraContainer.Position).Flat;
        var beside = float.RadiansToDegrees(MathF.Asin(Math.Clamp(_side / way.Length(), -1, 1)));
        CameraContainer.Angles = CameraContainer.Angles with { Y = way.Yaw - beside };
    }

    /// <summary>The ray through the crosshair. A finger has turned the pivot alone, the mouse also the camera.</summary>
    (Vector3 Eye, Vector3 Way) Sight()
    {
        var turn = Quaternion.Euler(0, Maths.DeltaAngle(_camera.SceneObject.Angles.Y, CameraContainer.Angles.Y), 0);
        var (eye, way) = _camera.Ray(_shootingController.CrosshairPosition);
        return (_pivot + turn * (eye - _pivot), turn * way);
    }

    Hit Look((Vector3 Eye, Vector3 Way) sight) =>
        Physics.Cast(sight.Eye, sight.Way, Ballistics.Range, _shootingController._ignoreSelfShootRaycastMask);

    bool IsOwnCover(in Hit hit) => hit.Found && hit.Collider == _obstacleDetection.ObstacleCollider;

    static bool IsFighter(in Hit hit) => hit.Collider?.SceneObject.Root.Tag == Tags.Player;
}
