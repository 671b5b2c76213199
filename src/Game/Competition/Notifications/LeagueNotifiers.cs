namespace Zarvel.Game.Competition;

/// <summary>A reminder that depends on the player's place and on the end of the league's day.</summary>
public abstract class LeagueNotifier() : CompetitionNotifier("League")
{
    [Inject] protected SimulationManager _simulationManager = null!;
    [Inject] LeagueManager _leagueManager = null!;

    public sealed override CustomNotificationBase? PrepareNotification() =>
        _leagueManager is { UserLeagueData: { } position, UserRow: { } row } ? Prepare(position, row.Ranking.Rank) : null;

    protected abstract CustomNotificationBase? Prepare(UserLeague position, int rank);

    /// <summary>None once the last hour has begun.</summary>
    protected CustomNotificationBase? RemindOfLastHour(
        UserLeague position, int rank, NotificationSettings top3, NotificationSettings others)
    {
        var lastHour = position.CurrentLeague.EndDateUtc.AddHours(-1);
        return lastHour > App.Current.UtcNow ? Remind(rank <= 3 ? top3 : others, lastHour) : null;
    }
}

/// <summary>Tells that the day is over, and to a player who moves up, what he has won.</summary>
public sealed class LeagueEndOfSubLeagueNotifier : LeagueNotifier
{
    [Inject("NotificationLeagueTransfer")] NotificationSettings _leagueTransferSettings = null!;
    [Inject("NotificationAdvancedToNextLeague")] NotificationSettings _leagueAdvancedSettings = null!;

    protected override CustomNotificationBase? Prepare(UserLeague position, int rank)
    {
        var league = position.CurrentLeague;
        var isNew = _simulationManager.QualifyForFirstTimeTransfer() || _simulationManager.QualifyForSecondTimeTransfer();
        if (isNew || rank > league.MinPlaceToAdvance)
            return Remind(_leagueTransferSettings, league.EndDateUtc);

        var box = rank switch { 1 => "Gold", 2 => "Silver", 3 => "Bronze", _ => "" };
        return Remind(_leagueAdvancedSettings.Filling("{BoxRarity}", $"won {box}"), league.EndDateUtc);
    }
}

/// <summary>Calls a new player back for the last hour of his first day.</summary>
public sealed class FirstTransferNotification : LeagueNotifier
{
    [Inject("NotificationFirstTransfer")] NotificationSettings _settings = null!;
    [Inject("NotificationFirstTransferTop3")] NotificationSettings _top3Settings = null!;

    protected override CustomNotificationBase? Prepare(UserLeague position, int rank) =>
        _simulationManager.QualifyForFirstTimeTransfer() ? RemindOfLastHour(position, rank, _top3Settings, _settings) : null;
}

/// <summary>Calls a new player back for the last hour of his second day.</summary>
public sealed class SecondTransferNotification : LeagueNotifier
{
    [Inject("NotificationSecondTransfer")] NotificationSettings _settings = null!;
    [Inject("NotificationSecondTransferTop3")] NotificationSettings _top3Settings = null!;

    protected override CustomNotificationBase? Prepare(UserLeague position, int rank) =>
        _simulationManager.QualifyForSecondTimeTransfer() ? RemindOfLastHour(position, rank, _top3Settings, _settings) : null;
}

/// <summary>Calls a player of a league's top table back for its last hour, while he has no way into a tournament.</summary>
public sealed class AdvanceToTournamentNotification : LeagueNotifier
{
    const int TopSubLeague = 2;

    [Inject("NotificationEnteringTournament")] NotificationSettings _settingsEnteringTournament = null!;
    [Inject("NotificationNotEnteringTournament")] NotificationSettings _settingsNotEnteringTournament = null!;
    [Inject] TournamentManager _tournamentManager = null!;

    bool HasWayIn => _tournamentManager.HasTicketOfType(TicketType.LeagueEliminations)
        || _tournamentManager.Tournaments.Any(tournament => tournament is { TicketType: TicketType.LeagueEliminations, Entered: true });

    protected override CustomNotificationBase? Prepare(UserLeague position, int rank) =>
        position.UserSubLeagueIndex == TopSubLeague && !HasWayIn
            ? RemindOfLastHour(position, rank, _settingsEnteringTournament, _settingsNotEnteringTournament)
            : null;
}
