/*
 * Plays a tournament by hand: it runs the simulation, finishes days and adds match results. The
 * simulation manager does the playing, while the tournament manager knows the selected tournament
 * and is made to update before the state is logged.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that plays a tournament's matches and days.</summary>
public sealed class DebugConsoleTournamentOptions : DebugConsolePage
{
    const string Tournaments = "League Tournament";
    /// <summary>
    /// FinishTournament ends 4 days in one call, and an added match scores 999 points.
    /// </summary>
    const int Days = 4, Points = 999;

    [Inject] TournamentSimulationManager _tournamentSimulation = null!;
    [Inject] TournamentManager _tournamentManager = null!;

    int _day;

    [Category(Tournaments)] public int TournamentDay { get => _day; set => _day = value; }
    [Category(Tournaments)] public int Place { get => _day; set => _day = value; }
    [Category(Tournaments)] public void Simulate() => _tournamentSimulation.Simulate();
    [Category(Tournaments)] public void FinishTournament() => _tournamentSimulation.FinishDay(Days);

    [Category(Tournaments)]
    public void AddMatchData()
    {
        // With no tournament selected nothing is added, refreshed or logged.
        if (_tournamentManager.CurrentlySelectedTournament is not { } tournament)
            return;

        // The result is added before the attempt is reported, and the refresh comes last so that
        // it follows both.
        _tournamentSimulation.TryToAddMatchData(tournament.Id, Points, _day, combineFame: false);
        _tournamentSimulation.RaportAttempt();
        RefreshAndLog();
    }

    [Category(Tournaments)] public void EnterTournament() => RefreshAndLog();
    [Category(Tournaments)] public void RetryMatchData() => RefreshAndLog();
    [Category(Tournaments)] public void DebugPlayerTournament() => _tournamentManager.DebugTournaments();

    void RefreshAndLog()
    {
        _tournamentManager.ForceUpdate();
        _tournamentSimulation.DebugTournament();
    }
}
