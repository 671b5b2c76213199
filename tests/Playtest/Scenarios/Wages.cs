namespace Zarvel.Playtest;

/// <summary>What their first matches in league and cup bring to those who play them, and to those who do not: nothing may pay better.</summary>
sealed class Wages : Scenario
{
    const float LongestMatchSeconds = 1200;

    /// <summary>All matches of a day end before midnight.</summary>
    static readonly DateTime Morning = new(2026, 1, 5, 8, 0, 0, DateTimeKind.Utc);

    static readonly Way[] Ways =
    [
        new("plays well", "good"),
        new("plays", "decent"),
        new("plays badly", "beginner"),
        new("gives up when he falls", "decent") { GivesUp = self => !self.Vitals.IsAlive },
        new("stands still", "decent") { GivesUp = _ => true },
        new("leaves after a round", "decent") { Rounds = 1 },
        new("leaves at once", "decent") { Rounds = 0 },
    ];

    public override string Name => "wages";

    public override string Summary =>
        "what league and cup bring to whoever plays, gives up, stands still or leaves, headless [--matches 4, at most 16] [--only PART_OF_A_WAY]";

    public override void Play(Trial trial)
    {
        foreach (var inCup in (bool[])[false, true])
        {
            var wages = Ways.Where(way => way.Name.Contains(trial.Option("--only") ?? "")).Select(way => Earn(trial, way, inCup)).ToList();
            trial.Figure(inCup ? "cup" : "league", wages);
            if (wages.Count < Ways.Length)
                continue;
            trial.Expect(wages[3..].TrueForAll(wage => !wage.Beats(wages[2])), "nothing pays better than playing, however badly");
            trial.Expect(wages[3..].TrueForAll(wage => !wage.IsQuickerThan(wages[1])), "nor does it a minute, for somebody of the same skill");
        }
    }

    static Wage Earn(Trial trial, Way way, bool inCup)
    {
        using var game = new TestProgram(seed: trial.Seed, change: trial.Watch, utcNow: Morning);
        game.RunToMenu();
        if (inCup)
            EnterCup(game);

        var (career, boxes, seconds) = (game.Career, game.Get<LootBoxManager>().LootBoxes.Count, Time.RealNow);
        for (var match = 0; match < trial.Number("--matches", 4); match++)
        {
            if (inCup && Cup(game).GetCurrentDay() is { } day && day.DidCompleteAllMatches())
                SleepOverIt(game);
            PlayMatch(game, way, inCup);
        }

        var wage = new Wage(
            way.Name, Time.RealNow - seconds, inCup ? PlaceInCup(game) : game.Career.Place,
            game.Career.Fame - career.Fame, game.Career.Coins - career.Coins, game.Get<LootBoxManager>().LootBoxes.Count - boxes);
        Trial.Progress($"{(inCup ? "cup" : "league"),-7}{wage}");
        return wage;
    }

    static Tournament Cup(TestProgram game) => game.Get<TournamentManager>().Tournaments[0];

    static int PlaceInCup(TestProgram game) => Cup(game).GetRankForPlayer(UserRepresentation.Instance.User.Id)!.Ranking.Rank;

    static void EnterCup(TestProgram game)
    {
        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        Preferences.Set("FirstTimeRulesDone", 1);
        game.Get<TournamentManager>().EnterTournament(Cup(game).Id, null);
        game.RunToMenu();
    }

    static void SleepOverIt(TestProgram game)
    {
        App.Current.UtcNow = App.Current.UtcNow.AddDays(1);
        game.Run(2);
        game.RunToMenu();
    }

    static void PlayMatch(TestProgram game, Way way, bool inCup)
    {
        game.Deadline = Time.RealNow + LongestMatchSeconds;
        var (rounds, ends) = (new EventLog<RoundEndedEvent>(), new EventLog<ServerMatchEndedEvent>());
        game.Click("Play");
        if (inCup)
            game.Click("TournamentPlay");
        game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true, CharacterSpawned: true });

        var (self, mode) = (LocalPlayerTeamController.LocalController!, game.Get<YardModeManager>());
        var player = new StandIn(game, StandIn.Skill.ByName[way.Skill]);
        while (ends.Count == 0 && (rounds.Count < way.Rounds || mode.Phase != GamePhase.Attack))
        {
            if (way.GivesUp(self))
            {
                MissionTricks.ReleaseAll();
                game.RunUntil(() => ends.Count > 0, seconds: LongestMatchSeconds);
            }
            else
            {
                player.Step();
            }
        }

        MissionTricks.ReleaseAll();
        if (ends.Count == 0)
            Leave(game);
        else
            game.Click("Ok");
        UnRegister(rounds);
        UnRegister(ends);
        game.RunToMenu();
    }

    static void Leave(TestProgram game)
    {
        for (; Scenes.Find<MatchMenuActivity>() is null; game.Run(0.5f))
            game.Tap("Escape");
        game.Tap(MatchMenuActivity.LeaveKey);
        game.Click("Leave");
    }

    /// <param name="Skill">How he plays while he does.</param>
    sealed record Way(string Name, string Skill)
    {
        /// <summary>From then on he touches nothing.</summary>
        public Func<PlayerTeamController, bool> GivesUp { get; init; } = _ => false;

        /// <summary>After so many he leaves.</summary>
        public int Rounds { get; init; } = int.MaxValue;
    }

    sealed record Wage(string Way, double Seconds, int Place, int Fame, int Coins, int Boxes)
    {
        /// <summary>The first three move up alike.</summary>
        int PlaceThatCounts => Math.Max(Place, LeagueRankListItem.AdvancingPlaces);

        public bool Beats(Wage other) =>
            PlaceThatCounts < other.PlaceThatCounts || Fame > other.Fame || Coins > other.Coins || Boxes > other.Boxes;

        /// <summary>Coins and fame can be had without end, so what counts is how fast they come.</summary>
        public bool IsQuickerThan(Wage other) => Fame / Seconds > other.Fame / other.Seconds || Coins / Seconds > other.Coins / other.Seconds;

        public override string ToString() =>
            $"{Way,-23}{Seconds,5:0} s, place {Place,2}, {Fame,4} fame, {Coins,4} coins, {Boxes} boxes"
            + $", a minute {Fame * 60 / Seconds,2:0} fame and {Coins * 60 / Seconds,3:0} coins";
    }
}
