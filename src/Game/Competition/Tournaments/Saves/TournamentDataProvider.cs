namespace Zarvel.Game.Competition;

/// <summary>Keeps the running tournaments on disk.</summary>
public sealed class TournamentDataProvider() : SavedRecord<TournamentDataContainer>("TournamentData", indented: true)
{
    /// <summary>Far more days or daily matches than any tournament has: each takes room on the screen.</summary>
    const int MostSlots = 31;

    protected override bool MakesSense(TournamentDataContainer record) => record.LeagueTournaments.TrueForAll(tournament =>
        FileTimes.IsDate(tournament.StartDateTimeUTCLong) && FileTimes.IsDate(tournament.EndDateTimeUTCLong)
        && tournament.Id == TournamentId.GetID(tournament.LeagueType)
        && tournament is { TournamentDayCount: > 0 and <= MostSlots, DayData.Count: <= MostSlots }
        && tournament.DayData.Index().All(day => day.Item.DayIndex == day.Index && day.Item.MaxMatchesPerDay is > 0 and <= MostSlots));
}

/// <summary>One tournament for each league that the player has been in since his first ticket, the lowest first.</summary>
public sealed class TournamentDataContainer
{
    public List<LeagueEliminations> LeagueTournaments = [];

    public bool TournamentAvailable => LeagueTournaments.Count > 0;
}
