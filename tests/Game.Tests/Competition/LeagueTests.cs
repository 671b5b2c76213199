namespace Zarvel.Game.Tests;

public sealed class LeagueTests : IDisposable
{
    const string Me = "me";
    static readonly DateTime Morning = new(2026, 3, 1, 8, 0, 0, DateTimeKind.Utc);

    readonly string _folder = TestApp.NewFolder();
    TestGame _game = null!;

    public LeagueTests() => Start(Morning);

    SimulationManager Leagues => _game.Get<SimulationManager>();
    LocalDataStatisticsUpdater Statistics => _game.Get<LocalDataStatisticsUpdater>();
    UserLeague Position => Leagues.GetUserLeague()!;
    RankingData Own => _game.Get<LeagueManager>().UserRow!.Ranking;
    List<SubLeague> Tables => [.. Leagues.Leagues.SelectMany(league => league.SubLeagues)];

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_new_player_starts_twelfth_and_is_steered_up_by_playing()
    {
        Assert.Equal((new SubLeagueIdentifier(LeagueType.StreetBraggers, 0), 12, 500), (Position.Identifier, Own.Rank, Own.Stats.Fame));

        PlayMatch(fame: 200);

        Assert.InRange(Own.Rank, 9, 10);
        Assert.Equal(700, UserRepresentation.Instance.User.Fame);
    }

    [Fact]
    public void The_arrow_tells_the_whole_climb_of_a_match_and_nothing_before_the_first()
    {
        Assert.Equal(0, Own.RankChange);
        for (var match = 0; match < 3; match++)
        {
            var before = Own.Rank;
            PlayMatch(fame: 200);
            Leagues.LeagueUpdate();

            Assert.Equal(before - Own.Rank, Own.RankChange);
        }
    }

    [Fact]
    public void A_reward_that_changes_no_place_leaves_the_arrow_of_the_last_match()
    {
        PlayMatch(fame: 200);
        var climb = Own.RankChange;
        Post(new OnRewardClaimedEvent());

        Assert.InRange(climb, 1, 3);
        Assert.Equal(climb, Own.RankChange);
    }

    /// <summary>Where the script steps down, the rivals strike back; nowhere else does playing cost a place.</summary>
    [Fact]
    public void A_match_and_a_night_take_at_most_three_places_and_leave_what_a_prize_has_brought()
    {
        var falls = 0;
        for (var match = 1; match <= 150; match++)
        {
            if (match % 7 == 0)
            {
                Statistics.UpdateStats(Me, new Stats { Fame = 1500 }, combineExisitng: true);
                Post(new OnRewardClaimedEvent());
            }

            var (table, rank) = (Position.CurrentSubLeague, Own.Rank);
            PlayMatch(App.Current.Random.Range(100, 400));
            var strikeBack = table == Tables[^1] && table.Attemtps >= 25 && table.Attemtps % 5 == 0;
            Assert.InRange(Own.Rank, 1, strikeBack ? rank + 3 : rank);
            falls += Own.Rank > rank ? 1 : 0;
            if (match % 3 != 0)
                continue;

            rank = Own.Rank;
            _game.App.UtcNow = Position.CurrentLeague.EndDateUtc.AddSeconds(5);
            _game.Run(1.1f);
            if (Position.CurrentSubLeague == table)
                Assert.Equal(rank <= 3 ? rank + 3 : rank, Own.Rank);
        }

        Assert.InRange(falls, 5, 20);
    }

    [Fact]
    public void Only_a_league_match_brings_its_box()
    {
        var boxes = _game.Get<LootBoxManager>().LootBoxes;
        PlayMatch(fame: 200);
        foreach (var type in (MatchType[])[MatchType.Tournament, MatchType.None])
            _game.App.Context.Make<LocalGameReporter>().RaportAttempt(Me, new MatchMetadata { MatchType = type });

        Assert.Single(boxes);
    }

    [Theory]
    [InlineData(MatchType.League, 150)]
    [InlineData(MatchType.None, 0)]
    public void A_match_is_said_to_have_brought_the_fame_that_its_table_has_taken(MatchType type, int fame)
    {
        var (reporter, match) = (_game.App.Context.Make<LocalGameReporter>(), new MatchMetadata { MatchType = type });
        foreach (var round in (int[])[0, 100, 50])
            reporter.ReportRoundData(Me, round, match);

        Assert.Equal(fame, _game.Get<MatchRewardsTracker>().Fame);
    }

    [Fact]
    public void Rivals_keep_their_order_and_lose_fame_only_to_a_player_who_overtakes_them()
    {
        for (var match = 1; match <= 40; match++)
        {
            var (before, own) = (Rivals(), Own.Stats.Fame);
            PlayMatch(App.Current.Random.Range(40, 400));
            var after = Rivals();

            Assert.Equal(before.Select(row => row.Id), after.Select(row => row.Id));
            Assert.All(before.Zip(after), pair =>
                Assert.True(pair.Second.Fame >= pair.First.Fame || (pair.First.Fame >= own && pair.Second.Fame < Own.Stats.Fame)));
            if (match % 8 != 0)
                continue;

            Start(_game.App.UtcNow);
            Assert.Equal(after, Rivals());
            _game.App.UtcNow = Position.CurrentLeague.EndDateUtc.AddSeconds(5);
            _game.Run(1.1f);
        }

        (string Id, int Fame)[] Rivals() =>
        [
            .. from row in Tables.SelectMany(table => table.RankingList)
               where row.User.Id != Me
               select (row.User.Id, row.Ranking.Stats.Fame),
        ];
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clock_that_was_a_year_ahead_does_not_stop_the_league(bool restarts)
    {
        Start(Morning.AddYears(1));
        Leagues.LeagueUpdate();
        if (restarts)
            Start(Morning);
        _game.App.UtcNow = Morning;
        _game.Run(1.1f);

        Assert.InRange(Position.CurrentLeague.EndDateUtc, Morning.AddDays(1), Morning.AddDays(1.01));
    }

    [Theory]
    [InlineData(0, 15.5, "The league day is over")]
    [InlineData(0, 14.5, "The league day is over", "An hour to go, and you are in the top three")]
    [InlineData(3, 0, "You finished in the top three")]
    public void A_leader_who_leaves_is_reminded_of_the_end_of_the_day(int daysPlayed, double hours, params string[] titles)
    {
        Start(Morning.AddDays(daysPlayed).AddHours(hours));
        Leagues.LeagueUpdate();
        Statistics.UpdateStats(Me, new Stats { Fame = 9000 }, combineExisitng: true);
        Post(new OnRewardClaimedEvent());

        _game.App.Paused = true;

        var scheduled = ((OfflineNotifications)OutsideServices.Current.Notifications).Scheduled;
        Assert.Equal(titles, scheduled.Select(reminder => reminder.NotificationTitle));
        Assert.Equal(Position.CurrentLeague.EndDateUtc.ToLocalTime(), scheduled[0].FireDate);
        Assert.Equal(daysPlayed > 0, scheduled[0].NotificationMessage.StartsWith("You won Gold", StringComparison.Ordinal));
    }

    [Fact]
    public void Thirty_days_lose_nobody_and_come_back_the_same_after_a_restart()
    {
        int[] sizes = [.. Tables.Select(table => table.RankingList.Count)];
        var everybody = Ids();
        for (var day = 0; day < 30; day++)
        {
            for (var match = App.Current.Random.Range(0, 4); match > 0; match--)
                PlayMatch(App.Current.Random.Range(40, 400));
            _game.App.UtcNow = Position.CurrentLeague.EndDateUtc.AddSeconds(5);
            _game.Run(1.1f);

            Assert.Equal(sizes, Tables.Select(table => table.RankingList.Count));
            Assert.Equal(everybody.Order(), Ids().Order());
        }

        Assert.Equal(everybody.Length, everybody.Distinct().Count());
        Assert.Equal(30, Leagues.ParticipatedLeagueDays);
        Assert.NotEqual(LeagueType.StreetBraggers, Position.CurrentLeague.LeagueType);
        var before = (Position.Identifier, Own.Rank, Own.Stats.Fame, string.Join(' ', Ids()));

        Start(_game.App.UtcNow);

        Assert.Equal(before, (Position.Identifier, Own.Rank, Own.Stats.Fame, string.Join(' ', Ids())));
        Assert.Empty(_game.Errors);

        string[] Ids() => [.. Tables.SelectMany(table => table.RankingList).Select(row => row.User.Id!)];
    }

    [Theory]
    [InlineData("2.05:00:07", 3, "3.00:00:00")]
    [InlineData("0.08:07:00", 1, "1.00:00:00")]
    [InlineData("0.00:00:07", 1, "1.00:00:00")]
    [InlineData("0.00:00:00.5", 1, "1.00:00:00.5")]
    public void A_day_whose_end_is_noticed_late_keeps_its_time_of_day(string late, int days, string endMovesBy)
    {
        var end = Position.CurrentLeague.EndDateUtc;
        _game.App.UtcNow = end + TimeSpan.Parse(late);

        Leagues.LeagueUpdate();

        Assert.Equal(days, Leagues.ParticipatedLeagueDays);
        Assert.All(Leagues.Leagues, league => Assert.Equal(end + TimeSpan.Parse(endMovesBy), league.EndDateUtc));
        Assert.All(Leagues.Leagues, league => Assert.Equal(league.EndDateUtc.AddDays(-1), league.StartDateUtc));
    }

    [Fact]
    public void The_first_moves_up_and_history_and_snapshot_keep_his_place()
    {
        Statistics.UpdateStats(Me, new Stats { Fame = 9000 }, combineExisitng: true);
        Post(new OnRewardClaimedEvent());
        Leagues.FinishDay();
        Leagues.LeagueUpdate();
        Start(_game.App.UtcNow);

        Assert.Equal(1, Position.UserSubLeagueIndex);
        var history = _game.Get<LeagueHistoryDataService>().Data.LeagueHistory;
        Assert.Equal([(0, 1), (1, -1)], history.Select(entry => (entry.SubLeagueIndex, entry.Place)));
        var day = _game.Get<LeagueCycleTracker>().Data.Data!;
        Assert.Equal((0, 1, 20), (day.LastDaySubleague, day.PlayerRanking.Ranking.Rank, day.LastKnownRankingList.Count));
    }

    [Fact]
    public void Fame_paid_outside_a_match_survives_the_next_save()
    {
        Statistics.UpdateStats(Me, new Stats { Fame = 500 }, combineExisitng: true);
        Leagues.AddAttempt(Position.CurrentSubLeague.LeageuId);
        Start(Morning);

        Assert.Equal(1000, Own.Stats.Fame);
    }

    [Fact]
    public void A_draw_puts_exactly_the_wanted_number_above_the_player()
    {
        var table = Position.CurrentSubLeague;
        Own.Stats.Fame = 1000;
        var margins = Values.Get<LeagueSimulationSettings>() with
        {
            MinAdditionalPointsAboveLocalPlayer = 50,
            MaxAdditionalPointsAboveLocalPlayer = 400,
            MinPointsBelowLocalPlayer = 20,
            MaxPointsBelowLocalPlayer = 500,
        };

        LeagueSimulator.SimulateSubLeagueNewStats(table.RankingList, 2, 2, margins, table.GetPlayerRankingData(Me)!, null);
        table.UpdateOrder();

        Assert.Equal((3, 9), (Own.Rank, Own.RankChange));
        Assert.All(table.RankingList[..2], row => Assert.InRange(row.Ranking.Stats.Fame, 1050, 2000));
        Assert.All(table.RankingList[3..], row => Assert.InRange(row.Ranking.Stats.Fame, 501, 999));
    }

    [Fact]
    public void Adding_fame_sums_the_counters_and_clears_what_belongs_to_one_match()
    {
        var stored = new Stats { Kills = 3, Fame = 200, KillingSpree = 2, DoubleKills = 1, Accuracy = 0.5f, Damage = 40 };
        Statistics.UpdateStats("x", stored, combineExisitng: true);
        Statistics.SaveStats();
        Start(Morning);
        Assert.Equal(stored, Statistics.GetStats("x"));

        Statistics.UpdateStats("x", new Stats { Fame = 150 }, combineExisitng: true);

        Assert.Equal(new Stats { Kills = 3, Fame = 350, Damage = 40 }, Statistics.GetStats("x"));
    }

    void Start(DateTime now)
    {
        _game?.Dispose();
        _game = new TestGame(folder: _folder, before: () =>
        {
            App.Current.UtcNow = now;
            Preferences.Set("LocalPlayerId", Me);
        });
        _game.RunUntil(() => _game.Get<LeagueManager>().IsSet);
    }

    void PlayMatch(int fame)
    {
        var reporter = _game.App.Context.Make<LocalGameReporter>();
        var league = new MatchMetadata { MatchType = MatchType.League };
        reporter.ReportRoundData(Me, fame, league);
        reporter.RaportAttempt(Me, league);
    }
}
