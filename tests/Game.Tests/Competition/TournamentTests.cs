namespace Zarvel.Game.Tests;

public sealed class TournamentTests : IDisposable
{
    static readonly DateTime Afternoon = new(2026, 3, 30, 15, 0, 0, DateTimeKind.Utc);

    readonly string _folder = TestApp.NewFolder();
    TestProgram _game = null!;

    public TournamentTests() => Start(Afternoon);

    TournamentSimulationManager Provider => _game.Get<TournamentSimulationManager>();
    TournamentManager Manager => _game.Get<TournamentManager>();
    LeagueEliminations Cup => (LeagueEliminations)Manager.Tournaments[0];
    RankingData Own => Cup.GetRankForPlayer(UserRepresentation.Instance.User.Id)!.Ranking;
    (int Coins, int Fame, int Boxes) Wealth => (_game.Career.Coins, _game.Career.Fame, _game.Get<LootBoxManager>().LootBoxes.Count);

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData(8, 2, 10)]
    [InlineData(4, 5, 15)]
    [InlineData(0, 0, 18)]
    [InlineData(16, 0, 1)]
    public void The_curves_say_how_many_rivals_stay_ahead(int matches, int rivalMatches, int ahead) =>
        Assert.Equal(
            ahead, TournamentSimulationManager.RozkminMiejsceOnCurves(18, matches, rivalMatches, 16, 1, Curve.Linear, Curve.Linear));

    [Fact]
    public void The_first_ticket_brings_a_cup_whose_entry_is_paid_once()
    {
        Assert.False(Manager.IsAvailable);
        AddTickets(1);
        Assert.Equal(("Tournament_StreetBraggers", 18, 18), (Cup.Id, Cup.RankingList.Count, Own.Rank));

        List<bool> answers = [];
        Manager.EnterTournament(Cup.Id, answers.Add);
        Manager.EnterTournament(Cup.Id, answers.Add);
        Provider.FinishDay(4);
        _game.Expect("You want to use more tickets 1 then there are avaialble 0");
        Manager.EnterTournament(Cup.Id, answers.Add);

        Assert.Equal([true, true, false], answers);
        Assert.Equal((0, false), (_game.Get<TicketController>().Balance, Cup.Entered));
    }

    [Fact]
    public void All_reports_of_a_match_add_up_and_a_replay_replaces_the_worst_if_it_is_better()
    {
        Enter();
        PlayMatches(0, 50, 400);
        Provider.TryToAddMatchData(Cup.Id, 100, 0, combineFame: false);
        Manager.ForceUpdate();
        Provider.TryToAddMatchData(Cup.Id, 120, 0, combineFame: true);
        Provider.RaportAttempt();
        PlayMatches(0, 300, 60, 10);
        PlayMatches(-1, 999);
        PlayMatches(4, 999);

        Assert.Equal([400, 300, 220, 60], Cup.DayData[0].MatchData.Select(match => match.Fame));
        Assert.Equal((6, 4, 980), (Cup.DayData[0].Attempts, Cup.MatchNumber, Own.Stats.Fame));
    }

    [Theory]
    [InlineData("1.00:00", new[] { 2, 1 }, 1, "TournamentPlay")]
    [InlineData("0.10:00", new[] { 2, 1 }, 1, "TournamentPlay")]
    [InlineData("1.00:00", new[] { 2, 4 }, 0, "TournamentRetry")]
    [InlineData("1.00:00", new[] { 4, 4 }, 1, "TournamentRetry")]
    [InlineData("3.12:00", new[] { 4, 4, 3, 4 }, 2, "TournamentRetry")]
    [InlineData("3.12:00", new[] { 4, 4, 4, 4 }, null, null)]
    public void The_screen_offers_today_or_else_a_missed_day(string later, int[] matches, int? day, string? button)
    {
        Enter();
        foreach (var (index, count) in matches.Index())
            PlayMatches(index, [.. Enumerable.Repeat(200, count)]);
        Preferences.Set("FirstTimeRulesDone", 1);
        Preferences.Set("FirstTimeAdDone", 1);
        Start(Afternoon + TimeSpan.Parse(later));
        Assert.False(Manager.IsSet);

        _game.Click("FollowedCup");
        _game.Run(1);
        _game.RunToMenu();
        _game.Click("Play");
        _game.Run(0.5f);

        Assert.Equal(matches.Sum(), Scenes.FindAll<TournamentMatchItem>().Count(slot => slot._trophyIcon.Active));
        string[] buttons = ["TournamentPlay", "TournamentRetry"];
        Assert.Equal(button, buttons.SingleOrDefault(name => TestProgram.Reachable(name) is not null));
        if (button is null)
            return;

        _game.Click(button);
        _game.RunUntil(() => MatchmakingSettings.Instance is not null);
        Assert.Equal(day, MatchmakingSettings.Instance!.GetTournamentMetadata().Day);
    }

    [Theory]
    [InlineData(1, 1, "200", "0", "Play", "-")]
    [InlineData(1, 3, "200", "Advert", "0", "0")]
    [InlineData(3, 1, "200", "200", "200", "Advert")]
    public void A_match_that_was_left_is_spent_and_made_up_for_only_with_an_advert(int played, int left, params string[] slots)
    {
        Enter();
        PlayMatches(0, [.. Enumerable.Repeat(200, played)]);
        for (var match = 0; match < left; match++)
            Provider.TryToAddMatchData(Cup.Id, 200, 0, combineFame: false);
        Preferences.Set("FirstTimeRulesDone", 1);
        Manager.ForceUpdate();
        _game.RunToMenu();
        Assert.Contains($"Match <color=yellow>{played + left}</color>/4", Scenes.Live<Label>().ToArray().Select(label => label.Text));
        _game.Click("Play");
        _game.RunUntil(() => Scenes.Find<TournamentActivity>() is not null);
        _game.Run(0.5f);

        Assert.Equal(slots, Scenes.FindAll<TournamentMatchItem>().Select(Shown));

        static string Shown(TournamentMatchItem slot) =>
            slot._playNowButton.IsLive ? "Play" : slot._watchAdToPlayButton.IsLive ? "Advert" : slot._fameText.Text;
    }

    [Fact]
    public void A_match_is_said_to_have_brought_what_its_cup_has_gained_by_it()
    {
        Enter();
        var (rewards, user) = (_game.Get<MatchRewardsTracker>(), UserRepresentation.Instance.User.Id!);
        Assert.Equal([150, 50, 60, 70], new[] { 150, 50, 60, 70 }.Select(fame => FameToldOf(fame)));
        Assert.Equal((0, 0, 40), (FameToldOf(90, toItsEnd: false), FameToldOf(40), FameToldOf(90)));

        // The next cycle is not entered yet.
        Provider.FinishDay(4);
        Provider.RequestTournamentData(null);
        Assert.Equal(0, FameToldOf(400));

        int FameToldOf(int fame, bool toItsEnd = true)
        {
            var (reporter, match) = (_game.App.Context.Make<LocalGameReporter>(), new MatchMetadata { Id = Cup.Id, MatchType = MatchType.Tournament });
            var before = rewards.Fame;
            foreach (var round in (int[])[0, fame])
                reporter.ReportRoundData(user, round, match);
            if (toItsEnd)
                reporter.RaportAttempt(user, match);
            return rewards.Fame - before;
        }
    }

    [Fact]
    public void The_first_match_of_a_cup_is_followed_by_its_climb()
    {
        AddTickets(1);
        Preferences.Set("FirstTimeRulesDone", 1);
        Manager.EnterTournament(Cup.Id, null);
        PlayMatches(0, 400);

        _game.RunUntil(() => Scenes.Find<LeagueRankListActivity>() is not null);
    }

    [Fact]
    public void A_day_ends_at_midnight_and_takes_its_screen_along()
    {
        var midnight = Afternoon.Date.AddDays(1);
        Preferences.Set("FirstTimeRulesDone", 1);
        Enter();
        _game.RunToMenu();
        _game.App.UtcNow = midnight.AddSeconds(-30);
        _game.Click("Play");
        _game.Run(1);
        Assert.StartsWith("0:00:2", Scenes.Find<TournamentDayItem>()!._dayEndTimerText._timeText.Text);

        _game.App.UtcNow = midnight;
        _game.Run(1.1f);

        Assert.Null(Scenes.Find<TournamentActivity>());
        var card = Scenes.Find<UIPlayerTournamentRankingDetails>()!;
        Assert.Equal(("Day <color=yellow>2</color>/4", "Day ends in"), (card._tournamentDayText.Text, card._timeLeftText.Text));
        Assert.StartsWith("23:59:", card._countdownTimer._timeText.Text);
    }

    [Fact]
    public void Escape_in_the_cups_room_leads_back_to_the_league()
    {
        Enter();
        _game.RunToMenu();
        _game.Tap("Escape");
        _game.RunToMenu();

        AssertBackInTheLeague();
    }

    [Theory]
    [InlineData(4.1)]
    [InlineData(34)]
    public void A_cup_that_ended_while_the_player_was_away_is_shown_and_paid_once(double days)
    {
        Enter();
        WinEverything();
        var before = Wealth;

        // The first run ends before the menu, so the prize has to wait on disk.
        Start(Afternoon.AddDays(days), toMenu: false);
        _game.RunUntil(() => _game.Get<TournamentEndDataProvider>().Data.Data.Count == 1);
        Start(Afternoon.AddDays(days), toMenu: false);
        _game.RunUntil(() => Scenes.Find<TournamentFinishedActivity>() is not null);
        _game.RunToMenu();
        Start(Afternoon.AddDays(days + 0.01));

        Assert.Equal((before.Coins + 800, before.Fame + 1500, before.Boxes + 1), Wealth);
        Assert.True(_game.Get<HeroSkinsManager>().SkinUnlocked("kite", "jetstream"));
        Assert.Null(_game.Get<TournamentActivityTracker>().SelectedTournament);
    }

    [Theory]
    [InlineData(8, "200", "700")]
    [InlineData(4, null, null)]
    public void Whoever_wins_a_prize_is_told_of_it_even_below_the_first_three(int matches, string? coins, string? fame)
    {
        Enter();
        for (var match = 0; match < matches; match++)
            PlayMatches(match / 4, 200);
        Provider.FinishDay(4);
        _game.RunUntil(() => Scenes.Find<TournamentFinishedActivity>() is not null || Scenes.Find<LeagueFinishedFailedActivity>() is not null);

        var prize = Scenes.Find<TournamentFinishedActivity>()?._prize;
        Assert.Equal((coins, fame), (prize?._coinsText.Text, prize?._fameText.Text));
    }

    [Fact]
    public void A_match_across_the_end_counts_no_further_and_a_second_win_pays_again()
    {
        var before = Wealth;
        for (var cycle = 0; cycle < 2; cycle++)
        {
            Enter();
            WinEverything();
            Provider.TryToAddMatchData(Cup.Id, 100, 3, combineFame: false);
            Provider.FinishDay(4);
            Provider.TryToAddMatchData(Cup.Id, 150, 3, combineFame: true);
            Provider.RaportAttempt();
            PlayMatches(3, 100);

            Assert.All(Cup.DayData, day => Assert.Equal((0, 0), (day.Attempts, day.TournamentFame)));
            WaitForTheQueue();
            AssertBackInTheLeague();
        }

        Assert.Equal((before.Coins + 2 * 800, before.Fame + 2 * 1500, before.Boxes + 2), Wealth);
    }

    [Theory]
    [InlineData(4, 12)]
    [InlineData(8, 7)]
    [InlineData(16, 1)]
    public void As_many_matches_reach_the_same_place_in_each_of_three_cups(int matches, int place)
    {
        for (var cycle = 0; cycle < 3; cycle++)
        {
            Enter();
            for (var match = 0; match < matches; match++)
                PlayMatches(match / 4, 200);

            Assert.Equal((place, matches * 200), (Own.Rank, Own.Stats.Fame));
            Provider.FinishDay(4);
        }
    }

    [Fact]
    public void Only_his_own_matches_move_a_player_in_his_cup()
    {
        Enter();
        PlayMatches(0, 200);
        var rank = Own.Rank;
        _game.App.UtcNow = Afternoon.AddHours(20);

        // As after a match of another cup.
        Provider.Simulate();

        Assert.Equal(rank, Own.Rank);
    }

    /// <summary>It counted the matches of all cycles together, and began each with the last one's table.</summary>
    [Fact]
    public void A_cup_that_an_older_version_began_goes_on_by_its_own_matches()
    {
        Enter();
        PlayMatches(0, 200, 200);
        var rank = Own.Rank;
        Cup.MatchNumber = 18;
        Cup.RankingList.FindAll(row => row.Ranking != Own).ForEach(row => row.Ranking.Stats.Fame += 2000);

        Provider.Simulate();

        Assert.Equal(rank, Own.Rank);
        Assert.All(Cup.RankingList, row => Assert.InRange(row.Ranking.Stats.Fame, 0, 5000));
    }

    [Fact]
    public void Who_wins_a_cup_and_plays_no_match_of_the_next_is_last_there_and_wins_nothing()
    {
        Enter();
        WinEverything();
        Provider.FinishDay(4);
        WaitForTheQueue();
        var before = Wealth;

        Enter();
        Provider.Simulate();
        Assert.Equal((18, 0), (Own.Rank, Own.Stats.Fame));
        Provider.FinishDay(4);
        WaitForTheQueue();

        Assert.Equal(before, Wealth);
        AssertBackInTheLeague();
    }

    [Fact]
    public void A_match_that_was_left_is_spent_and_lifts_nobody()
    {
        Enter();
        var before = Wealth;
        foreach (var day in Cup.DayData)
        {
            for (var match = 0; match < day.MaxMatchesPerDay; match++)
                Provider.TryToAddMatchData(Cup.Id, 200, day.DayIndex, combineFame: false);
        }

        Assert.All(Cup.DayData, day => Assert.True(day.DidCompleteAllMatches()));
        Assert.Equal((18, 0), (Own.Rank, Own.Stats.Fame));
        Provider.FinishDay(4);
        WaitForTheQueue();
        Assert.Equal(before, Wealth);
    }

    [Theory]
    [InlineData(MatchType.League, false)]
    [InlineData(MatchType.Tournament, false)]
    [InlineData(MatchType.Tournament, true)]
    public void A_day_and_a_cup_that_end_in_a_match_or_on_the_way_to_it_are_each_told_and_paid_once_after_it(MatchType type, bool onTheWay)
    {
        TestProgram.ShortenMatches(seconds: 2);
        Preferences.Set("FirstTimeRulesDone", 1);
        Enter();
        WinEverything();
        Cup.DayData[0].Attempts--;
        Cup.DayData[0].MatchData.RemoveAt(0);
        var fame = Own.Stats.Fame = Cup.TournamentFame;
        List<TournamentPrize?> prizes = [];
        _game.Get<TournamentEndDataProvider>().OnTournamentRewardConsumed += prizes.Add;
        WaitForTheQueue();
        if (type == MatchType.League)
            _game.Click("BackToLeague");
        WaitForTheQueue();
        _game.Click("Play");
        if (type == MatchType.Tournament)
            _game.Click("TournamentPlay");

        if (!onTheWay)
            _game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true });
        _game.App.UtcNow = Cup.EndDateUtc.AddSeconds(5);
        _game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true });
        _game.RunUntil(() => _game.Get<GameModeBase>().CurrentPhase == GamePhase.Attack);
        Post(new ServerWeaponShootEvent(LocalPlayerTeamController.LocalController!.Identity, default));
        _game.RunUntil(() => TestProgram.Reachable("Ok") is not null, seconds: 600);
        var result = Assert.Single(_game.Get<TournamentEndDataProvider>().Data.Data);
        var ownFame = result.RankingList.Find(row => row.User.Id == UserRepresentation.Instance.User.Id)!.Ranking.Stats.Fame;
        Assert.Equal(type == MatchType.Tournament, ownFame > fame);
        _game.Click("Ok");
        WaitForTheQueue();

        Assert.Equal(1, Assert.Single(prizes)?.RequiredMinPlace);
        Assert.Null(_game.Get<LeagueCycleTracker>().Data.Data);
        Assert.False(_game.Get<MatchRewardsTracker>().HasRewards());
        AssertBackInTheLeague();
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 2, "Matches left over from yesterday: 2. You can still make up for it.")]
    [InlineData(3, 0, "Come and see your place, and take your prize.", "There is still somebody ahead of you.")]
    [InlineData(3.5, 0)]
    public void A_player_who_leaves_is_reminded_of_his_cup(double days, int matches, params string[] messages)
    {
        Enter();
        PlayMatches(0, [.. Enumerable.Repeat(200, matches)]);
        _game.App.UtcNow = Afternoon.AddDays(days);

        _game.App.Paused = true;

        var scheduled = ((OfflineNotifications)OutsideServices.Current.Notifications).Scheduled.OfType<CustomAndroidNotification>();
        Assert.Equal(messages, scheduled.Where(it => it.NotificationChannel == "Tournament").Select(it => it.NotificationMessage));
    }

    [Fact]
    public void A_league_without_settings_gets_one_cup_that_starts_anew()
    {
        AddTickets(1);
        Provider.RemoveTournament(Cup);
        var provider = _game.App.Context.Make<TournamentSimulationManager>(new TournamentSettings { Settings = [] });
        _game.Get<LeagueManager>().UserLeagueData!.CurrentLeague.UpdateLeagueType(LeagueType.CityOpen);

        provider.EvaluateAvailabilityofTournaments();
        provider.EvaluateAvailabilityofTournaments();
        provider.FinishDay(5);
        provider.RequestTournamentData(null);

        var cup = Assert.Single(_game.Get<TournamentDataProvider>().Data.LeagueTournaments);
        Assert.Equal((LeagueType.CityOpen, 0), (cup.LeagueType, cup.GetCurrentDay()?.DayIndex));
    }

    /// <summary>Such clocks are right again by themselves, and no day of the cup may be lost meanwhile.</summary>
    [Fact]
    public void A_clock_that_is_some_hours_slow_for_a_while_leaves_the_cup_its_days()
    {
        Enter();
        var (start, end) = (Cup.StartDateUtc, Cup.EndDateUtc);
        Start(Afternoon.AddHours(-16));
        Start(Afternoon);

        Assert.Equal((start, end, 0), (Cup.StartDateUtc, Cup.EndDateUtc, Cup.GetCurrentDay()?.DayIndex));
    }

    [Theory]
    [InlineData(long.MaxValue, true)]
    [InlineData(-1, true)]
    [InlineData(135_000_000_000_000_000, false)]
    public void A_date_that_is_none_or_years_ahead_does_not_stop_the_cup(long fileTime, bool isDamage)
    {
        Enter();
        _game.Get<TournamentDataProvider>().Modify(_ => Cup.StartDateTimeUTCLong = Cup.EndDateTimeUTCLong = fileTime);
        Start(Afternoon, toMenu: false);
        _game.Expect("TournamentData");
        _game.RunToMenu();

        Assert.Equal((0, !isDamage), (Cup.GetCurrentDay()?.DayIndex, Cup.Entered));
    }

    void Start(DateTime now, bool toMenu = true)
    {
        _game?.Dispose();
        _game = new TestProgram(_folder, utcNow: now);
        if (toMenu)
            _game.RunToMenu();
    }

    void AssertBackInTheLeague() => Assert.Equal(
        (false, true, true), (Manager.IsSet, Scenes.Find<UIRanking>()!.IsShowingLeague(), _game.MenuIsUsable));

    /// <summary>Closes every screen that the menu brings up by itself.</summary>
    void WaitForTheQueue()
    {
        _game.RunUntil(() => Scenes.Find<StartSequence>() is not null);
        _game.Run(1.1f);
        for (_game.RunUntil(MayAct); !IsOver(); _game.RunUntil(MayAct))
            _game.Click(WayOn()!);

        static bool MayAct() => IsOver() || WayOn() is not null;

        static bool IsOver() => !Scenes.FindAll<TaskSequence>().Any(queue => queue.IsRunning);

        static Button? WayOn() => TestProgram.Reachable("GoOn") ?? TestProgram.Reachable("Back");
    }

    void AddTickets(int count) => _game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = count });

    void Enter()
    {
        AddTickets(1);
        Manager.EnterTournament(Cup.Id, null);
    }

    void WinEverything() => Cup.DayData.ForEach(day => PlayMatches(day.DayIndex, 200, 200, 200, 200));

    /// <summary>Between two matches the menu asks for the data.</summary>
    void PlayMatches(int day, params int[] fames)
    {
        foreach (var fame in fames)
        {
            Provider.TryToAddMatchData(Cup.Id, fame, day, combineFame: false);
            Provider.RaportAttempt();
            Manager.ForceUpdate();
        }
    }
}
