namespace Zarvel.Game.Competition;

/// <summary>One cycle of a tournament: its days and its table. Dates are file times.</summary>
public class Tournament
{
    public string Id = "";
    public long StartDateTimeUTCLong;
    public long EndDateTimeUTCLong;
    public TournamentType TournamentType;
    public List<TournamentDay> DayData = [];
    public List<PlayerRankingData> RankingList = [];
    public bool Entered;

    public DateTime StartDateUtc => DateTime.FromFileTimeUtc(StartDateTimeUTCLong);
    public DateTime EndDateUtc => DateTime.FromFileTimeUtc(EndDateTimeUTCLong);

    /// <summary>A tournament's days are dates of the UTC calendar.</summary>
    public static bool IsCurrentDay(DateTime utcDateTime) => utcDateTime.Date == App.Current.UtcNow.Date;

    public DateTime GetDayStartUtcTime(int dayNumber) => StartDateUtc.AddDays(dayNumber);

    /// <summary>None between the last day's midnight and the cycle's end.</summary>
    public TournamentDay? GetCurrentDay() => DayData.Where((_, number) => IsCurrentDay(GetDayStartUtcTime(number))).FirstOrDefault();

    public PlayerRankingData? GetRankForPlayer(string? userId) => RankingList.Find(row => row.User.Id == userId);
}

/// <summary>The tournament of one league.</summary>
public sealed class LeagueEliminations : Tournament
{
    public LeagueType LeagueType;
    public int MinPlaceToAdvance = 3;
}

/// <summary>The player's matches of one day.</summary>
public sealed class TournamentDay
{
    public int DayIndex;
    public int MaxMatchesPerDay;
    public List<TournamentMatch> MatchData = [];
}

/// <summary>What one match brought.</summary>
public sealed class TournamentMatch
{
    public int Fame;
}
