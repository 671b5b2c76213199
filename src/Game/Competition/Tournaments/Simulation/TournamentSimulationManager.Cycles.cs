namespace Zarvel.Game.Competition;

// A tournament's life: made once, then ended and begun anew for ever.
public sealed partial class TournamentSimulationManager
{
    void CreateTournamentForLocalPlayer(LeagueType type)
    {
        if (settings.Find(type) is null)
        {
            Log.Info("<color=red>TournamentSimulationManager -> Cannot Create Tournament. "
                + $"No Settings Data Found {type}-> Creating Default Settings</color>");
        }

        var tournament = CreateTournament(RulesOf(type));
        Log.Info($"<color=green>TournamentSimulationManager -> New Tournament Created for {type}</color>");
        dataProvider.Modify(data =>
            data.LeagueTournaments = [.. data.LeagueTournaments.Append(tournament).OrderBy(each => each.LeagueType)]);
        Log.Info($"<color=green>TournamentSimulationManager -> Added League Tournament : {type} </color>");
        Log.Info($"<color=green>TournamentSimulationManager ->  Tournamenten Created : {tournament.Id} | "
            + $"StartDate:  {tournament.StartDateUtc},  EndDate  {tournament.EndDateTimeUTCLong}:  </color>");
    }

    LeagueEliminations CreateTournament(TournamentSettings.TournamentSettingsData rules)
    {
        var tournament = new LeagueEliminations
        {
            Id = TournamentId.GetID(rules.LeagueType),
            TournamentType = TournamentType.LeagueEliminations,
            TicketType = TicketType.LeagueEliminations,
            TicketsRequiredAmount = rules.TicketsRequired,
            TournamentDayCount = rules.TournamentDays,
            RankingList = StartingTable(GenerateRivals(rules.MaxPlayers - rules.MinPlaceToAdvance)),
            LeagueType = rules.LeagueType,
            MinPlaceToAdvance = rules.MinPlaceToAdvance,
        };
        StartTournament(tournament);
        return tournament;
    }

    /// <summary>Nobody has fame yet, and the player is last.</summary>
    List<PlayerRankingData> StartingTable(IEnumerable<User> rivals)
    {
        var rows = PlayerRankingDataConstructor.ConstructRankingData([.. rivals, userRepresentation.User]);
        foreach (var (i, row) in rows.Index())
            row.Ranking.Rank = i + 1;
        return rows;
    }

    /// <summary>Other people than those of the leagues, as far as the names go round.</summary>
    List<User> GenerateRivals(int count)
    {
        var known = botProfileManager.BotProfiles;
        var rivals = fakeUserGenerator.GenerateFakeUsers(count, known.Select(profile => profile.UserName!));
        return [.. rivals, .. botProfileManager.GenerateProfilesFromExisting(count - rivals.Count, known)];
    }

    void EvaluateTournaments()
    {
        if (!userRepresentation.IsSet)
            return;

        // Whoever shows a day has to hear that it is over.
        var changed = _checkedDay != Now.Date;
        _checkedDay = Now.Date;
        foreach (var tournament in Tournaments)
        {
            if (tournament.EndDateUtc <= Now && !IsBeingPlayed(tournament))
                CompleteTournament(tournament, OwnRow(tournament).Ranking.Rank);
            else if (tournament.EndDateUtc > Now.AddDays(tournament.DayData.Count + 1))
                PullBack(tournament);
            else
                continue;
            changed = true;
        }

        if (changed)
            OnChanged?.Invoke();
    }

    /// <summary>A match that was asked for in time still counts. Who leaves it, leaves its scene.</summary>
    bool IsBeingPlayed(Tournament tournament)
    {
        if (Scenes.Get(ScenePaths.Matchmaking) is not null)
            return MatchmakingSettings.Instance is { MatchmakingType: MatchmakingType.Tournament } request
                && request.GetTournamentMetadata().Id == tournament.Id;

        return _running is var (day, _) && tournament.DayData.Contains(day) && Scenes.Find<MatchReporter>() is not null;
    }

    void CompleteTournament(LeagueEliminations tournament, int place)
    {
        if (tournament.Entered && tournament.Matches.Any())
            endTournamentRecorder.RecordEndData(tournament, rewardSettings.GetPrizes(tournament.Id)?.ForPlace(place));
        dataProvider.Modify(_ => StartTournament(tournament));
    }

    /// <summary>A clock that was ahead and is set right would otherwise stop the tournament until that date.</summary>
    void PullBack(Tournament tournament) => dataProvider.Modify(_ => SetDates(tournament, Now, Now.AddDays(tournament.DayData.Count)));

    /// <summary>The table stays as it is until the player enters the new cycle.</summary>
    void StartTournament(LeagueEliminations tournament)
    {
        var rules = RulesOf(tournament.LeagueType);
        SetDates(tournament, Now, Now.AddDays(rules.TournamentDays));
        tournament.DayData = [.. Enumerable.Range(0, rules.TournamentDays).Select(EmptyDay)];
        tournament.Entered = false;

        TournamentDay EmptyDay(int index) => new() { DayIndex = index, MaxMatchesPerDay = rules.MaxMatchesPerDay };
    }

    /// <summary>Each cycle is a race of its own, in which last time's rivals start in a new order.</summary>
    void Enter(LeagueEliminations tournament)
    {
        var rivals = tournament.RankingList.FindAll(row => row.User.Id != userRepresentation.User.Id);
        tournament.RankingList = StartingTable(LeagueSimulator.TakeAtRandom(rivals, rivals.Count).Select(row => row.User));
        tournament.MatchNumber = 0;
        tournament.Entered = true;
    }

    TournamentSettings.TournamentSettingsData RulesOf(LeagueType type) =>
        settings.Find(type) ?? TournamentSettings.DefaultSettings with { LeagueType = type };

    static void SetDates(Tournament tournament, DateTime start, DateTime end) =>
        (tournament.StartDateTimeUTCLong, tournament.EndDateTimeUTCLong) = (start.ToFileTimeUtc(), end.ToFileTimeUtc());
}
