/*
 * Moves league and tournament time forward by hand, without waiting for the clock. The skip
 * buttons all go through one helper, which moves both simulations by the same span and then makes
 * both managers update. The other buttons work on the simulations directly, by adding an attempt
 * or ending a day.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that lets the leagues' time pass.</summary>
public sealed class DebugConsoleLeagueOptions : DebugConsolePage
{
    const string Leagues = "Leagues", Skips = "League_Tournament  Time";

    [Inject] SimulationManager _simulation = null!;
    [Inject] TournamentSimulationManager _tournamentSimulation = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;

    /// <summary>
    /// A negative number is stored as 0, so entering -3 leaves 0 attempts.
    /// </summary>
    [Category(Leagues)] public int SetMatchNumber { get => _simulation.GetAttmepts(); set => _simulation.SetAttempts(Math.Max(value, 0)); }

    [Category(Leagues)]
    public void SimulateLeagues()
    {
        // Without a user league the id passed on is null, and the attempt is still reported.
        _simulation.AddAttempt(_simulation.GetUserLeague()?.CurrentSubLeague.LeageuId);
        RefreshManagers();
    }

    [Category(Leagues)]
    public void FinishDay()
    {
        _simulation.FinishDay();
        _tournamentSimulation.FinishDay(1);
        _simulation.LeagueUpdate();
    }

    [Category(Leagues)] public void DebugLeague() => Log.Info($"<color=yellow>{_leagueManager.UserLeagueData?.CurrentSubLeague}</color>");

    [Category(Skips)] public void SkipTime10Seconds() => Skip(0, seconds: 10);
    [Category(Skips)] public void SkipTime1minute() => Skip(1);
    [Category(Skips)] public void SkipTime2minute() => Skip(2);
    [Category(Skips)] public void SkipTime10minute() => Skip(10);
    [Category(Skips)] public void SkipTime1Hour() => Skip(60);
    [Category(Skips)] public void SkipTime10Hour() => Skip(10 * 60);
    [Category(Skips)] public void SkipTime23Hour() => Skip(23 * 60);
    /// <summary>
    /// The span is given in minutes: 3 * 24 * 60 is 4320.
    /// </summary>
    [Category(Skips)] public void SkipTime3Days() => Skip(3 * 24 * 60);

    void Skip(int minutes, int seconds = 0)
    {
        // Both simulations move before either manager updates, so neither refresh runs while one
        // simulation is still behind the other.
        _simulation.SkipTime(minutes, seconds);
        _tournamentSimulation.SkipTime(minutes, seconds);
        RefreshManagers();
    }

    void RefreshManagers()
    {
        _leagueManager.ForceUpdate();
        _tournamentManager.ForceUpdate();
    }
}
