namespace Zarvel.Game.Player;

/// <summary>How the camera shifts when the fighter leans out, and when it changes shoulders.</summary>
public sealed record CameraSettingsSO : GoogleSheetSettingsObject
{
    /// <summary>Up to this speed a fighter beside a wall counts as standing.</summary>
    public float MaxMagnitudeNearWall { get; init; } = 0.1f;

    /// <summary>Degrees of looking back across the cover at which the body has shifted all the way.</summary>
    public float MaxAngleForLeanOutMove { get; init; } = 20;

    public float LeanOutShoulderChangeAngleMargin { get; init; } = 20;
    public float SingleCornerShoulderChangeAngleMargin { get; init; } = 20;
    public bool ChangeShoulderWhenLeaningOut { get; init; }
    public required SwapShoulderRotationOffsets SingleHandedSwapShoulderOffsets { get; init; }
    public required SwapShoulderRotationOffsets DoubleHandedSwapShoulderOffsets { get; init; }
    [GoogleSheet] public bool UseMixCamera { get; init; }

    /// <summary>At full lean-out over a low cover. The weapon's camera distance is taken off z.</summary>
    public Vector3 VerticalLeanOutCameraOffset { get; init; }

    /// <summary>The same round a corner; x leads outwards.</summary>
    public Vector3 HorizontalLeanOutCameraOffset { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    public int MinimuDistance { get; init; }
    public bool AutoRotation { get; init; }
    public bool ChangeShoulderWithCameraRotation { get; init; } = true;
    public float AngleToChangeShoulder { get; init; } = 10;
    public float CameraMoveSpeedNearEdge { get; init; } = 0.1f;
    public float RunShoulderBlendActivation { get; init; } = 0.5f;
}

/// <summary>Degrees that a first-person view turns further when it changes to a corner.</summary>
public sealed record SwapShoulderRotationOffsets
{
    public required float LeftCornerOffset { get; init; }
    public required float RightCornerOffset { get; init; }
}
