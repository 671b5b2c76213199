using Calls = Zarvel.Game.Network.LocalBackend.Calls;

namespace Zarvel.Game.Tests;

public sealed class MatchmakingTests
{
    [Theory]
    [InlineData(4, 1, "L1 B1 B1 B1 B2 B2 B2 B2")]
    [InlineData(3, 2, "L2 B1 B1 B1 B2 B2")]
    [InlineData(5, 1, "L1 B1 B1 B1 B1 B2 B2 B2 B2")]
    public void Bots_fill_the_other_seats_as_far_as_there_are_profiles(int perTeam, int team, string seats)
    {
        using var game = new TestGame();
        game.Run(1);

        var launch = game.Get<GameLauncher>().CreateLocalGameWithBots(perTeam, team);

        Assert.Equal(seats, string.Join(' ', launch.Seats.Select(seat => $"{seat.PlayerType.ToString()[0]}{seat.Team}")));
        Assert.Same(UserRepresentation.Instance.User, launch.LocalPlayerSeat!.User);
        Assert.Distinct(launch.Seats.Select(seat => seat.User.UserName));
    }

    [Fact]
    public void Arenas_rotate_counting_from_the_first_match()
    {
        static ScenesInfo[] Arenas(params string[] names) => [.. names.Select(name => new ScenesInfo(name, "", 1))];
        var scenes = new ScenesSO
        {
            Default = Arenas("d")[0],
            PredefinedLeagueScenes = Arenas("p0", "p1", "p2"),
            RepeatingLeagueScenes = Arenas("r0", "r1"),
        };

        Assert.Equal(
            ["d!", "p0", "p1", "p2", "r1", "r0", "r1"],
            Enumerable.Range(-1, 7).Select(match => scenes.Get(match, out var arena) ? arena.Gameplay : $"{arena.Gameplay}!"));
    }

    [Fact]
    public void A_new_offline_search_replaces_the_one_that_waits()
    {
        using var game = new TestGame(change: setup => setup with { DevelopmentBuild = false });
        var matchmaking = game.Get<IMatchmaking>();
        List<double> found = [];
        matchmaking.OnMatchFound += _ => found.Add(Time.RealNow);

        matchmaking.FindMatch("4vs4");
        game.Run(5);
        matchmaking.FindMatch("4vs4");
        game.Run(15);

        Assert.InRange(Assert.Single(found), 13, 14.1);
    }

    [Theory]
    [InlineData(Calls.Login, "Login before creating matchmaking ticket")]
    [InlineData(Calls.CreateTicket, "Matchmaking error: The backend refused CreateTicket.")]
    [InlineData(Calls.GetTicket, "Matchmaking error: The backend refused GetTicket.")]
    [InlineData(Calls.GetMatch, "Matchmaking error: The backend refused GetMatch.")]
    [InlineData(Calls.None, "Matchmaking canceled")]
    public void An_online_search_that_fails_or_is_given_up_leads_back_to_the_menu(Calls failing, string logged)
    {
        using var game = new OnlineGame(backend => (backend.Failing, backend.SecondsToMatch) = (failing, failing == Calls.None ? 1000 : 0));
        game.Expect(logged, $"The backend refused {failing}", "Matchmaking error");
        Scenes.Register(ScenePaths.Client, _ => { });
        game.Run(1);

        Search();
        game.RunUntil(() => Scenes.Active.Path == ScenePaths.Client, seconds: 130);

        Assert.Contains(logged, game.Logged);
        Assert.True(game.Get<UIToastMessage>()._messageRectTransform.Active, "The player is told why.");
    }

    [Theory]
    [InlineData(Calls.Login)]
    [InlineData(Calls.CreateTicket)]
    [InlineData(Calls.GetTicket)]
    [InlineData(Calls.GetMatch)]
    public void A_call_that_is_never_answered_leads_back_to_the_menu(Calls lost)
    {
        using var game = new OnlineGame(backend => backend.Silent = lost);
        game.Expect("Login before creating", "Matchmaking error", "The backend does not answer");
        Scenes.Register(ScenePaths.Client, _ => { });
        game.Run(1);

        Search();
        game.RunUntil(() => Scenes.Active.Path == ScenePaths.Client);

        Assert.StartsWith("The search failed", game.Get<UIToastMessage>()._messageLabel.Text);
    }

    [Theory]
    [InlineData(false, 0.1f, "Matchmaking canceled", 0.2f)]
    [InlineData(true, 0.1f, "Matchmaking canceled", 6.5f)]
    [InlineData(true, float.PositiveInfinity, "Matchmaking error: The backend does not answer.", 20.5f)]
    public void A_player_who_cancels_gets_back_to_the_menu_and_can_search_again(
        bool online, float delay, string logged, float withinSeconds)
    {
        using var game = online ? new OnlineGame(backend => backend.SecondsToMatch = 1000) : new TestGame();
        game.Expect(logged, "The backend does not answer");
        Scenes.Register(ScenePaths.Client, _ => { });
        game.Run(1);

        for (var search = 1; search <= 2; search++)
        {
            Search();
            game.RunUntil(() => TestProgram.Reachable("Cancel") is not null);
            (game as OnlineGame)?.Backend.Delay = delay;
            game.Run(0.3f);
            Controls.Set("Escape", true);
            game.RunUntil(() => Scenes.Active.Path == ScenePaths.Client, withinSeconds);
            Controls.Set("Escape", false);
            (game as OnlineGame)?.Backend.Delay = 0.1f;
            game.Run(30);

            Assert.Equal(ScenePaths.Client, Scenes.Active.Path);
            Assert.Equal(search, game.Logged.Count(line => line == logged));
        }
    }

    [Fact]
    public void A_slow_backend_leads_to_its_server_once_and_again_after_the_match()
    {
        using var network = new RemoteMatch();
        var port = RemoteMatch.PortOf(network.Serve());
        var game = network.Add(new OnlineGame(backend => backend.Match.Server = LocalMatch.At(port)));
        network.Run(1);
        game.Backend.Delay = 7;

        for (var search = 1; search <= 2; search++)
        {
            game.Do(Search);
            network.RunUntil(() => game.Do(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true }));
            network.Run(15);
            Assert.Equal(search, game.Logged.Count(line => line == "Match information retrieved"));
            game.Do(game.Get<NewNetworkManager>().Stop);
            network.Run(3);
        }

        Assert.Empty(network.Errors);
    }

    [Fact]
    public void Every_tip_has_room_beside_the_cancel_button()
    {
        using var game = new TestGame();
        Search();
        game.Step(3);
        Widget[] tips = [.. Scenes.Find<UILoadingScreenTips>()!._tipsContainer.Children];

        Assert.All(tips, tip =>
        {
            Array.ForEach(tips, other => other.Active = other == tip);
            Assert.InRange(tip.ScreenRect.Max.X, 1, TestProgram.Reachable("Cancel")!.ScreenRect.Min.X);
        });
    }

    static void Search()
    {
        MatchmakingSettings.CreateInstance(MatchmakingType.Queue, "4vs4");
        Scenes.Load(ScenePaths.Matchmaking);
    }
}
