using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Knows what a person has under his crosshair, and whether he must first come out of his cover to hit it.</summary>
public sealed class LocalPlayerSight : SteeredComponent, ILateStep
{
    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    PlayerStance _playerStance = null!;
    PlayerMovementController _movementController = null!;
    PlayerCoverCornerSnapping _coverCornerSnapping = null!;
    ObstacleDetection _obstacleDetection = null!;
    LocalPlayerShootingController _shootingController = null!;
    bool _rests;

    /// <summary>The camera's pivot, whose yaw is the player's look direction.</summary>
    public required SceneObject CameraContainer { private get; init; }

    /// <summary>Where the pivot was when the camera last followed it.</summary>
    public Vector3 Pivot { get; private set; }

    /// <summary>Whether his own high cover would stop his shots, or hides him from his target, but he is about to come out.</summary>
    public bool ComesOut => NavigationManager.IsPhysical && !IsOut && !MovesHimself
        && _playerStance.CurrentStance.Has(Stance.HighObstacle)
        && (_playerStance.IsInCover() ? IsOwnCover(Look(Line())) : IsHiddenFromTarget());

    /// <summary>Whether he is still out of his high cover after a shot.</summary>
    public bool HasComeOut => _playerStance.ShowsHimself && _playerStance.CurrentStance.Has(Stance.StandingInCover);

    public bool MovesHimself => _movementController.Moving || _playerStance.CurrentStance.HasAny(Stance.AnySlide | Stance.Dodging);

    bool IsOut => _rests && _coverCornerSnapping is { MovedToCorner: true, MovingToCornerOrCenter: false };

    /// <summary>Whether he has a fighter under his crosshair whom he could not see from another place.</summary>
    public bool WouldLoseTarget(Vector3 place)
    {
        var (eye, way) = Line();
        var hit = Look((eye, way));
        if (!IsFighter(hit))
            return false;

        var there = place + eye - Pivot - Vector3.Project(eye - Pivot, way);
        return !IsFighter(Look((there, hit.Point - there)));
    }

    /// <summary>Whether he sees a fighter past his own cover who could not hit him behind it.</summary>
    public bool IsHiddenFromTarget()
    {
        var hit = Look(Line());
        var body = Pivot with { Y = hit.Point.Y };
        return IsFighter(hit) && IsOwnCover(Look((body, hit.Point - body)));
    }

    /// <summary>The ray through the crosshair. A finger has turned the pivot alone, the mouse also the camera.</summary>
    public (Vector3 Eye, Vector3 Way) Line()
    {
        var turn = Quaternion.Euler(0, Maths.DeltaAngle(_camera.SceneObject.Angles.Y, CameraContainer.Angles.Y), 0);
        var (eye, way) = _camera.Ray(_shootingController.CrosshairPosition);
        return (Pivot + turn * (eye - Pivot), turn * way);
    }

    public Hit Look((Vector3 Eye, Vector3 Way) line) =>
        Physics.Cast(line.Eye, line.Way, Ballistics.Range, _shootingController._ignoreSelfShootRaycastMask);

    public bool IsOwnCover(in Hit hit) => hit.Found && hit.Collider == _obstacleDetection.ObstacleCollider;

    public static bool IsFighter(in Hit hit) => hit.Collider?.SceneObject.Root.Tag == Tags.Player;

    protected override void OnCreated()
    {
        _playerStance = SceneObject.Need<PlayerStance>();
        _movementController = SceneObject.Need<PlayerMovementController>();
        _coverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
        _obstacleDetection = SceneObject.Need<ObstacleDetection>();
        _shootingController = SceneObject.Need<LocalPlayerShootingController>();
    }

    // The camera follows later in the frame.
    void ILateStep.LateStep()
    {
        if (SteeredHere)
            (_rests, Pivot) = (CameraContainer.Position == Pivot, CameraContainer.Position);
    }
}
