namespace Zarvel.Game.Tests;

/// <summary>Somebody joins a match from another machine, mostly on team 2 and when it is well under way.</summary>
public sealed class LateGuestTests : IDisposable
{
    readonly RemoteMatch _network = new();

    public void Dispose() => _network.Dispose();

    [Theory]
    [InlineData("Ball")]
    [InlineData("Territory")]
    [InlineData("LimitedZone")]
    [InlineData("Domination")]
    public void Within_a_second_he_sees_what_the_host_sees(string mode)
    {
        var host = Host(MatchPlan.Of(mode));
        var runner = host.SpawnIdleBot(1);
        host.RunUntil(() => host.Rules.RoundInProgress);
        host.Run(11);
        runner.Respawn(new(0, 0, mode == "Ball" ? 0 : -2), default);
        host.Run(12);

        // He runs on with the ball, and makes a gate open.
        runner.Respawn(new(7.5f, 0, -14), default);
        var guest = Join(host);
        _network.Run(1);

        var (there, here) = (host.Do(Sight), guest.Do(Sight));
        Assert.Equal(there.States, here.States);
        Assert.All(there.Numbers.Zip(here.Numbers), pair => Assert.Equal(pair.First, pair.Second, 0.2f));
        Assert.Contains(mode == "Ball" ? $"carried by {runner.NetId}" : "middle Team1", there.States);
        Assert.Equal(mode == "LimitedZone", there.States.Contains("gate Team1 locked False open True"));
        Assert.Equal(mode is "Territory" or "LimitedZone", guest.Do(() => Scenes.FindAll<TerritoryBarrier>().Any(StopsHimAtTeam1sZones)));

        static bool StopsHimAtTeam1sZones(TerritoryBarrier barrier) => barrier.Blocks && barrier.SceneObject.Position.Z < 0;
    }

    [Theory]
    [InlineData("Ball")]
    [InlineData("Territory")]
    [InlineData("LimitedZone")]
    [InlineData("Domination")]
    public void On_a_dedicated_server_he_comes_to_life_and_takes_what_lies_in_the_middle(string mode)
    {
        var guest = _network.Join(RemoteMatch.PortOf(_network.Serve(mode: mode)));
        _network.RunUntil(() => guest.Do(() => Scenes.Find<GameModeBase>() is { RoundInProgress: true }));
        _network.Run(1);
        var fighter = RemoteMatch.FighterOf(guest)!;
        Assert.Equal(PlayerTeamController.PlayerState.Alive, fighter.State);

        guest.Do(() => fighter.Respawn(new(0, 0, mode == "Ball" ? 0 : -2), default));
        _network.RunUntil(() => guest.Do(Sight).States.Intersect([$"carried by {fighter.NetId}", $"middle {fighter.Team}"]).Any());
    }

    [Theory]
    [InlineData("Yard")]
    [InlineData("Ball")]
    [InlineData("LimitedZone")]
    public void In_the_warm_up_he_chooses_his_hero_like_everybody(string mode)
    {
        var host = Host(MatchPlan.Of(mode));
        host.RunUntil(() => host.Rules is { CurrentPhase: GamePhase.Warmup, RoundInProgress: true });
        var guest = Join(host);
        _network.Run(1);

        Assert.Equal(GamePhase.Warmup, host.Rules.CurrentPhase);
        Assert.True(guest.Do(() => Scenes.Find<CharacterSelectionActivity>().Exists()));
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("Domination")]
    public void Before_the_next_game_he_reads_its_rules_and_no_longer_the_last_ones_result(string mode)
    {
        var server = _network.Serve(mode: mode);
        var guest = _network.Join(RemoteMatch.PortOf(server));
        var rules = PlayToTheEnd(server, guest);
        Assert.Equal((true, false), guest.Do(Cards));
        _network.RunUntil(() => rules.GameInProgress);
        _network.Run(1);
        Assert.Equal((false, true), guest.Do(Cards));

        static (bool Result, bool Rules) Cards() => (
            Scenes.Find<UIRoundDisplay>()!._content.SceneObject.ActiveInScene,
            Scenes.FindAll<Widget>().First(group => group.SceneObject.Name == "Rules").SceneObject.ActiveInScene);
    }

    [Fact]
    public void On_a_dedicated_server_his_hurried_clicks_start_the_next_game_and_do_not_cost_him_his_place()
    {
        var server = _network.Serve(mode: "Domination");
        var guest = _network.Join(_network.AddRelay(RemoteMatch.PortOf(server), delay: 0.075f, loss: 0).Port);
        var rules = PlayToTheEnd(server, guest);
        for (var clicks = 0; clicks < 15; clicks++)
        {
            guest.Do(() => Scenes.Find<UIDominationEndPanel>()?._restartButton.Click());
            _network.Step();
        }

        _network.RunUntil(() => !rules.Exists() && guest.Do(() => Scenes.Find<GameModeBase>() is { RoundInProgress: true }));
        Assert.True(RemoteMatch.FighterOf(guest)!.JoinedTeam);
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("Domination")]
    public void He_reads_who_won_the_rounds_before_he_came(string mode)
    {
        var host = Host(MatchPlan.Of(mode));
        host.RunUntil(() => host.Rules.RoundInProgress);
        host.Rules.AddTeam1Score(1000);
        host.RunUntil(() => host.Rules is { CurrentRound: 2, RoundInProgress: true });

        var guest = Join(host);
        _network.Run(1);

        Assert.Equal(["1:0", "0:1"], new TestGame[] { host, guest }.Select(game => game.Do(() => Scenes.Find<UIRoundsWon>()!._tally.Text)));
    }

    [Fact]
    public void He_does_not_take_the_ball_along_from_where_he_appeared_or_fell()
    {
        var host = Host(MatchPlan.Of("Ball"));
        host.RunUntil(GamePhase.Attack);
        host.Run(2);
        var balls = host.Get<BallManager>();
        var guest = Join(host);
        var own = _network.EnterPlay(guest);
        Assert.Null(balls.PlayerWithBall);

        guest.Do(() => own.Respawn(Vector3.Zero, default));
        _network.RunUntil(() => balls.PlayerWithBall is not null);
        var fighter = RemoteMatch.TwinAt(host, own);
        host.Do(() => fighter.Kill());
        _network.RunUntil(() => fighter.State == PlayerTeamController.PlayerState.Alive);
        _network.Run(1);
        Assert.Null(balls.PlayerWithBall);
    }

    [Fact]
    public void A_point_scored_before_he_came_is_no_news_at_his_first_rounds_end()
    {
        var host = Host(new MatchPlan { Settings = TestMatch.Quick with { ScoreReplayTime = 0.5f } });
        host.RunUntil(GamePhase.Attack);
        host.Player.Respawn(host.Mode.YardZonesOnly[^1].SceneObject.Position, default);
        host.RunUntil(() => host.Mode is { Team1Points: 1, CurrentRound: 2, Phase: GamePhase.Attack });

        var guest = Join(host);
        host.Do(host.Mode.SkipRoundTime);
        _network.Run(1.5f);

        Assert.All(guest.Do(() => Scenes.FindAll<UIEndRoundScore>()), verdict => Assert.False(verdict._redTeamMessage.Active));
    }

    [Fact]
    public void Mines_and_shields_from_before_he_came_show_him_whose_they_are()
    {
        var host = Host(new());
        var other = RemoteMatch.TwinAt(host, _network.EnterPlay(_network.Join(RemoteMatch.PortOf(host))));
        host.RunUntil(() => host.Rules.RoundInProgress);
        host.Do(() => Array.ForEach([host.Player, other], fighter =>
        {
            fighter.Get<PlayerMinesController>()!.ServerPlaceMine(new(fighter.SceneObject.Position, fighter.TeamId, false, Vector3.Up));
            Scenes.Find<ShieldsManager>()!.SpawnShield(fighter.Get<PlayerShieldController>()!);
        }));

        var guest = _network.Join(RemoteMatch.PortOf(host));
        var own = _network.EnterPlay(guest).TeamId;

        Assert.Equal([(1, own == 1, own == 1), (2, own == 2, own == 2)], guest.Do(() => Scenes.FindAll<Mine>())
            .Select(mine => (mine.TeamId, IsBlue(mine), mine._radiusVisualizerFloor.Active)).Order());
        Assert.Equal([(1, own == 1), (2, own == 2)], guest.Do(() => Scenes.FindAll<Shield>())
            .Select(shield => (shield.Owner!.SceneObject.Need<PlayerTeamController>().TeamId, IsBlue(shield))).Order());

        static bool IsBlue(Component thing) =>
            thing.SceneObject.Need<Renderer>(In.Children).Material.Accent == Figure.PaintOf(friendly: true).Paint;
    }

    static (List<string> States, List<float> Numbers) Sight()
    {
        var (mode, pillars) = (Scenes.Find<GameModeBase>()!, Scenes.FindAll<PillarBase>());
        List<string> states =
        [
            .. pillars.Select(pillar => $"{(pillar.SceneObject.Position == Vector3.Zero ? "middle" : "pillar")} {pillar.Ownership}"),
            .. Scenes.FindAll<ZoneBase>().Select(zone => $"zone {zone.Ownership}"),
            .. Scenes.FindAll<TerritoryBarrier>().Select(barrier => $"barrier {barrier.Ownership} {barrier.Closed}"),
            .. Scenes.FindAll<TerritoryGate>()
                .Select(gate => $"gate {gate.Owneship} locked {gate.Closed} open {gate.OcclusionPortal!.Open}"),
            .. Scenes.FindAll<BallManager>().Select(balls => $"carried by {balls.PlayerWithBall?.NetId}"),
            .. Scenes.FindAll<Ball>().Select(ball => $"ball shown {ball.VisibleBall.Active}"),
            $"bags {Scenes.FindAll<BallBag>().Count(bag => bag.Ball.Active)}",
        ];
        List<float> numbers =
        [
            mode.RoundTimer,
            .. pillars.Select(pillar => pillar.Timer),
            .. Scenes.FindAll<TerritoryLimitedZone>().SelectMany(zone => new[] { zone.Team1TeamTimer, zone.Team2TeamTimer }),
            .. Scenes.FindAll<Ball>().SelectMany(ball => new[] { ball.Position.X, ball.Position.Z }),
        ];
        return (states, numbers);
    }

    GameModeBase PlayToTheEnd(TestGame server, TestGame guest)
    {
        _network.RunUntil(() => guest.Do(() => Scenes.Find<GameModeBase>() is { RoundInProgress: true }));
        var rules = server.Do(() => Scenes.Find<GameModeBase>()!);
        while (rules.GameInProgress)
        {
            _network.RunUntil(() => rules.RoundInProgress);
            server.Do(() => rules.AddTeam2Score(1000));
        }

        _network.Run(1);
        return rules;
    }

    TestMatch Host(MatchPlan plan) => _network.Add(new TestMatch(plan with { Bots = false }));

    TestGame Join(TestMatch host)
    {
        var guest = _network.Join(RemoteMatch.PortOf(host));
        _network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true });
        Assert.Equal(2, RemoteMatch.FighterOf(guest)!.TeamId);
        return guest;
    }
}
