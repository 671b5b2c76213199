namespace Zarvel.Game.Tests;

public sealed class BackendTests : IDisposable
{
    readonly TestGame _game = new(before: () => ApplicationStartMode.Mode = ApplicationStartMode.StartMode.Online);

    public BackendTests() => _game.RunUntil(() => _game.Get<LeagueManager>().IsSet);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void What_a_server_reports_comes_back_as_a_ranking_under_the_new_name()
    {
        var user = UserRepresentation.Instance.User;
        var stats = new Stats { Kills = 5, Fame = 1200, QuadraKills = 1 };
        UserRepresentation.Instance.UpdateName("Nadia");
        _game.App.Context.Make<PlayFabServerReporterService>()
            .ReportStatisticRequest([new() { User = user, Stats = stats }, new() { User = new() { Id = "Bot_Juno" } }]);
        List<PlayerRankingData>? rows = null;

        _game.Get<IDataService>().GetLeagueRanking(user.Id!, 10, "Fame", (answer, _) => rows = answer);
        _game.Step();

        var row = Assert.Single(rows!);
        Assert.Equal(("Nadia", 1, stats), (row.User.UserName, row.Ranking.Rank, row.Ranking.Stats));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void An_empty_or_refused_answer_is_no_success(bool refused, int errors)
    {
        _game.Expect("The backend refused");
        ((LocalProfileBackend)_game.Get<IProfileBackend>()).Failing = refused;
        List<(RankingData?, bool)> answers = [];

        _game.Get<IDataService>().GetRankingDataRequest("nobody", "Fame", (ranking, success) => answers.Add((ranking, success)));
        _game.Step();

        Assert.Equal([(null, false)], answers);
        Assert.Equal(errors, _game.Errors.Count());
    }

    [Fact]
    public void Names_fill_their_fields_and_the_last_of_two_counts() => Assert.Equal(
        new Stats { Kills = 5, Damage = 300 },
        PlayFabStatistics.RecreateStats([new("Kills", 1), new("Damage", 300), new("Luck", 9), new("Kills", 5)]));
}
