namespace Zarvel.Game.Competition;

/// <summary>Not built yet: the provider of tournaments. Nobody can enter one, so no match is reported to it.</summary>
public sealed class TournamentSimulationManager
{
    public void RaportAttempt()
    {
    }

    public bool TryToAddMatchData(string? tournamentId, int fame, int day, bool combineFame) => false;
}
