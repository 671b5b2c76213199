namespace Zarvel.Game.Competition;

// What developers use to try the tournaments without waiting for days.
public sealed partial class TournamentSimulationManager
{
    public void FinishDay(int days)
    {
        Skip(TimeSpan.FromDays(days));
        OnChanged?.Invoke();
    }

    public void SkipTime(int minutesRemainingToLeagueEnd, int seconds) => Skip(new TimeSpan(0, minutesRemainingToLeagueEnd, seconds));

    public void DebugTournament() => Log.Info(dataProvider.Data.TournamentAvailable
        ? $"Torunament Simulation Manager -> Avaialable Tournaments : {Tournaments.Count} \\n{string.Concat(Tournaments)}"
        : "Tournament Data not available");

    public void RemoveTournament(Tournament tournament)
    {
        if (tournament is not LeagueEliminations eliminations || !Tournaments.Contains(eliminations))
            return;

        dataProvider.Modify(data => data.LeagueTournaments.Remove(eliminations));
        Log.Info($"<color=green>TournamentSimulationManager -> Removed League Tournament : {eliminations.LeagueType} </color>");
    }

    void Skip(TimeSpan time) =>
        ModifyEach(tournament => SetDates(tournament, tournament.StartDateUtc - time, tournament.EndDateUtc - time));
}
