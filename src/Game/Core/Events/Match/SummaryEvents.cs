namespace Zarvel.Game.Core;

/// <summary>Show the other team on the summary screen.</summary>
public readonly record struct ShowOppositeTeamEvent;

/// <summary>The summary scene received the match data.</summary>
public readonly record struct SummarryMatchDataLoadedEvent;

public readonly record struct SummaryLocalPlayerLoadedEvent(SummaryPlayer LocalPlayerData);

public readonly record struct SummaryPlayerSelectedEvent(SummaryPosition SelectedPosition);

/// <summary>The summary's player positions were laid out.</summary>
public readonly record struct SummaryPositionsUpdatedEvent;

public readonly record struct SummaryTeamPlayerCountEvent(int BlueTeam, int RedTeam);

/// <summary>The summary's winner team and zone counts were set.</summary>
public readonly record struct SummaryWinnerSet(int WinnerTeamId, int BlueTeamZones, int RedTeamZones);
