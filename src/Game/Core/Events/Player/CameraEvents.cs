namespace Zarvel.Game.Core;

public readonly record struct SwapShoulderRequestEvent;

/// <summary>The character's camera target (anchor) is known.</summary>
public readonly record struct CameraTargetSetEvent(PlayerCameraTarget CameraTarget);

/// <summary>The camera shoulder changed to a side (direction).</summary>
public readonly record struct ChangeShoulderEvent(int Direction);

/// <summary>The local camera switched between first and third person.</summary>
public readonly record struct PlayerCameraModeChangedEvent(bool UsingFppCamera);

/// <summary>Turn the camera to an angle in degrees.</summary>
public readonly record struct RotateCameraToEvent(float Degrees);

/// <summary>
/// Hand the local character's animator to the camera-state controller; posted when the local player gains authority and
/// whenever the local character's animator is set.
/// </summary>
public readonly record struct SetCameraStateAnimatorEvent(Animator Animator);

/// <summary>Switch the camera-state controller on or off.</summary>
public readonly record struct SetCameraStatesEnabledEvent(bool Enabled);

/// <summary>Set the aim and follow targets of the spectator and map cameras.</summary>
public readonly record struct SetCamerasTargetEvent(SceneObject AimTarget, SceneObject Target);

/// <summary>Switch to a virtual camera, with an optional blend.</summary>
public readonly record struct TurnOnCameraEvent(VirtualCamera Camera, float? BlendDefinition);
