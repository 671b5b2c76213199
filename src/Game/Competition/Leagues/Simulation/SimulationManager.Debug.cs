namespace Zarvel.Game.Competition;

// What developers use to try the leagues without waiting for days.
public sealed partial class SimulationManager
{
    public void SkipTime(int minutes, int seconds)
    {
        var skipped = new TimeSpan(0, minutes, seconds);
        _simulatedLeagues.ForEach(league => league.UpdateTime(league.StartDateUtc - skipped, league.EndDateUtc - skipped));
        SaveData();
    }

    /// <summary>The next step ends the day.</summary>
    public void FinishDay() => _simulatedLeagues.ForEach(league => league.UpdateTime(Now, Now));

    public int GetAttmepts() => _userLeague?.CurrentSubLeague.Attemtps ?? 0;

    public void SetAttempts(int value) => _userLeague?.CurrentSubLeague.Attemtps = value;

    public void DebugLeagues() => Log.Info($"Debug Leageus\n{string.Join('\n', _simulatedLeagues)}");

    public void DebugUserLeageuData() => Log.Info(
        $"User LeageuData:UserSubLeaguIndex {_userLeague?.UserSubLeagueIndex}\n"
        + (_userLeague?.CurrentLeague.ToString() ?? "No Currentleageu Avaialable LeageuData:\n")
        + (_userLeague?.NextLeague?.ToString() ?? "No NextLeague Avaialable LeageuData:\n"));
}
