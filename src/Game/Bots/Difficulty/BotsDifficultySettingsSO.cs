namespace Zarvel.Game.Bots;

/// <summary>The scale of the bots' skill, and how a player's results move them along it.</summary>
public sealed record BotsDifficultySettingsSO
{
    public int MinBaseDifficulty { get; init; } = 5;
    public int StartingDifficulty { get; init; } = 30;
    public int DifficultyDecreaseOnDeath { get; init; } = 2;

    /// <summary>The kills needed for the next raise, by the place on the scale from 0 to 1.</summary>
    public Curve KillsInARowForDifficultyIncreaseCurve { get; init; } = Curve.Empty;

    /// <summary>The size of a raise, by the kills in a row.</summary>
    public Curve DifficultyIncreaseAfterKillsInARowCurve { get; init; } = Curve.Empty;

    /// <summary>The correction at the start of a match, by the kills per death of the match before.</summary>
    public Curve KDRatioDifficultyChange { get; init; } = Curve.Empty;

    /// <summary>The player's extra health, by difficulty.</summary>
    public Curve LocalPlayerDifficultyHpChange { get; init; } = Curve.Empty;

    // Added as they stand, so a shift that makes a side weaker must be negative.
    public int EnemyDifficultyChangeOnLocalPlayerScoreGain { get; init; } = 2;
    public int EnemyDifficultyChangeOnLocalPlayerScoreLoss { get; init; } = 2;
    public int AllyDifficultyChangeOnLocalPlayerScoreGain { get; init; } = 2;
    public int AllyDifficultyChangeOnLocalPlayerScoreLoss { get; init; } = 2;

    public IReadOnlyList<int> EnemyBotsDifficultyOffsets { get; init; } = [];
    public IReadOnlyList<int> AllyBotsDifficultyOffsets { get; init; } = [];

    /// <summary>A round's result moves the base difficulty by the next two values, instead of shifting the sides.</summary>
    public bool UseLegacySettingsAfterScoreGain { get; init; }
    public int DifficultyIncreaseOnLocalPlayerScoreGain { get; init; } = 2;
    public int DifficultyDecreaseOnLocalPlayerScoreLoss { get; init; } = 2;

    public int PresetsCount
    {
        get;
        init => field = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), "Bots need at least one skill preset.");
    } = 50;

    // Each value of a preset, from the easiest at 0 to the hardest at 1. A switch is on from 0.5 upwards.
    public Curve ReactionTimeMin { get; init; } = Line(0.12f, 0);
    public Curve ReactionTimeMax { get; init; } = Line(0.16f, 0.06f);
    public Curve AimSpreadAngleClose { get; init; } = Line(15, 11);
    public Curve AimSpreadAngle { get; init; } = Line(3, 1);
    public Curve MoveSpeedMultiplier { get; init; } = Line(1, 1);
    public Curve CombatMoveSpeedMultiplier { get; init; } = Line(0.6f, 1);
    public Curve AimMoveSpeedMultiplier { get; init; } = Line(0.28f, 1);
    public Curve StrafeWaitTimeMin { get; init; } = Line(2, 0.5f);
    public Curve StrafeWaitTimeMax { get; init; } = Line(4, 1);
    public Curve SlidingEnabled { get; init; } = Line(1, 1);
    public Curve CrouchEnabled { get; init; } = Line(1, 1);
    public Curve StandWhenSprinting { get; init; } = Line(1, 1);
    public Curve MoneyEarnedMultiplier { get; init; } = Line(0.5f, 1);
    public Curve AdditionalRespawnTime { get; init; } = Line(0, 0);

    /// <summary>The easiest first.</summary>
    public IReadOnlyList<BotSkillPreset> SkillPresets =>
        field ??= [.. Enumerable.Range(0, PresetsCount).Select(PlaceOnScale).Select(PresetAt)];

    /// <summary>0 for the easiest preset, 1 for the hardest.</summary>
    public float PlaceOnScale(int difficulty) => (float)difficulty / Math.Max(1, PresetsCount - 1);

    BotSkillPreset PresetAt(float place) => new()
    {
        ReactionTime = new RangedFloat(ReactionTimeMin.Evaluate(place), ReactionTimeMax.Evaluate(place)),
        AimSpreadAngleClose = AimSpreadAngleClose.Evaluate(place),
        AimSpreadAngle = AimSpreadAngle.Evaluate(place),
        MoveSpeedMultiplier = MoveSpeedMultiplier.Evaluate(place),
        CombatMoveSpeedMultiplier = CombatMoveSpeedMultiplier.Evaluate(place),
        AimMoveSpeedMultiplier = AimMoveSpeedMultiplier.Evaluate(place),
        StrafeWaitTime = new RangedFloat(StrafeWaitTimeMin.Evaluate(place), StrafeWaitTimeMax.Evaluate(place)),
        SlidingEnabled = SlidingEnabled.Evaluate(place) >= 0.5f,
        CrouchEnabled = CrouchEnabled.Evaluate(place) >= 0.5f,
        StandWhenSprinting = StandWhenSprinting.Evaluate(place) >= 0.5f,
        MoneyEarnedMultiplier = MoneyEarnedMultiplier.Evaluate(place),
        AdditionalRespawnTime = AdditionalRespawnTime.Evaluate(place),
    };

    static Curve Line(float easiest, float hardest) => new((0, easiest), (1, hardest));
}
