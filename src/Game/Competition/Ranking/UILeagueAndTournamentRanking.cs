namespace Zarvel.Game.Competition;

/// <summary>Marks the area that shows league and tournament; <see cref="UIRanking"/> follows their changes.</summary>
public sealed class UILeagueAndTournamentRanking : Component;
