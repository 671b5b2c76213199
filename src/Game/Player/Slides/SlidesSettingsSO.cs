namespace Zarvel.Game.Player;

/// <summary>Reach and speed of slides, and how they chain into combos.</summary>
public sealed record SlidesSettingsSO : GoogleSheetSettingsObject
{
    /// <summary>A slide needs a path shorter than this.</summary>
    [GoogleSheet] public float MaxPathLength { get; init; } = 15;

    public float ComboDuration { get; init; } = 5;
    public float ComboRefillTime { get; init; } = 3;
    public float BaseSlideSpeed { get; init; } = 7;
    public float ComboSlideSpeedIncrement { get; init; } = 1;
    public float ComboSlideDistanceIncrement { get; init; } = 1;

    /// <summary>The cover search's reach while no full slide is to be had.</summary>
    [GoogleSheet] public float NoEnergySlideDistance { get; init; } = 2;

    /// <summary>Of a bent path only the last piece is slid, if it is longer than this.</summary>
    [GoogleSheet] public float MinSlideDistance { get; init; } = 1;

    /// <summary>At most this much of a path's end is slid; the rest is run.</summary>
    [GoogleSheet] public float MaxSlideDistance { get; init; } = 4;

    [GoogleSheet] public float MinRunDistance { get; init; } = 1.5f;
    public Gradient? SlideEnergyGradient { get; init; }
    public Gradient? ComboEnergyGradient { get; init; }
    public float MotionBlurAmountPerComboStep { get; init; } = 0.1f;

    // Kept in the asset for its designers; slides cost no energy.
    [GoogleSheet] public float MinDistanceToUseEnergy { get; init; } = 2;
}
