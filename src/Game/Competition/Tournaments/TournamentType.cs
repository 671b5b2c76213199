namespace Zarvel.Game.Competition;

/// <summary>The kinds of tournament. Stored as its number, so a new one goes to the end.</summary>
public enum TournamentType
{
    LeagueEliminations,
}
