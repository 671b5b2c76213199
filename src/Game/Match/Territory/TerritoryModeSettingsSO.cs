namespace Zarvel.Game.Match;

/// <summary>The tuning of the territory mode, times in seconds.</summary>
public record TerritoryModeSettingsSO : GameModeSettingsBase
{
    /// <summary>Between two looks at who stands in a zone that heals him.</summary>
    public float TimerForZoneCheck { get; init; } = 0.5f;

    public float SecondsToTakeoverPillar { get; init; } = 5;
    public float SecondsToMakePillarNeutral { get; init; } = 2.5f;
    public float SecondsToEarnScore { get; init; } = 5;
    public int ScoreEarnedForPillar { get; init; } = 10;
    public float PillarRegainSpeed { get; init; } = 0.5f;
    public float SecondsToStartRegain { get; init; } = 5;

    /// <summary>For which a closed barrier that passes from one team to the other stays as it was.</summary>
    public float BarrierTime { get; init; }

    public PillarBase.PillarSettings PillarSettings => new()
    {
        SecondsToTakeoverPillar = SecondsToTakeoverPillar,
        SecondsToMakePillarNeutral = SecondsToMakePillarNeutral,
        SecondsToEarnScore = SecondsToEarnScore,
        ScoreEarnedForPillar = ScoreEarnedForPillar,
        PillarRegainSpeed = PillarRegainSpeed,
        SecondsToStartRegain = SecondsToStartRegain,
    };
}
