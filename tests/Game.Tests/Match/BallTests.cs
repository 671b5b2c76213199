namespace Zarvel.Game.Tests;

/// <summary>The ball among fighters who do nothing by themselves.</summary>
public sealed class BallTests : IDisposable
{
    readonly TestMatch _match = new(MatchPlan.Of("Ball") with { Bots = false, Settings = TestMatch.Quick with { ScoreReplayTime = 1 } });
    readonly BallManager _balls;
    readonly PlayerTeamController _mate;
    readonly PlayerTeamController _enemy;

    public BallTests()
    {
        _balls = _match.Get<BallManager>();
        (_mate, _enemy) = (_match.SpawnIdleBot(1), _match.SpawnIdleBot(2));
        _match.RunUntil(GamePhase.Attack);
        _match.Run(1.5f);
    }

    Ball Ball => _balls.Ball;
    PlayerTeamController? Carrier => _balls.PlayerWithBall?.TeamController;
    string Line => string.Concat(_match.Mode.YardZonesOnly.Select(zone => (int)zone.Ownership));

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData(1, "1111222", 6)]
    [InlineData(2, "1112222", 0)]
    public void The_line_follows_the_ball_and_a_goal_counts_once_and_gives_it_to_the_others(int team, string held, int goal)
    {
        var runner = team == 1 ? _mate : _enemy;
        Assert.Equal("1110222", Line);
        Put(runner, Ball.Position.Flat);
        Assert.Equal((runner, held), (Carrier, Line));

        // The ownership is evaluated five times a second, and the score in every frame between.
        var ends = new EventLog<RoundEndedEvent>();
        Put(runner, _balls.ZoneSpawnPoints[goal].SpawnPosition.Flat);
        Assert.Equal(team, Assert.Single(ends).WinnerTeamId);
        Assert.Equal((2 - team, team - 1), (_match.Mode.Team1Points, _match.Mode.Team2Points));

        _match.RunUntil(GamePhase.Warmup);
        Assert.Null(Carrier);
        Assert.Equal(_balls.ZoneSpawnPoints[goal].SpawnPosition, Ball.Position);
    }

    [Fact]
    public void A_carrier_who_is_back_in_the_goal_before_the_line_has_noticed_scores_one_point()
    {
        Put(_mate, Ball.Position.Flat);
        _match.Mode.MockUpPlayers = true;
        foreach (var zone in _match.Mode.YardZonesOnly)
            zone.UpdatePlayersPosition(1, 0);
        _match.Run(0.3f);
        Assert.Equal(("1111111", 0), (Line, _match.Mode.Team1Points));

        Put(_mate, _balls.GetRedSpawn().SpawnPosition.Flat);
        Assert.Equal(1, _match.Mode.Team1Points);
    }

    [Theory]
    [InlineData(1000)]
    [InlineData(1)]
    public void A_mine_knocks_one_ball_out_of_the_hands_of_a_carrier_whether_he_lives_or_not(int health)
    {
        Put(_enemy, Ball.Position.Flat);
        _enemy.Vitals.ServerSetMaxHpAndArmor(health, 0);
        _match.Run(3);
        var mine = new PlayerMinesController.MineSpawnData(_enemy.SceneObject.Position.Flat, 1, false, Vector3.Up);
        Assert.Same(_enemy, Carrier);

        _match.Player.Get<PlayerMinesController>()!.ServerPlaceMine(mine);
        _match.Run(0.15f);
        Assert.Equal((null, false, health > 1), (Carrier, _enemy.Get<PlayerBallController>()!.HasBall, _enemy.Vitals.IsAlive));
        Assert.InRange(Scenes.FindAll<Granade>(inactive: false).Count, 0, 1);

        _match.Run(3);
        Assert.InRange(Vector3.Distance(Ball.Position.Flat, mine.Position), 0, 3);
    }

    [Fact]
    public void When_the_time_is_up_the_carrier_loses_the_ball()
    {
        Put(_mate, Ball.Position.Flat);
        Put(_mate, new(0, 0, 9));
        _match.Mode.SkipRoundTime();
        _match.RunUntil(GamePhase.RoundSummary);
        _match.Step(2);

        Assert.Null(Carrier);
        Assert.Equal(_balls.GetCenterSpawn().SpawnPosition, Ball.Position);
    }

    [Fact]
    public void Who_drops_the_ball_must_wait_for_it_and_who_falls_leaves_it_to_the_next()
    {
        Put(_match.Player, Ball.Position.Flat);
        Assert.True(_match.Player.SceneObject.Need<BallBag>(In.Children).Ball.Active);
        Post(new DropBallInputEvent());
        _match.Run(1.3f);
        Assert.Null(Carrier);
        Assert.Equal(_match.Player.SceneObject.Position.Y + Ball.Radius + 0.125f, Ball.Position.Y, 0.02f);

        _match.Run(0.5f);
        Assert.Same(_match.Player, Carrier);
        Put(_enemy, Ball.Position + Vector3.Right * 0.8f);
        _match.Player.Kill();
        _match.Run(0.2f);
        Assert.Same(_enemy, Carrier);
    }

    [Fact]
    public void A_pass_by_keys_and_mouse_flies_ahead_and_can_be_picked_up()
    {
        var pilot = new Pilot(_match);
        pilot.WaitForTheFight();
        Put(_match.Player, Ball.Position.Flat);
        _match.Tap("X");
        _match.Run(0.5f);
        pilot.Press(0.3f, "MouseLeft");
        _match.RunUntil(() => Carrier is null, seconds: 2);
        _match.Run(0.3f);
        Assert.True(Ball.Position is { Y: > 1, Z: > 1 });

        _match.RunUntil(() => Ball.Position.Y < 0.4f);
        Put(_mate, Ball.Position.Flat);
        Assert.Same(_mate, Carrier);
    }

    [Theory]
    [InlineData(0, 0.5f, 9, false)] // on the floor
    [InlineData(-0.2f, 3, -8.6f, true)] // on the roof of a booth
    [InlineData(40, 0, 0, true)] // beside the arena
    public void A_thrown_ball_that_nobody_can_reach_returns_to_the_middle(float x, float y, float z, bool returns)
    {
        Ball.PlaceAt(new(x, y, z));
        Ball.SetKinematic(false);
        _match.Run(6);

        Assert.Equal(returns, Ball.Position == _balls.GetCenterSpawn().SpawnPosition);
    }

    [Fact]
    public void The_teams_plan_anew_in_the_frame_in_which_the_ball_changes_hands()
    {
        Assert.Equal(["GetTheBall", "GetTheBall"], Objectives());
        _balls.Equip(_match.Player.SceneObject.Need<PlayerBallController>());
        Assert.Equal(["GoToZoneCombatInCover", "RetrieveBall"], Objectives());
        Assert.Equal(5, _mate.SceneObject.Need<TreeRunner>().Variable<int>("TargetZoneIndex").Value);

        _balls.Equip(_enemy.SceneObject.Need<PlayerBallController>());
        Assert.Equal("RetrieveBall", Objectives()[0]);
        Assert.Equal(0, _enemy.SceneObject.Need<TreeRunner>().Variable<int>("TargetZoneIndex").Value);

        string[] Objectives() =>
            [.. new[] { _mate, _enemy }.Select(bot => bot.SceneObject.Need<TreeRunner>().Variable<string>("Objective").Value)];
    }

    /// <summary>The zones count from team 1's end, and the own end's is guarded until the ball is far away.</summary>
    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(1, 3, 1)]
    [InlineData(1, 4, 2)]
    [InlineData(2, 6, 5)]
    [InlineData(2, 3, 5)]
    [InlineData(2, 2, 4)]
    public void Both_teams_wait_for_the_carrier_before_their_own_goal(int defenders, int ballZone, int guardedZone)
    {
        var guards = new[] { 0, 1 }.Select(_ => _match.SpawnIdleBot(defenders)).Append(defenders == 1 ? _mate : _enemy).ToList();
        Ball.PlaceAt(_balls.ZoneSpawnPoints[ballZone].SpawnPosition);
        _balls.Equip((defenders == 1 ? _enemy : _mate).SceneObject.Need<PlayerBallController>());

        var plans = guards.Select(bot => bot.SceneObject.Need<TreeRunner>())
            .ToLookup(plan => plan.Variable<string>("Objective").Value, plan => plan.Variable<int>("TargetZoneIndex").Value);
        var guarded = plans.Where(plan => plan.Key != "RetrieveBall").SelectMany(plan => plan).ToList();
        Assert.NotEmpty(guarded);
        Assert.All(guarded, zone => Assert.Equal(guardedZone, zone));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_takes_the_ball_along_to_his_beacon(bool withBall)
    {
        var (player, wayBack) = (_match.Player, _match.Player.Get<PlayerTeleportPerkController>()!);
        var beacon = player.SceneObject.Position;
        wayBack.OnTeleportInput(default);
        _match.Run(0.2f);
        Put(player, Ball.Position.Flat + (withBall ? Vector3.Zero : 5 * Vector3.UnitX));
        Assert.Equal(withBall ? player : null, Carrier);

        wayBack.OnTeleportInput(default);
        _match.Run(1.5f);

        Assert.Equal(withBall, Vector3.Distance(beacon, player.SceneObject.Position) > 3);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(4, 4)]
    [InlineData(7, 7)]
    public void A_team_of_any_size_gets_every_class(int size, int planned)
    {
        var team = TeamGenerator.Generate(size, [HeroType.Support, HeroType.Runner, HeroType.Defender]);

        Assert.Equal((3, planned, 1), (team.Count, team.Values.Sum(), Math.Min(team.Values.Min(), 1)));
    }

    void Put(PlayerTeamController fighter, Vector3 place)
    {
        fighter.Respawn(place, default);
        _match.Run(0.5f);
    }
}
