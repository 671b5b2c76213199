namespace Zarvel.Game.Competition;

/// <summary>Names one table among all leagues.</summary>
public readonly record struct SubLeagueIdentifier(LeagueType LeagueType, int SubLeagueIndex);
