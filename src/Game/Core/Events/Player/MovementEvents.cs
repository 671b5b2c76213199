namespace Zarvel.Game.Core;

/// <summary>Ask the local slide controller to slide to a cover target.</summary>
public readonly record struct RequestSlideEvent(CoverMoveData MoveData);

public readonly record struct DebugMovementEvent(Vector2 Movement);

/// <summary>A character's dodge ended (reached or cancelled).</summary>
public readonly record struct DodgeEndedEvent(int SceneObjectId);

public readonly record struct DodgeStartedEvent(int SceneObjectId);

public readonly record struct FollowPathCancelledEvent(int SceneObjectId, int RequestId);

/// <summary>Ask a character's path follower to move along a path; carries a request id.</summary>
public readonly record struct FollowPathEvent(
    int SceneObjectId,
    List<Vector3>? Path,
    float Speed,
    bool RotateToMovementDirection,
    int RequestId);

/// <summary>Change the destination of the local path being followed.</summary>
public readonly record struct ModifyPathDestinationEvent(Vector3 Destination);

/// <summary>Move the local player to a position with a facing.</summary>
public readonly record struct MoveToPositionEvent(float Direction, Vector3 TargetPosition);

/// <summary>
/// A movement swipe in a joystick direction: classified front/right/left/back and turned into a dodge or a slide to cover.
/// </summary>
public readonly record struct MovementSwipeEvent(Vector2 JoystickDirection);

public readonly record struct PathInterruptedEvent;

public readonly record struct PlayerPathFollowUpdateEvent(
    int SceneObjectId,
    float DistanceTraveled,
    float TotalLength,
    int PathSegmentIndex,
    int RequestId);

/// <summary>A character reached the end of a followed path (request id).</summary>
public readonly record struct PlayerReachedPositionEvent(int SceneObjectId, float Direction, Vector3 TargetPosition, int RequestId);

public readonly record struct SetCamerPositionEvent(Vector3 Position);

/// <summary>Normalised remaining time of the slide combo window.</summary>
public readonly record struct SlideComboTimerUpdatedEvent(float TimerValueNormalized);

public readonly record struct SlideMovementUpdatedEvent(
    int SceneObjectId,
    Vector3 CurrentPosition,
    CoverMoveData Destination,
    IReadOnlyList<CoverMoveData> Combo,
    int ShoulderDirection,
    Vector3 LookDirection);

public readonly record struct SlideStartedEvent(
    int SceneObjectId,
    CoverMoveData MoveDestination,
    bool NoEnergySlide,
    ObstacleData ObstacleData,
    int SlideId,
    bool ComboActivated);

public readonly record struct SlideStoppedEvent(int SceneObjectId);

public readonly record struct SlideUpdatedEvent(int SceneObjectId, bool Running);

/// <summary>Slide and combo energy: current and maximum of each.</summary>
public readonly record struct SlidesEnergyUpdatedEvent(
    float CurrentEnergy,
    float MaxEnergy,
    float CurrentComboEnergy,
    float MaxComboEnergy);

/// <summary>Normalised character rotation speed from the movement stick, read by the aim panel.</summary>
public readonly record struct SprintPerkRotateCharacterEvent(float RotationSpeedNormalized);

/// <summary>The local player began free running with the joystick.</summary>
public readonly record struct StartedFreeRunEvent;

public readonly record struct StopJoystickMovementEvent;

public readonly record struct StoppedFreeRunEvent;
