namespace Zarvel.Game.Competition;

/// <summary>The leagues' shape, and how the rivals' fame is drawn around the player's.</summary>
public sealed record LeagueSimulationSettings
{
    /// <summary>How many move up, and how many down, between neighbouring tables when a day ends.</summary>
    public int TransferMaxPlayerCount { get; init; } = 3;
    public required int InitFameForLocalPlayer { get; init; }
    public required int InitMaxFameForFakePlayers { get; init; }
    public required int InitPlaceForLocalPlayer { get; init; }
    public required int MaxAdditionalPointsAboveLocalPlayer { get; init; }
    public required int MinAdditionalPointsAboveLocalPlayer { get; init; }
    public required int MinPointsBelowLocalPlayer { get; init; }
    public required int MaxPointsBelowLocalPlayer { get; init; }

    /// <summary>The length of a new player's first league day.</summary>
    public WaitTime LeagueTime { get; init; }
    public required int PlayersInElimination { get; init; }

    /// <summary>Lowest first.</summary>
    public LeagueData[] LeagueSettings { get; init; } = [];
}

/// <summary>A length of time as a designer writes it.</summary>
public readonly record struct WaitTime(int Days, int Hours, int Minutes, int Seconds)
{
    public TimeSpan Span => new(Days, Hours, Minutes, Seconds);
}

/// <summary>The tables of one league, lowest first.</summary>
public sealed record LeagueData
{
    public LeagueType LeagueType { get; init; }
    public SubLeagueData[] SubLeagues { get; init; } = [];
}

/// <summary>A table's size with the player in it, and the places that he is steered to there.</summary>
public sealed record SubLeagueData
{
    public required int MembersCount { get; init; }
    public LeagueSimulationMatchSettings[] MatchSettings { get; init; } = [];
}

/// <summary>The player's places, both included, after he began so many matches in a table.</summary>
public sealed record LeagueSimulationMatchSettings
{
    public required int MatchNumber { get; init; }
    public required int MinPlace { get; init; }
    public required int MaxPlace { get; init; }
}
