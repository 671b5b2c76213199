namespace Zarvel.Game.Core;

public readonly record struct YardZoneEvaluateZoneReqeustEvent;

/// <summary>Server: a capture pillar filled up for a team.</summary>
public readonly record struct PillarFullServerEvent(int TeamId);

/// <summary>Server: the ball fell below the map.</summary>
public readonly record struct ServerBallFallFromMapEvent;

/// <summary>Server: the ball lies on no safe floor and must be respawned.</summary>
public readonly record struct ServerBallIsInUnsafeAreaEvent;

/// <summary>Server: a player asked to drop the ball (ball mode; network id of the requester).</summary>
public readonly record struct ServerPlayerDropBallRequest(uint RequesterNetId);

/// <summary>Server: a player touched the ball's pick-up trigger (ball mode).</summary>
public readonly record struct ServerPlayerEnterBallTriggerEvent(PlayerBallController PlayerBallController);

/// <summary>Server: the players of a team earn money from a held zone.</summary>
public readonly record struct ServerPlayerZoneEarnMoneyEvent(Ownership Team, int Money);

/// <summary>Server: a team earned money from a held zone.</summary>
public readonly record struct ServerTeamZoneEarnMoneyEvent(Ownership Team, int Money);

/// <summary>A domination match ended with both team scores.</summary>
public readonly record struct DominationEndedEvent(int Team1Score, int Team2Score);

public readonly record struct PillarChangeOwnershipEvent(PillarBase Pillar);

/// <summary>Progress colour and fill of a capture pillar.</summary>
public readonly record struct PillarProgrressEvent(Colour Color, float Fill);

/// <summary>The yard mode's break phase switched on or off.</summary>
public readonly record struct YardBreakPhaseUpdatedEvent(bool BreakOn);

/// <summary>Count of yard fight zones of each team.</summary>
public readonly record struct YardFightZonesUpdated(int TeamBlueYardFight, int TeamRedYardFight);

/// <summary>A yard-mode guide pointer got its owner.</summary>
public readonly record struct YardGuidPointerSetEvent(YardPointer YardPointer);

/// <summary>The yard mode's team points.</summary>
public readonly record struct YardPointsUpdatedEvent(int BlueTeamPoints, int RedTeamPoints);

public readonly record struct ZoneOwnershipChangedEvent(ZoneBase Zone);

/// <summary>A team completed a zone take-over, on every client.</summary>
public readonly record struct ZoneTakeOverCompletedByTeamEvent(Ownership Team);

public readonly record struct ZoneTakeOverCompletedEvent(TerritoryLimitedZone Zone);

public readonly record struct ZoneTakeOverUpdatedEvent(Ownership TeamTakingOver);

/// <summary>Take-over timers of both teams and the team taking over a zone.</summary>
public readonly record struct ZoneTimerUpdatedEvent(float Team1Timer, float Team2Timer, Ownership TeamTakingOver);
