namespace Zarvel.Game.Tests;

/// <summary>What no screen or service of the game uses so far.</summary>
public sealed class SpareCareerTypesTests
{
    [Fact]
    public void The_tuning_aid_tells_the_ideal_place_and_that_of_a_player_who_lags()
    {
        var tester = new TournamentTester
        {
            GwarantowanaPozycjaCurve = Curve.Linear, OffsetPozycjaCurve = Curve.Linear,
            Players = 18, AllMatches = 16, CurrentPlayerMatches = 4, BotPlayerMatches = 5,
        };

        Assert.Equal((14, 15), (tester.MiejsceIdealne, tester.CurrentPosition));
    }

    [Theory]
    [InlineData(LeagueType.CityOpen, 0, 2, 3)]
    [InlineData(LeagueType.CityOpen, 0, 1, null)]
    [InlineData(LeagueType.CityOpen, 1, 2, null)]
    [InlineData(LeagueType.MasterLeague, 0, 2, null)]
    public void Tickets_are_found_by_league_table_and_place(LeagueType league, int table, int place, int? tickets)
    {
        var settings = new TicketSettings { LeagueTicketRewards = [new(LeagueType.CityOpen, [new([new(2, TicketAmount: 3)])])] };

        Assert.Equal(tickets, settings.GetClaimRules(league, table, place)?.TicketAmount);
    }

    [Fact]
    public void Records_are_written_as_they_were_read()
    {
        Check<TicketBundle>("""{"BundleId":"Starter","Ticket":{"TicketType":1,"Count":3}}""");
        Check<TournamentData>("""{"DayData":[{"DayIndex":1,"MaxMatchesPerDay":4,"Attempts":1,"MatchData":[{"Fame":80}]}]}""");
        Check<RankHistory>($$"""{"PlayerRankingData":{{Json.Write(new PlayerRankingData { Ranking = { Rank = 7 } })}}}""");
        Check<BluePrintSO>("""{"BluePrints":[{"Identifier":{"WeaponType":19,"GrenadeType":1},"PointsPrimary":30,"PointsSecondary":5}]}""");

        static void Check<T>(string text) where T : class => Assert.Equal(text, Json.Write(Json.Read<T>(text)));
    }

    [Fact]
    public void What_the_player_was_told_of_tournaments_is_kept()
    {
        using var game = new TestGame();
        Assert.Null(new TournamentAvailibilityTracker().Data.Meta);

        new TournamentAvailibilityTracker().Modify(data => data.Meta = new() { WasFirstTimeTournamentAvailbilityShown = true });

        Assert.True(new TournamentAvailibilityTracker().Data.Meta?.WasFirstTimeTournamentAvailbilityShown);
    }

    [Fact]
    public void The_holder_of_the_first_pistols_view_leaves_its_look_alone()
    {
        using var game = new TestGame();
        Material[] worn = [new("Worn")];
        var renderer = new Renderer { SharedMaterials = worn };
        var view = new ArmoryModelView { _unlockedMaterials = [new(renderer, [])], _lockedMaterials = [new(renderer, [])] };

        Scenes.Active.Add(new SceneObject("Glock") { renderer, view, new ArmoryViewManager { _glock = new(view) } });
        game.Step();

        Assert.Equal(worn, renderer.SharedMaterials);
    }

    [Fact]
    public void A_ticket_reward_and_a_locked_cup_say_what_they_are()
    {
        using var game = new TestGame();
        var reward = new TicketReward { _gold = new(), _silver = new(), _bronze = new(), _tickets = new(Theme.Body) };
        var locked = new TournamentListItemLocked { _detailsInfo = new(Theme.Body) };

        reward.SetCup(2);
        reward.SetTickets(3);
        locked.SetData("City Open");

        Assert.Equal((false, true, false, "3"), (reward._gold.Active, reward._silver.Active, reward._bronze.Active, reward._tickets.Text));
        Assert.Equal("Advance to <color=#FAFF00>City Open</color> to unlock.", locked._detailsInfo.Text);
    }

    [Fact]
    public void Only_a_player_of_the_top_table_is_reminded_of_the_way_into_the_cup()
    {
        using var game = new TestGame();
        game.RunUntil(() => game.Get<LeagueManager>().IsSet);
        var (leagues, notifier) = (game.Get<SimulationManager>(), game.App.Context.Make<AdvanceToTournamentNotification>());
        for (var day = 0; day < 2; day++)
        {
            Assert.Null(notifier.PrepareNotification());
            leagues.SetAttempts(1000);
            leagues.AddAttempt(leagues.GetUserLeague()!.CurrentSubLeague.LeageuId);
            leagues.FinishDay();
            leagues.LeagueUpdate();
        }

        Assert.Equal("The cup is still open", notifier.PrepareNotification()?.NotificationTitle);
    }
}
