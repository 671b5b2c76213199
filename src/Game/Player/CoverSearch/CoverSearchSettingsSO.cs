namespace Zarvel.Game.Player;

/// <summary>Where the cover search sends its rays, and how it rates what they find. The arenas are laid out for these values.</summary>
public sealed record CoverSearchSettingsSO : GoogleSheetSettingsObject
{
    // Ahead: a fan.

    /// <summary>The reach of a slide ahead, and the distance at which a cover's distance score falls to 0.</summary>
    [GoogleSheet] public float RaycastDistance { get; init; } = 10;

    [GoogleSheet] public float LongConecastDistance { get; init; } = 14;

    /// <summary>The fan's opening in degrees.</summary>
    [GoogleSheet] public float LongConecastWidth { get; init; } = 15;

    [GoogleSheet] public int ConecastSteps { get; init; } = 10;

    /// <summary>The fan starts on the camera's line of sight; otherwise at the fighter, turned towards his shoulder.</summary>
    [GoogleSheet] public bool RaysFromCamera { get; init; } = true;

    [GoogleSheet] public float RayAngleModifier { get; init; } = 15;
    [GoogleSheet] public float FrontRaysOffset { get; init; } = 0.5f;
    [GoogleSheet] public float FrontRollDistance { get; init; }

    // To the sides: ladders of forward rays, the first rungs narrow.
    public int SideSteps { get; init; } = 15;
    public int NarrowSideSteps { get; init; } = 5;
    [GoogleSheet] public float NarrowSideRectForwardShift { get; init; }
    [GoogleSheet] public float SideRectForwardShift { get; init; }
    public float SideRectWidth { get; init; } = 4.5f;
    public float SideRectNarrowWidth { get; init; } = 2;
    [GoogleSheet] public float SideSlideDistance { get; init; } = 6;
    public float SideDistanceFromPlayer { get; init; } = 0.75f;
    [GoogleSheet] public float SideRollDistance { get; init; } = 6;

    /// <summary>Where a side cover scores best: x outwards, y forwards.</summary>
    public Vector2 SideOffset { get; init; }

    // Behind: a row of rays that come towards the fighter; those outside a central band stop short.
    public int BackSteps { get; init; } = 15;
    public float BackRectWidth { get; init; }
    public float NarrowBackRectWidth { get; init; }
    public float NarrowBackRectHeight { get; init; }
    [GoogleSheet] public float BackSlideDistance { get; init; } = 6;
    public float BackDistanceToPlayer { get; init; } = 1.5f;
    [GoogleSheet] public float BackRollDistance { get; init; } = 6;

    // Rating.
    public int MaxRaycastHits { get; init; } = 3;

    /// <summary>The largest angle between a face's normal and the way back to the camera.</summary>
    [GoogleSheet] public float MinAngleToWall { get; init; } = 120;

    [GoogleSheet] public float MinWidthToConsiderCover { get; init; } = 1;

    /// <summary>Faces up to this width offer their centre; wider ones a corner within this distance of the hit.</summary>
    [GoogleSheet] public float MinWidthToDetectCorner { get; init; } = 2.01f;

    [GoogleSheet] public float MinDistanceFromSearchPosition { get; init; } = 0.25f;
    [GoogleSheet] public float MaxScoreAngle { get; init; } = 50;
    [GoogleSheet] public float MaxScoreDistance { get; init; } = 50;

    // Where a fighter stands at a corner; negative is inwards along the face.
    public float CornerMoveOffset { get; init; } = -0.25f;
    public float LocalPlayerLeftCornerMoveOffset { get; init; } = -0.15f;
    public float LocalPlayerRightCornerMoveOffset { get; init; } = -0.25f;

    // What is shown of the moves.
    [GoogleSheet] public bool HighlightCover { get; init; } = true;
    [GoogleSheet] public bool DrawComboVisualization { get; init; }
    [GoogleSheet] public bool DrawPointers { get; init; }
    [GoogleSheet] public bool DrawFrontPointerOnly { get; init; }
    [GoogleSheet] public bool DrawPointerForRolls { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public float ShortConecastDistance { get; init; } = 8;
    [GoogleSheet] public float ShortConecastWidth { get; init; } = 30;
    public float TooFarDistance { get; init; } = 1.5f;
    public bool CheckIfTooFar { get; init; }
    public float TopToBottomRayCastLength { get; init; } = 8;
    public float SideDistanceMax { get; init; } = 0.5f;
    public float SideDistanceMin { get; init; } = 0.25f;
    public float MinAngleToWallSide { get; init; } = 120;
    public float MinAngleToWallBack { get; init; } = 60;
}
