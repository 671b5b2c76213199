namespace Zarvel.Game.Input;

/// <summary>The thresholds, distances and curves of the match controls. Min belongs to the user's lowest setting.</summary>
public sealed record InputSettingsSO : GoogleSheetSettingsObject
{
    /// <summary>Those of a usual desktop monitor, on which the mouse's speed was chosen.</summary>
    const float MousePixelsPerInch = 96;

    // Ducking back behind a cover.
    public bool AutoHide { get; init; } = true;
    public float AutoHideDelaySeconds { get; init; } = 1;
    public bool ThrowingAutoHide { get; init; } = true;
    public float ThrowingAutoHideDelaySeconds { get; init; } = 1;

    // Covers and leaning out of them.
    public float LeanOutSpeed { get; init; } = 5;
    public Curve LeanOutAccelerationCurve { get; init; } = Curve.Constant(0);
    [GoogleSheet] public float ShortLeanOutDistanceHorizontal { get; init; } = 0.5f;
    [GoogleSheet] public float ShortLeanOutScreenDistanceInch { get; init; } = 100;
    public float MinAimingLeanOutDistanceLeft { get; init; } = 0.25f;
    public float MinAimingLeanOutDistanceRight { get; init; } = 0.25f;
    [GoogleSheet] public float MaxAngleToCover { get; init; } = 45;
    public float DistanceToSideWalls { get; init; } = 1;
    public float CornerSnappingRotationOffset { get; init; } = 7;

    // Swipes on the camera panel; angles are compass degrees from straight up.
    public bool SwipeToLeanOut { get; init; } = true;
    public bool SwipeToHide { get; init; } = true;
    public float SwipeLeftAngle { get; init; } = 315;
    public float SwipeRightAngle { get; init; } = 45;
    public float SwipeRequiredArc { get; init; } = 45;
    [GoogleSheet] public float RightSwipeDownDelta { get; init; } = 50;

    // Raising the weapon.
    [GoogleSheet] public float DragDistanceToStartAimInchMin { get; init; } = 0.01f;
    [GoogleSheet] public float DragDistanceToStartAimInchMax { get; init; } = 0.1f;
    public Curve DragDistanceToStartAimRetractionMultiplier { get; init; } = Curve.Constant(1);
    [GoogleSheet] public float DragTimeToStartAimMin { get; init; } = 0.01f;
    [GoogleSheet] public float DragTimeToStartAimMax { get; init; } = 0.1f;
    public Curve YActivationMultiplierByAngle { get; init; } = Curve.Constant(1);
    [GoogleSheet] public float WeaponReadyDelayOnDragDown { get; init; } = 0.1f;
    [GoogleSheet] public float HoldDownTimeToReadySingleFireWeapons { get; init; } = 0.1f;

    // Aiming. The "Bottom" curves serve downward moves.
    public float PlayerRotationDegreesPerInch { get; init; } = 120;
    public Curve SensitivityYCurve { get; init; } = Curve.Constant(1);
    public Curve SecondaryFireSensitivityYCurve { get; init; } = Curve.Constant(1);
    public Curve[] SensitivityYCurves { get; init; } = [];
    public Curve SensitivityYCurveBottom { get; init; } = Curve.Constant(1);
    public Curve SecondaryFireSensitivityYCurveBottom { get; init; } = Curve.Constant(1);
    public Curve[] SensitivityYCurvesBottom { get; init; } = [];
    public Curve AccelerationCurveX { get; init; } = Curve.Constant(0);
    public Curve AccelerationCurveY { get; init; } = Curve.Constant(0);
    public Curve XMultiplierOverDistanceCurveLow { get; init; } = Curve.Constant(1);
    public Curve XMultiplierOverDistanceCurveMedium { get; init; } = Curve.Constant(1);
    public Curve XMultiplierOverDistanceCurveHigh { get; init; } = Curve.Constant(1);
    public float AimAssistLookMagnetism { get; set; } = 0.3f;
    public float AimAssistAimMagnetism { get; set; } = 0.5f;
    public float AimAssistSpeed { get; set; } = 30;
    public LayerMask AimAssistVisibilityMask { get; init; }

    // Lowering the weapon.
    [GoogleSheet] public float AimEndDelayTime { get; init; } = 0.25f;
    [GoogleSheet] public float AimEndDelayTimeSecondaryFireMode { get; init; } = 0.5f;
    [GoogleSheet] public float StaticAimAutoHolsterTimer { get; init; } = 1;
    [GoogleSheet] public float MinHolsterWeaponDistanceInch { get; init; } = 0.24f;
    [GoogleSheet] public float MaxHolsterWeaponDistanceInch { get; init; } = 0.08f;
    [GoogleSheet] public float MinHolsterWeaponTime { get; init; } = 0.3f;
    [GoogleSheet] public float MaxHolsterWeaponTime { get; init; } = 0.3f;
    [GoogleSheet] public float HolsterWeaponDragArc { get; init; } = 30;

    // The gestures that switch to the alternative fire.
    public float SecondaryFireDoubleTapTimeThreshold { get; init; } = 0.5f;
    public required float SecondaryFireDoubleTapMinFingerDownTime { get; init; }
    public float SecondaryFireDoubleTapDistanceThresholdInch { get; init; } = 0.01f;
    public float SecondaryFireFingerUpDownTimeThreshold { get; init; } = 0.5f;
    public float SecondaryFireFingerUpDownDistanceThresholdInch { get; init; } = 0.01f;

    // The edges of the screen.
    public UIEdgeInput.Action RightTapAction { get; init; }
    public UIEdgeInput.Action RightDoubleTapAction { get; init; }
    public UIEdgeInput.Action LeftTapAction { get; init; }
    public UIEdgeInput.Action RightSwipeDownAction { get; init; }

    // Swapping and reloading by touch.
    [GoogleSheet] public float HoldTimeToStartSwapMin { get; init; } = 0.01f;
    [GoogleSheet] public float HoldTimeToStartSwapMax { get; init; } = 0.1f;
    [GoogleSheet] public float DistanceToInterruptSwapMin { get; init; }
    [GoogleSheet] public float DistanceToInterruptSwapMax { get; init; } = 100;
    [GoogleSheet] public float HoldTimeToInterruptMin { get; init; } = 0.01f;
    [GoogleSheet] public float HoldTimeToInterruptMax { get; init; } = 0.25f;
    [GoogleSheet] public float ReloadSwipeDistanceMinInch { get; init; } = 0.24f;
    [GoogleSheet] public float ReloadSwipeDistanceMaxInch { get; init; } = 0.08f;
    [GoogleSheet] public float ReloadSwipeTimeMin { get; init; } = 0.01f;
    [GoogleSheet] public float ReloadSwipeTimeMax { get; init; } = 0.1f;
    [GoogleSheet] public float SwipeTapReloadTime { get; init; } = 0.5f;

    public float DragDistanceToStartMoving { get; init; } = 100;
    public float ButtonClickDistanceThresholdInch { get; init; } = 0.02f;

    // Rows of the tuning sheet that no control reads.
    public float SwapImageScale { get; init; } = 1;
    public bool LeanOutWithJoystick { get; init; }
    [GoogleSheet] public float ShortLeanOutDistanceVertical { get; init; } = 0.5f;
    [GoogleSheet] public float ShortLeanOutTime { get; init; } = 1;
    public float LeanOutRotationTime { get; init; } = 0.25f;
    public float CrouchScale { get; init; } = 0.5f;
    public float MinDistanceToHide { get; init; } = 1.5f;
    [GoogleSheet] public float CrouchCrosshairOffset { get; init; } = 0.25f;
    public bool UseSwipeToChangeView { get; init; }
    [GoogleSheet] public bool SwipeAlwaysChangesCamera { get; init; } = true;
    [GoogleSheet] public bool SwipeChangesCameraIfNotCrouching { get; init; } = true;
    public float StrongSwipeDelta { get; init; } = 50;
    [GoogleSheet] public float CameraRotationSpeed { get; init; } = 10;
    [GoogleSheet] public bool AccelerationEnabled { get; init; }
    [GoogleSheet] public float MaxAcceleration { get; init; } = 2;
    [GoogleSheet] public float AccelerationPerUnit { get; init; } = 0.001f;
    public float AccelerationCrosshairTop { get; init; } = 0.5f;
    [GoogleSheet] public float TimeBeforeHolsterIsAvailable { get; init; } = 0.25f;
    [GoogleSheet] public float HoldTimeToSwap { get; init; } = 0.5f;
    [GoogleSheet] public float ShootOnTapTimeThreshold { get; init; } = 0.5f;
    [GoogleSheet] public float ShootOnTapDistanceThresholdInch { get; init; } = 0.01f;

    public float DragDistanceToStartAimInch =>
        SettingsManager.LerpFloat(Setting.WeaponActivationSensitivity, DragDistanceToStartAimInchMin, DragDistanceToStartAimInchMax);

    public float DragTimeToStartAim =>
        SettingsManager.LerpFloat(Setting.WeaponActivationSensitivity, DragTimeToStartAimMin, DragTimeToStartAimMax);

    public float HolsterWeaponDistance =>
        SettingsManager.LerpFloat(Setting.HideWeaponSensitivity, MinHolsterWeaponDistanceInch, MaxHolsterWeaponDistanceInch);

    public float HolsterWeaponTime => SettingsManager.LerpFloat(Setting.HideWeaponSensitivity, MinHolsterWeaponTime, MaxHolsterWeaponTime);

    public float HoldTimeToStartSwap =>
        SettingsManager.LerpFloat(Setting.SwapWeaponSensitivity, HoldTimeToStartSwapMin, HoldTimeToStartSwapMax);

    public float DragDistanceToInterruptSwap =>
        SettingsManager.LerpFloat(Setting.SwapWeaponSensitivity, DistanceToInterruptSwapMin, DistanceToInterruptSwapMax);

    public float HoldTimeToInterrupt =>
        SettingsManager.LerpFloat(Setting.SwapWeaponSensitivity, HoldTimeToInterruptMin, HoldTimeToInterruptMax);

    public float ReloadSwipeDistanceInch =>
        SettingsManager.LerpFloat(Setting.ReloadSensitivity, ReloadSwipeDistanceMinInch, ReloadSwipeDistanceMaxInch);

    public float ReloadSwipeTime => SettingsManager.LerpFloat(Setting.ReloadSensitivity, ReloadSwipeTimeMin, ReloadSwipeTimeMax);

    /// <summary>How far an aim that moves sideways by so many pixels turns the fighter.</summary>
    /// <remarks>A finger moves over the screen's inches. A mouse does not, and turns as far on every monitor, as it does up and down.</remarks>
    public float YawDegrees(float pixels) =>
        (NavigationManager.IsPhysical ? pixels / MousePixelsPerInch : ScreenUtils.PixelsToInches(pixels)) * PlayerRotationDegreesPerInch;

    public Curve GetXMultiplierOverDistanceCurveFromType(XMultiplierOverDistanceCurveType type) => type switch
    {
        XMultiplierOverDistanceCurveType.Medium => XMultiplierOverDistanceCurveMedium,
        XMultiplierOverDistanceCurveType.High => XMultiplierOverDistanceCurveHigh,
        _ => XMultiplierOverDistanceCurveLow,
    };
}
