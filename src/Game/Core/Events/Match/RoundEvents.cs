namespace Zarvel.Game.Core;

/// <summary>Request to restart the match (domination end panel).</summary>
public readonly record struct RequestRestartGameEvent;

/// <summary>Server: the match ended with the winner team id and the zones held by each team.</summary>
public readonly record struct ServerMatchEndedEvent(int WinnerTeamId, int TeamBlueZones, int TeamRedZones);

/// <summary>Server: fill of a timer of a network object.</summary>
public readonly record struct ServerTimerUpdateEvent(uint NetId, float Fill);

/// <summary>A break is about to begin.</summary>
public readonly record struct BreakIncomingStatusUpdatedEvent(bool Status, GamePhase GamePhase);

/// <summary>Break time left and the game phase.</summary>
public readonly record struct BreakTimeUpdatedEvent(float Time, GamePhase GamePhase);

/// <summary>Time left of a break between phases.</summary>
public readonly record struct BreakTimerUpdatedEvent(float TimeLeft);

/// <summary>The match ended with its winner team id and round results; posted on the server and again on every client.</summary>
public readonly record struct GameEndedEvent(int WinnerTeamId, IReadOnlyList<RoundResultBase> RoundsResults);

public readonly record struct GamePhaseChangedEvent(GamePhase GamePhase);

/// <summary>The match-start cutscene timeline began to play.</summary>
public readonly record struct GameStartSequenceTimelinePlayEvent;

public readonly record struct GameStartedEvent;

/// <summary>The match clock (yard mode).</summary>
public readonly record struct GameTimerUpdatedEvent(float GameTime);

public readonly record struct IntroductionStartEvent;

public readonly record struct OverTimeStartedEvent;

/// <summary>Overtime switched on or off.</summary>
public readonly record struct OverTimeUpdatedEvent(bool OverTimeStatus);

/// <summary>A player object entered the game.</summary>
public readonly record struct PlayerJoinedGameEvent(PlayerTeamController PlayerTeamController);

/// <summary>A player object left the game (destroyed).</summary>
public readonly record struct PlayerLeftGameEvent(PlayerTeamController PlayerTeamController);

public readonly record struct ResetRoundEvent;

/// <summary>A player's respawn wait: time and fill time.</summary>
public readonly record struct RespawnTimerUpdatedEvent(PlayerTeamController PlayerTeamController, float Time, float FillTime);

/// <summary>A round ended.</summary>
public readonly record struct RoundEndedEvent(
    int Round,
    int RoundsMax,
    int WinnerTeamId,
    bool OverTime,
    RoundEndReason RoundEndReason,
    bool NextRoundIsOvertime,
    IReadOnlyList<RoundResultBase> RoundsResults);

/// <summary>A round started; posted on the server and again on every client.</summary>
public readonly record struct RoundStartedEvent(int Round, int RoundsMax, bool OverTime, bool ResetData)
{
    /// <summary>Some modes begin one game after the other in the same scene: what adds up over a game begins anew with this.</summary>
    public bool BeginsGame => Round == 1;
}

/// <summary>Round clock.</summary>
public readonly record struct RoundTimerUpdatedEvent(
    float TimeLeft,
    float TimeMax,
    bool IsOverTimer,
    int CurrentRound,
    int MaxRoundCount);

/// <summary>Switch the HUD to the match-end sequence; whether the summary follows.</summary>
public readonly record struct ShowMatchEndSequenceEvent(bool ShowSummary);

public readonly record struct ShowRoundEvent;

/// <summary>Show or hide the round display.</summary>
public readonly record struct UIRoundDisplayVisibilietEvent
{
    public bool Visibility { get; init; }
}
