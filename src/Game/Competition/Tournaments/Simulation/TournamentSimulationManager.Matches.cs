namespace Zarvel.Game.Competition;

// The player's matches, and the table that is drawn around them: the rivals never play.
public sealed partial class TournamentSimulationManager
{
    const int HoursPerRivalMatch = 4;
    const int MinLead = 100, MaxLead = 2000, MinLag = 100, MaxLag = 1000;

    /// <summary>The running match, and the day that it was begun for.</summary>
    (TournamentDay Day, TournamentMatch Match)? _running;

    /// <summary>The running match has been played to its end: only now does it count. Of a day's matches the best ones do.</summary>
    /// <returns>The fame that the tournament has gained by it.</returns>
    public int RaportAttempt()
    {
        if (_running is not var (day, match))
            return 0;

        _running = null;
        if (Tournaments.Find(tournament => tournament.DayData.Contains(day)) is not { } tournament)
        {
            Log.Info("The cycle that this match was played for is over; it no longer counts.");
            return 0;
        }

        var before = tournament.TournamentFame;
        day.MatchData.Add(match);
        UpdateOrder(tournament);
        if (day.MatchData.Count > day.MaxMatchesPerDay)
            day.MatchData.RemoveAt(day.MaxMatchesPerDay);
        UpdateUserRanking(tournament);
        Simulate();
        return tournament.TournamentFame - before;
    }

    public void IncrementAttempt(string tournamentId, int day)
    {
        if (Find(tournamentId)?.DayData.ElementAtOrDefault(day) is not { } played)
            return;

        dataProvider.Modify(_ => played.Attempts++);
        Analytics.Event(
            AnalyticsEvent.TournamentAttempt, new Dictionary<string, object?> { ["Day"] = day + 1, ["Attempt"] = played.Attempts });
    }

    /// <param name="combineFame">False for a match's first report, true for its later ones.</param>
    public void TryToAddMatchData(string? tournamentID, int points, int day, bool combineFame)
    {
        Log.Info("<color=yellow >TournamentSimulationManager : TryToAddMatchData To ->"
            + $"tournamentID {tournamentID}|| points {points} ||day{day} </color>");
        if (!combineFame)
            _running = OpenMatch(tournamentID, day);
        _running?.Match.Fame += points;
    }

    /// <summary>Draws the rivals of every tournament that he plays anew, around the place that his matches have earned.</summary>
    public void Simulate() => ModifyEach(DrawRivals);

    /// <summary>How many rivals are to be ahead of the player.</summary>
    public static int RozkminMiejsceOnCurves(
        int players, int playerMatches, int botPlayerMatches, int allMatches, int endTournamentPosition,
        Curve guaranteeCurve, Curve offsetCurve)
    {
        var earned = PlacesEarned(players - endTournamentPosition, playerMatches, allMatches, guaranteeCurve);
        var pace = (float)playerMatches / botPlayerMatches;
        return players - (pace < 1 ? (int)MathF.Round(offsetCurve.Evaluate(pace) * earned) : earned);
    }

    internal static int PlacesEarned(int places, int matches, int allMatches, Curve guaranteeCurve) =>
        (int)MathF.Round(places * guaranteeCurve.Evaluate((float)matches / allMatches));

    void DrawRivals(LeagueEliminations tournament)
    {
        tournament.MatchNumber = tournament.Matches.Count();
        if (tournament.MatchNumber == 0)
            return;

        if (settings.Find(tournament.LeagueType) is not { } rules)
        {
            Log.Info($"<color=green>TournamentSimulationManager -> settings for {tournament.LeagueType} not found </color> ");
            return;
        }

        var own = OwnRow(tournament);
        var ahead = RozkminMiejsceOnCurves(
            tournament.RankingList.Count, tournament.MatchNumber, (Now - tournament.StartDateUtc).Hours / HoursPerRivalMatch,
            rules.TournamentDays * rules.MaxMatchesPerDay, rules.EndTournamentPosition,
            rules.GuaranteedPositionCurve, rules.OffsetPositionCurve);

        // Rivals who have played more since hold him up, but an extra match takes no place away.
        ahead = Math.Min(ahead, own.Ranking.Rank - 1);
        LeagueSimulator.SimulateSubLeagueNewStats(tournament.RankingList, ahead, ahead, MinLead, MaxLead, MinLag, MaxLag, own, null);
        tournament.RankingList = tournament.RankingList.RankedByFame();
    }

    /// <summary>It is spent from its start.</summary>
    (TournamentDay Day, TournamentMatch Match)? OpenMatch(string? tournamentId, int day)
    {
        if (Find(tournamentId) is not { } tournament)
        {
            Log.Info($"<color=red>Couldn't Find League of id {tournamentId}</color>");
            return null;
        }

        if (tournament.DayData.ElementAtOrDefault(day) is not { } played)
        {
            Log.Info($"day too big {day}");
            return null;
        }

        if (!tournament.Entered)
            return null;
        IncrementAttempt(tournament.Id, day);
        return (played, new());
    }

    void UpdateUserRanking(Tournament tournament) =>
        OwnRow(tournament).Ranking.Stats.Fame = tournament.TournamentFame;
}
