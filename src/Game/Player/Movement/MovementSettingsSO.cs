namespace Zarvel.Game.Player;

/// <summary>How the stick turns into running and swipes, and how scripted moves speed up and slow down.</summary>
public sealed record MovementSettingsSO : GoogleSheetSettingsObject
{
    public float MinimumMagnitudeToStartMoving { get; init; }

    /// <summary>Seconds before the stick moves the fighter; a flick within them can be a swipe.</summary>
    public float SwipeThresholdTime { get; init; } = 0.2f;

    /// <summary>The seconds for which a key is held before the fighter runs.</summary>
    public float KeyThresholdTime { get; init; } = 0.02f;

    /// <summary>Canvas units that a finger's last move must exceed to be a flick.</summary>
    public float SwipeDistance { get; init; } = 5;

    // Min belongs to the lowest position of the player's slide sensitivity, Max to the highest.
    [GoogleSheet] public float FreerunSwipeDistanceMinInch { get; init; } = 0.36f;
    [GoogleSheet] public float FreerunSwipeDistanceMaxInch { get; init; } = 0.04f;
    [GoogleSheet] public float FreerunSwipeTimeMin { get; init; } = 0.01f;
    [GoogleSheet] public float FreerunSwipeTimeMax { get; init; } = 0.1f;

    /// <summary>The share of full stick from which the fighter sprints.</summary>
    public float StandingMinSpeedEnd { get; init; } = 0.9f;

    /// <summary>The stick's deflection that counts as full.</summary>
    public float StandingMaxSpeedStart { get; init; } = 0.9f;

    public float CrouchingMinSpeedEnd { get; init; } = 0.9f;
    public float CrouchingMaxSpeedStart { get; init; } = 0.9f;
    public float CornerSnappingDistance { get; init; } = 2.5f;
    public float CenterSnappingDistance { get; init; } = 1.25f;

    /// <summary>
    /// Share of a path's speed over the first seconds. It must reach 1, and not start near 0 or the path counts as stalled.
    /// </summary>
    public Curve AutoMoveStartAcceleration { get; init; } = Curve.Constant(1);

    public float DistanceToEndAcceleration { get; init; }

    /// <summary>Share of a path's speed over the seconds since its end came near.</summary>
    public Curve AutoMoveEndAcceleration { get; init; } = Curve.Constant(1);

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public int MaxPathCount { get; init; } = 2;
    [GoogleSheet] public bool UseSlidesInMovement { get; init; }
    [GoogleSheet] public int MaxSlideDistance { get; init; } = 4;
    public bool ShowJoystickLenghtOnScreen { get; init; }
    public bool ShowPointer { get; init; }
    public bool FreeMovement { get; init; }
    public bool UseBuildingPathSwipes { get; init; }
    public bool ClampDirections { get; init; } = true;
    public float ClampValue { get; init; }
    public bool DontUseIntersections { get; init; }
    public bool ChooseOnlyCorners { get; init; }
    public bool LockMovementOnRangeOnly { get; init; }
    public bool FreeRunSearchOnlyClosest { get; init; } = true;
    public int FreeRunSearchArea { get; init; }
    public float PlayerRangeDetectionAngle { get; init; } = 20;
    public int Repeat { get; init; } = 3;
    public float SearchAngle { get; init; } = 10;
    public float MaxDetectionAngle { get; init; }
    public bool OneDirectionFront { get; init; }
    public bool PointOnTheSameLine { get; init; }
    public float AngleToMoveAwayFromCover { get; init; } = 45;
    public float TimeToMoveAwayFromCover { get; init; } = 0.15f;
    public MovementArea[] MovementAreas { get; init; } = [];
    public MovementArea[] SwipeMovementAreas { get; init; } = [];

    /// <summary>How far a finger must have travelled lately for its lift to be a swipe.</summary>
    public float FreerunSwipeDistanceInch =>
        SettingsManager.LerpFloat(Setting.DragToSlideSensitivity, FreerunSwipeDistanceMinInch, FreerunSwipeDistanceMaxInch);

    /// <summary>The seconds that "lately" means.</summary>
    public float FreerunSwipeTime => SettingsManager.LerpFloat(Setting.DragToSlideSensitivity, FreerunSwipeTimeMin, FreerunSwipeTimeMax);

    /// <summary>A ring of the stick's reach.</summary>
    public sealed record MovementArea(bool FreeRunZone, float Range, float JoystikRange, Colour Color);
}
