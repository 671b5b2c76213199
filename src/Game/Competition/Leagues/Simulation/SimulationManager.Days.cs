namespace Zarvel.Game.Competition;

// The league day: its end, the moves that it brings, and the next day's dates.
public sealed partial class SimulationManager
{
    const string FirstTimeTransferDoneKey = "FirstTimeTransferDoneKey";
    const string SecondTimeTransferDoneKey = "SecondTimeTransferDoneKey";
    const int TopSubLeague = 2;
    const int MovedBetweenLeagues = 3;

    public event Action? OnDayEnded;

    public bool FirstTimeTransferDone
    {
        get => Preferences.IsMarked(FirstTimeTransferDoneKey);
        set => Preferences.Mark(FirstTimeTransferDoneKey, value);
    }

    public bool SecondTimeTransferDone
    {
        get => Preferences.IsMarked(SecondTimeTransferDoneKey);
        set => Preferences.Mark(SecondTimeTransferDoneKey, value);
    }

    public bool QualifyForFirstTimeTransfer() => !FirstTimeTransferDone && ParticipatedLeagueDays == 0;

    public bool QualifyForSecondTimeTransfer() => FirstTimeTransferDone && !SecondTimeTransferDone && ParticipatedLeagueDays == 1;

    public bool IsPlayerAbleTotransfer() =>
        _userLeague?.CurrentSubLeague.RankingList.Take(settings.TransferMaxPlayerCount).Contains(UserRow) == true;

    public bool IsLeagueOutOfTime() => _userLeague?.CurrentLeague.EndDateUtc <= Now;

    void EndDay(UserLeague position)
    {
        OrderLeagues();
        var (type, index) = position.Identifier;
        var ahead = UserRow.Ranking.Rank - 1;
        leagueLootBoxCreator.RequestRewardForLeague(type, index, UserRow);
        leagueCycleTracker.RecordDay(Now, type, index, UserRow, position.CurrentSubLeague.RankingList);
        LeagueTransfer();
        EvaluateDates(position.CurrentLeague.EndDateUtc);
        InitUserLeagueData();

        // A night costs no place. But nobody moves up from the highest table, where yesterday's must not win today's prize, too.
        if (ahead < settings.TransferMaxPlayerCount)
            ahead += settings.TransferMaxPlayerCount;
        Simulate(position.Identifier == _userLeague?.Identifier ? ahead : null);
        _keptRanks = new(Rows);
    }

    void LeagueTransfer()
    {
        _leagueSimulators.ForEach(simulator => simulator.TransferPlayersInSubleagues());
        foreach (var (lower, upper) in _leagueSimulators.Zip(_leagueSimulators.Skip(1)))
        {
            var up = lower.FirstPlayersFromSubLeague(TopSubLeague, MovedBetweenLeagues);
            var down = upper.LastPlayersFromSubLeague(0, MovedBetweenLeagues);
            up.ForEach(row => Move(row, lower, upper, 0));
            down.ForEach(row => Move(row, upper, lower, TopSubLeague));
        }

        static void Move(PlayerRankingData row, LeagueSimulator from, LeagueSimulator to, int subLeagueIndex)
        {
            to.AddNewPlayerToLeague(row, subLeagueIndex);
            from.RemovePlayerFromLeague(row.User.Id);
        }
    }

    void EvaluateDates(DateTime oldEnd)
    {
        Log.Info("StartNewDay");
        var late = Now - oldEnd;
        var daysPassed = late.Days + 1;
        ParticipatedLeagueDays += daysPassed;

        // An end that was noticed late keeps its time of day.
        var end = late.TotalSeconds >= 1 ? oldEnd.AddDays(daysPassed) : Now.AddDays(1);
        _leagueSimulators.ForEach(simulator => simulator.StartLeagues(end.AddDays(-1), end));
        OnDayEnded?.Invoke();
    }

    /// <summary>A clock that was far ahead and is set right would otherwise stop the leagues until that date.</summary>
    bool PullBackDistantEnds()
    {
        var pulled = false;
        foreach (var league in _simulatedLeagues)
        {
            if (league.EndDateUtc <= Now.AddDays(2))
                continue;
            league.UpdateTime(Now, Now.AddDays(1));
            pulled = true;
        }

        return pulled;
    }

    void MarkPastTransfers()
    {
        if (!FirstTimeTransferDone && ParticipatedLeagueDays > 0)
        {
            Log.Info("League changed. Marking first time transfer as done.");
            FirstTimeTransferDone = true;
        }

        if (!SecondTimeTransferDone && ParticipatedLeagueDays > 1)
        {
            Log.Info("League changed. Marking second time transfer as done.");
            SecondTimeTransferDone = true;
        }
    }

    /// <summary>
    /// In the last hour of his second day a leading player is overtaken once, down to the last place that still moves up.
    /// </summary>
    void TryToMakeSecondTimeTransfer()
    {
        const int rivalsAhead = 2;
        if (!QualifyForSecondTimeTransfer() || _userLeague!.CurrentLeague.EndDateUtc - Now is { TotalHours: > 1 } or { TotalMinutes: < 5 })
            return;

        var table = _userLeague.CurrentSubLeague.RankingList;
        if (UserRow.Ranking.Rank <= rivalsAhead)
            LeagueSimulator.SimulateSubLeagueNewStats(table, rivalsAhead, rivalsAhead, settings, UserRow, unchangedIds: null);
        Log.Info($"<color=red>Second time transfer done. ParticipatedLeagueDays: {ParticipatedLeagueDays}</color>");
        SecondTimeTransferDone = true;
    }
}
