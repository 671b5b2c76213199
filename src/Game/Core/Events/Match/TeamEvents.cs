namespace Zarvel.Game.Core;

public readonly record struct JoinTeamRequestEvent(int TeamId);

public readonly record struct LocalPlayerRespawnedEvent;

public readonly record struct LocalPlayerSetToTeamEvent(int TeamId, PlayerTeamController LocalController);

public readonly record struct LocalPlayerTeamControllerInitializedEvent(LocalPlayerTeamController LocalPlayerTeamController);

public readonly record struct LocalRespawnTimerChangedEvent(float AdditionalTime);

public readonly record struct ServerBotSpawnedEvent(BotPlayerTeamController BotController);

/// <summary>Count of living players of each team.</summary>
public readonly record struct AliveTeamStatusUpdated(int Team1Count, int Team2Count);

/// <summary>All expected players have joined.</summary>
public readonly record struct AllPlayersJoinedEvent;

/// <summary>The adaptive bot difficulty level changed.</summary>
public readonly record struct BotsDifficultyChangedEvent;

/// <summary>The match HUD switched to another state.</summary>
public readonly record struct CanvasStateChangedEvent(CanvasManager.CanvasState State);

/// <summary>The kills-in-a-row count that drives the adaptive bot difficulty changed.</summary>
public readonly record struct DifficultyKillsInARowChangedEvent;

public readonly record struct HidePointerEvent;

/// <summary>The match's most valuable player was chosen.</summary>
public readonly record struct MvpSelectedEvent(PlayerTeamController Controller);

/// <summary>A player joined a team; posted on the server and again on every client.</summary>
public readonly record struct PlayerJoinedTeamEvent(PlayerTeamController PlayerTeamController, int TeamId);

/// <summary>A player left its team; posted on the server and again on every client.</summary>
public readonly record struct PlayerLeftTeamEvent(uint PlayerNetId);

/// <summary>A player's state changed.</summary>
public readonly record struct PlayerStateUpdatedEvent(
    int SceneObjectId,
    PlayerTeamController.PlayerState CurrentState,
    PlayerTeamController.PlayerState PreviousState);

public readonly record struct PlayerTeamIdUpdatedEvent(PlayerTeamController PlayerTeamController, int TeamId);

public readonly record struct ShowPointerEvent;

public readonly record struct TeamListUpdatedEvent;

public readonly record struct TeamMemberStatusUpdate;

/// <summary>A team's score changed.</summary>
public readonly record struct TeamScoreUpdatedEvent(int Team1Score, int Team2Score, Ownership TeamUpdated);

public readonly record struct TeamSelectedEvent(int Team);

public readonly record struct TeamUpdatedEvent;
