namespace Zarvel.Game.Competition;

/// <summary>Remembers across restarts which tournament the player follows, and knows which of its days he should play.</summary>
public sealed class TournamentActivityTracker
{
    const string Key = "TournamentActivityTracker";

    public Tournament? SelectedTournament { get; private set; }

    public void SetTournament(Tournament? tournament)
    {
        SelectedTournament = tournament;
        SaveTrackedTournament();
    }

    public void SaveTrackedTournament() => Preferences.Set(Key, SelectedTournament?.Id ?? "");

    public string GetSavedTrackedTournamentId() => Preferences.Get(Key, "");

    /// <summary>Today while it has free attempts, else the first missed day. After the last day's midnight there may be neither.</summary>
    public TournamentDay? GetPreferredDayToPlay()
    {
        if (SelectedTournament is not { } tournament)
            return null;

        var today = tournament.GetCurrentDay();
        if (today?.DidCompleteAllMatches() == false)
            return today;

        return tournament.DayData.Find(IsMissed) ?? today;

        bool IsMissed(TournamentDay day) =>
            !day.DidCompleteAllMatches() && tournament.GetDayStartUtcTime(day.DayIndex) < App.Current.UtcNow;
    }
}
