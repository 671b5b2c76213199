namespace Zarvel.Game.Tests;

/// <summary>What no screen or service of the game uses so far.</summary>
public sealed class SpareTournamentPartsTests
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
            leagues.LeagueUpdate();
            leagues.FinishDay();
            leagues.LeagueUpdate();
        }

        Assert.Equal("The cup is still open", notifier.PrepareNotification()?.NotificationTitle);
    }
}
