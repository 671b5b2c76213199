namespace Zarvel.Game.Match;

/// <summary>The tuning of the yard modes, times in seconds.</summary>
public sealed record YardModeSettingsSO : GameModeSettingsBase
{
    /// <summary>How many held zones behind its front line a team respawns during the attack.</summary>
    public int ZoneSpawnLocation { get; init; }

    public float WarmUpTime { get; init; }

    /// <summary>With less than this left of the match no new round begins.</summary>
    public float ShortestRound { get; init; }

    /// <summary>Real time, since the game runs in slow motion meanwhile.</summary>
    public float RoundSummaryTime { get; init; } = 3;

    /// <summary>From a point to the next round.</summary>
    public float ScoreReplayTime { get; init; } = 10;

    public float ScoreReplayTimeGameEnd { get; init; } = 10;

    public float OverTimeViewTime { get; init; } = 2;

    /// <summary>Whether setting foot in the enemy's last fight zone scores; otherwise all of them must be held.</summary>
    public bool EndRoundOnPlayerOnScoreZone { get; init; }

    // Kept in the asset for its designers; the game does not go by it.
    public float YardsToWinTheRound { get; init; }
}
