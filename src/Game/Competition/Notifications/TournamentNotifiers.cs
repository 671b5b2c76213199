namespace Zarvel.Game.Competition;

/// <summary>A reminder about today in the followed tournament; there is none while no day of it is current.</summary>
public abstract class TournamentNotifier() : CompetitionNotifier("Tournament")
{
    protected const int LastDay = 3;

    [Inject] TournamentActivityTracker _tracker = null!;

    public sealed override CustomNotificationBase? PrepareNotification() =>
        _tracker.SelectedTournament is { } tournament && tournament.GetCurrentDay() is { } today
            ? Prepare(tournament, today, tournament.GetDayStartUtcTime(today.DayIndex + 1))
            : null;

    protected abstract CustomNotificationBase? Prepare(Tournament tournament, TournamentDay today, DateTime nextDayUtc);
}

/// <summary>Tells of the last one or two matches that a day still had.</summary>
public sealed class TournamentGamesLeftNotification : TournamentNotifier
{
    [Inject("TournamentGamesLeftNotification")] NotificationSettings _tournamentNotificationSettings = null!;

    protected override CustomNotificationBase? Prepare(Tournament tournament, TournamentDay today, DateTime nextDayUtc) =>
        today.MaxMatchesPerDay - today.SpentMatches is (1 or 2) and var left
            ? Remind(_tournamentNotificationSettings.Filling("{matches}", $"{left}"), nextDayUtc)
            : null;
}

/// <summary>Tells that the tournament is decided.</summary>
public sealed class TournamentLastDayNotification : TournamentNotifier
{
    [Inject("TournamentLastDayNotification")] NotificationSettings _tournamentNotificationSettings = null!;

    protected override CustomNotificationBase? Prepare(Tournament tournament, TournamentDay today, DateTime nextDayUtc) =>
        today.DayIndex == LastDay ? Remind(_tournamentNotificationSettings, nextDayUtc) : null;
}

/// <summary>Calls a player who does not lead back for the last two hours.</summary>
public sealed class TournamentLastTimerRemainingNotification : TournamentNotifier
{
    [Inject("TournamentLast2HoursNotification")] NotificationSettings _tournamentNotificationSettings = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    protected override CustomNotificationBase? Prepare(Tournament tournament, TournamentDay today, DateTime nextDayUtc) =>
        today.DayIndex == LastDay && tournament.GetRankForPlayer(_userRepresentation.User.Id) is { Ranking.Rank: > 1 }
            ? Remind(_tournamentNotificationSettings, nextDayUtc.AddHours(-2))
            : null;
}
