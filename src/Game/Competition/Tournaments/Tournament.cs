namespace Zarvel.Game.Competition;

/// <summary>One cycle of a tournament: its days and its table. Dates are file times.</summary>
public class Tournament
{
    public string Id = "";
    public long StartDateTimeUTCLong;
    public long EndDateTimeUTCLong;
    public TournamentType TournamentType;
    public TicketType TicketType;
    public int TicketsRequiredAmount;
    public int TournamentDayCount = 4;
    public List<TournamentDay> DayData = [];
    public List<PlayerRankingData> RankingList = [];

    /// <summary>The player has paid the entry for this cycle.</summary>
    public bool Entered;

    public DateTime StartDateUtc => DateTime.FromFileTimeUtc(StartDateTimeUTCLong);
    public DateTime EndDateUtc => DateTime.FromFileTimeUtc(EndDateTimeUTCLong);

    /// <summary>What the player has played in this cycle.</summary>
    public IEnumerable<TournamentMatch> Matches => DayData.SelectMany(day => day.MatchData);
    public int TournamentFame => Matches.Sum(match => match.Fame);

    /// <summary>A tournament's days are dates of the UTC calendar, whatever the hour at which it began.</summary>
    public static DateTime EndOfToday => App.Current.UtcNow.Date.AddDays(1);

    public static bool IsCurrentDay(DateTime utcDateTime) => utcDateTime.Date == App.Current.UtcNow.Date;

    public DateTime GetDayStartUtcTime(int dayNumber) => StartDateUtc.AddDays(dayNumber);

    /// <summary>None between the last day's midnight and the cycle's end.</summary>
    public TournamentDay? GetCurrentDay() => DayData.Where((_, number) => IsCurrentDay(GetDayStartUtcTime(number))).FirstOrDefault();

    public PlayerRankingData? GetRankForPlayer(string? userId) => RankingList.Find(row => row.User.Id == userId);

    public override string ToString() =>
        $"Id: {Id}\nEntered: {Entered}\nStart: {StartDateUtc}\nEnd: {EndDateUtc}\nDays: {DayData.Count}\n{string.Concat(DayData)}";
}

/// <summary>The tournament of one league.</summary>
public sealed class LeagueEliminations : Tournament
{
    public LeagueType LeagueType;
    public int MinPlaceToAdvance = 3;

    /// <summary>The matches of this cycle that filled a free slot.</summary>
    public int MatchNumber;
}

/// <summary>The player's matches of one day.</summary>
public sealed class TournamentDay
{
    public int DayIndex;
    public int MaxMatchesPerDay;

    /// <summary>The matches begun, replays included.</summary>
    public int Attempts;

    /// <summary>The matches that were played to their end.</summary>
    public List<TournamentMatch> MatchData = [];

    /// <summary>Of the day's own matches, also those that he has left.</summary>
    public int SpentMatches => Math.Min(Attempts, MaxMatchesPerDay);

    public int TournamentFame => MatchData.Sum(match => match.Fame);

    public bool DidCompleteAllMatches() => Attempts >= MaxMatchesPerDay;

    public override string ToString() =>
        $"DayIndex: {DayIndex}, Attempts: {Attempts}\n{string.Concat(MatchData.Select((match, i) => $"Match {i + 1}: {match.Fame}\n"))}";
}

/// <summary>What one match brought.</summary>
public sealed class TournamentMatch
{
    public int Fame;
}

/// <summary>Some days of a tournament, and what they brought together.</summary>
public sealed class TournamentData
{
    public List<TournamentDay> DayData = [];

    public int TournamentFame => DayData.Sum(day => day.TournamentFame);
}
