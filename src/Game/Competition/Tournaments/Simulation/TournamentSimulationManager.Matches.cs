namespace Zarvel.Game.Competition;

// The player's matches, and the table that is drawn around them: the rivals never play.
public sealed partial class TournamentSimulationManager
{
    const int HoursPerRivalMatch = 4;
    const int MinLead = 100, MaxLead = 2000, MinLag = 100, MaxLag = 1000;

    /// <summary>What the running match's first report opened. Its day may be ordered anew before the next report comes.</summary>
    TournamentMatch? _openMatch;

    /// <summary>The day's worst match, which the running one replaces with its first fame.</summary>
    TournamentMatch? _worstMatch;
    KeptRanks? _ranksBeforeMatch;

    /// <summary>Nothing to do: an attempt is counted with the match's first fame.</summary>
    public void RaportAttempt()
    {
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
            _openMatch = null;

        if (Find(tournamentID) is not { } tournament)
        {
            Log.Info($"<color=red>Couldn't Find League of id {tournamentID}</color>");
            return;
        }

        if (tournament.DayData.ElementAtOrDefault(day) is not { } played)
        {
            Log.Info($"day too big {day}");
            return;
        }

        if (!combineFame && tournament.Entered)
            OpenMatch(tournament, played);
        if (_worstMatch is not null && points > 0 && played.MatchData.Remove(_worstMatch))
        {
            played.MatchData.Add(_openMatch!);
            _worstMatch = null;
        }

        if (_openMatch is null || !played.MatchData.Contains(_worstMatch ?? _openMatch))
        {
            Log.Info($"The cycle of {tournamentID} that this match was played for is over; its fame no longer counts.");
            return;
        }

        _openMatch.Fame += points;
        UpdateUserRanking(tournament);
        Simulate();
    }

    /// <summary>Draws the rivals of every tournament that he plays anew, around the place that his matches have earned.</summary>
    public void Simulate() => ModifyEach(DrawRivals, afterwards: () => _ranksBeforeMatch?.NoteChanges());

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
        tournament.MatchNumber = tournament.Matches.Count(match => match.Fame > 0);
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
        LeagueSimulator.SimulateSubLeagueNewStats(tournament.RankingList, ahead, ahead, MinLead, MaxLead, MinLag, MaxLag, own, null);
        tournament.RankingList = tournament.RankingList.RankedByFame();
    }

    void OpenMatch(LeagueEliminations tournament, TournamentDay day)
    {
        IncrementAttempt(tournament.Id, day.DayIndex);
        _openMatch = new();
        _worstMatch = day.MatchData.Count >= day.MaxMatchesPerDay ? day.MatchData[^1] : null;
        if (_worstMatch is null)
            day.MatchData.Add(_openMatch);
        _ranksBeforeMatch = new(tournament.RankingList);
    }

    void UpdateUserRanking(Tournament tournament) =>
        OwnRow(tournament).Ranking.Stats.Fame = tournament.TournamentFame;
}
