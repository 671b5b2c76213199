namespace Zarvel.Game.Core;

/// <summary>Request to put the camera on a given shoulder side.</summary>
public readonly record struct ChangeShoulderRequestEvent(int Direction);

/// <summary>Request to the input panels to apply a normalised lean-out.</summary>
public readonly record struct RequestLeanOutInputEvent(float LeanOutNormalized);

/// <summary>Block joystick movement while sliding.</summary>
public readonly record struct BlockMovementDuringSlideEvent;

/// <summary>Camera joystick input from the camera panel.</summary>
public readonly record struct CameraInputEvent(Vector2 Input);

/// <summary>A button of the classic control scheme was enabled or disabled.</summary>
public readonly record struct ClassicNavigationButtonStatusChangedEvent(ClassicNavigationButtonType ButtonType, bool Active);

public readonly record struct DebugFingerUpEvent(Finger Touch);

/// <summary>Spectator look input: pointer delta and frame time.</summary>
public readonly record struct LookEvent(Vector2 PositionDelta, float DeltaTime);

public readonly record struct MoveJoystick(string JoystickId, Vector2 Value, bool IsPointerDown);

public readonly record struct MovePointerEvent(Vector2 Movement);

/// <summary>The control scheme changed.</summary>
public readonly record struct NavigationTypeChangedEvent(NavigationType NavigationType);

/// <summary>Set the local lean-out amount from drag input.</summary>
public readonly record struct SetDragLeanOutEvent(float LeanOut);

public readonly record struct StartAcceptingJoystickMovementEvent(Finger RegisterFinger);

/// <summary>A downward swipe on the camera panel (hide).</summary>
public readonly record struct SwipeDownHideEvent;

/// <summary>An up-left swipe on the camera panel (lean out left).</summary>
public readonly record struct SwipeLeftLeanOutEvent;

/// <summary>An up-right swipe on the camera panel (lean out right).</summary>
public readonly record struct SwipeRightLeanOutEvent;
