namespace Zarvel.Game.Competition;

/// <summary>What loading the leagues gives; there are no leagues when nothing usable was saved.</summary>
public readonly record struct SimulatedLeagueData(
    List<League>? SimulatedLeagues,
    int ParticipatedLeagueDays,
    DateTime LastSimulationUtcTime);
