namespace Zarvel.Game.Competition;

/// <summary>The kinds of tournament.</summary>
public enum TournamentType
{
    LeagueEliminations,
}
