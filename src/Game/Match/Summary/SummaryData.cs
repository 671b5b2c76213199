namespace Zarvel.Game.Match;

/// <summary>A match's outcome in brief. The summary scene itself reads the fuller <see cref="MatchData"/>.</summary>
public record struct SummaryData(int WinnerTeamId, int BlueZones, int RedZones);
