namespace Zarvel.Game.Competition;

/// <summary>What the leagues and their tournaments are called.</summary>
public sealed record LeagueAndTournamentNamesSO
{
    public LeagueName[] Leagues { get; init; } = [];
    public TournamentName[] Tournaments { get; init; } = [];

    public string Get(LeagueType type) => Array.Find(Leagues, league => league.LeagueType == type)?.Name ?? type.ToString();

    public string GetTournament(LeagueType type) => Array.Find(Tournaments, cup => cup.TournamentType == type)?.Name ?? type.ToString();

    public sealed record LeagueName
    {
        public LeagueType LeagueType { get; init; }
        public string Name { get; init; } = "";
    }

    public sealed record TournamentName
    {
        public LeagueType TournamentType { get; init; }
        public string Name { get; init; } = "";
    }
}
