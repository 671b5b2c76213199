namespace Zarvel.Game.Competition;

/// <summary>Names the tournament of a league.</summary>
public sealed record TournamentId(LeagueType LeagueType)
{
    public static string GetID(LeagueType leagueType) => $"Tournament_{leagueType}";

    public string ID() => GetID(LeagueType);
}
