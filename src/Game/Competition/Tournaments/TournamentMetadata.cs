namespace Zarvel.Game.Competition;

/// <summary>Which day of which tournament a match is played for.</summary>
public readonly record struct TournamentMetadata(string Id, TournamentType TournamentType, LeagueType LeagueType, int Day);
