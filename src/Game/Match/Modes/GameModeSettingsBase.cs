namespace Zarvel.Game.Match;

/// <summary>The rounds and clocks of a mode, in seconds.</summary>
public record GameModeSettingsBase
{
    public int RoundsCount { get; init; } = 3;

    public float RoundTime { get; init; } = 600;

    public float GameTime { get; init; } = 600;

    public float IntroductionTime { get; init; } = 5;

    /// <summary>Must be above 0, or the break never ends.</summary>
    public float TimeBetweenStartingRounds { get; init; } = 5;

    /// <summary>The score that ends a round at once; 0 for none.</summary>
    public int MaxScore { get; init; }

    public int ScorePerKill { get; init; }

    /// <summary>After each such stretch of a round, every respawn takes <see cref="RespawnTimeAdjust"/> longer.</summary>
    public float RespawnTimeLimit { get; init; }

    public float RespawnTimeAdjust { get; init; }

    public float RoundOvertime { get; init; }
}
