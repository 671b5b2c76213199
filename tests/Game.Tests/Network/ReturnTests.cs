namespace Zarvel.Game.Tests;

/// <summary>Whoever comes back to life, joins or vanishes is counted only where he stands, however slow his line is.</summary>
public sealed class ReturnTests : IDisposable
{
    readonly RemoteMatch _network = new();
    TestGame _server = null!;

    GameModeBase Rules => _server.Get<GameModeBase>();

    public void Dispose() => _network.Dispose();

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.075f)]
    public void Nothing_that_waits_at_the_place_of_his_death_reaches_him_at_his_spawn_point(float delay)
    {
        Serve(ModeParts.Usual);
        var (victim, shooter) = (Join(delay), Join(delay));
        var place = Arena.MiddleOf(Arena.ZoneCount - 1) + new Vector3(3, 0, 3);
        Put(victim, place);
        Put(shooter, place - new Vector3(5, 0, 0));
        var fallen = AtServer(victim);
        var hits = _server.Do(() => new EventLog<ServerPlayerDealDamageEvent>());
        _network.RunUntil(() => ShootAndStep() && hits.Count > 0, seconds: 2);

        _server.Do(() =>
        {
            fallen.Vitals.Suicide();
            LayMine(fallen, AtServer(shooter).TeamId, place + Vector3.Right);
        });
        _network.RunUntil(() => fallen.Vitals.IsAlive);
        hits.Clear();
        for (var frame = 0; frame < 45; frame++)
            ShootAndStep();

        Assert.Empty(hits);

        bool ShootAndStep()
        {
            shooter.Do(() => ShootAt(RemoteMatch.FighterOf(shooter)!, place + Vector3.Up));
            _network.Step();
            return true;
        }
    }

    /// <summary>One defender holds the last zone against one attacker, while another lies there.</summary>
    [Theory]
    [InlineData(0.04f, false)]
    [InlineData(0.075f, false)]
    [InlineData(0.04f, true)]
    public void An_attacker_who_fell_in_a_siege_gives_no_point_as_he_comes_back(float delay, bool hasCrashed)
    {
        Serve(ModeParts.Usual);
        TestGame[] guests = [Join(delay), Join(delay), Join(delay)];
        var mode = (YardModePointsManager)Rules;
        var fallen = AtServer(guests[2]);
        var last = (fallen.TeamId == 1 ? mode.YardZonesOnly[^1] : mode.YardZonesOnly[0]).SceneObject.Position.Flat;
        _network.RunUntil(() => mode.Phase == GamePhase.Attack, seconds: 60);
        mode.MockUpPlayers = true;
        foreach (var (index, guest) in guests.Index())
            Put(guest, last + new Vector3(index * 2 - 2, 0, 0));
        _server.Do(fallen.Vitals.Suicide);
        mode.MockUpPlayers = false;
        _network.Run(0.5f);
        if (hasCrashed)
            _network.Freeze(guests[2]);

        _network.RunUntil(() => fallen.Vitals.IsAlive);
        _network.Run(1);
        Assert.Equal((0, 0, GamePhase.Attack), (mode.Team1Points, mode.Team2Points, mode.Phase));
    }

    [Fact]
    public void Whose_game_has_crashed_soon_holds_no_ground_but_can_still_be_hit()
    {
        Serve(ModeParts.Usual);
        var (guest, _) = (Join(delay: 0), Join(delay: 0));
        var fighter = AtServer(guest);
        var zone = ((YardModeManager)Rules).YardZonesOnly[3];
        Put(guest, zone.SceneObject.Position.Flat + new Vector3(-2, 0, 0));
        Assert.Equal(1, zone.MembersCount(fighter.Team));

        _network.Freeze(guest);
        _network.Run(3);
        Assert.Equal((true, 0), (Rules.TeamPlayers.Contains(fighter), zone.MembersCount(fighter.Team)));
        _server.Do(fighter.Kill);
        Assert.False(fighter.Vitals.IsAlive);
    }

    [Fact]
    public void Whose_game_has_crashed_gives_away_nobody_whom_he_saw()
    {
        Serve(ModeParts.Usual);
        var (seer, seen) = (Join(delay: 0), Join(delay: 0));
        Put(seer, new(0, 0, -8));
        Put(seen, new(0, 0, 0));
        var fighter = AtServer(seen).SceneObject.Need<PlayerVisibilityComponent>();
        Assert.True(fighter.Visible);

        _network.Freeze(seer);
        _network.Run(3);
        Assert.Equal((2, false), (Rules.TeamPlayers.Count, fighter.Visible));
    }

    [Fact]
    public void A_carrier_whose_game_has_crashed_loses_the_ball()
    {
        Serve("Ball");
        var guest = Join(delay: 0);
        var balls = _server.Get<BallManager>();
        Put(guest, Vector3.Zero);
        _network.RunUntil(() => balls.PlayerWithBall is not null);
        _network.Freeze(guest);
        _network.Run(5);
        Assert.Null(balls.PlayerWithBall);
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("Domination")]
    public void A_newcomer_turns_no_pillar_while_he_gets_his_team(string mode)
    {
        Serve(mode);
        Join(delay: 0);
        _network.RunUntil(() => Rules.RoundInProgress);
        _network.Run(1);
        var pillars = _server.Do(() => Scenes.FindAll<PillarBase>());
        var before = pillars.ConvertAll(pillar => pillar.Timer);

        var newcomer = _network.Join(_network.AddRelay(RemoteMatch.PortOf(_server), delay: 0.1f, loss: 0).Port);
        _network.RunUntil(() => RemoteMatch.FighterOf(newcomer) is { JoinedTeam: true } || Turned());
        Assert.False(Turned());

        bool Turned() => !before.SequenceEqual(pillars.Select(pillar => pillar.Timer));
    }

    [Theory]
    [InlineData("Territory")]
    [InlineData("LimitedZone")]
    [InlineData("Domination")]
    public void Somebody_who_never_gets_his_team_keeps_nobody_from_coming_back(string mode)
    {
        Serve(mode);
        var stuck = _network.Join(_network.AddRelay(RemoteMatch.PortOf(_server), delay: 0.1f, loss: 0).Port);
        _network.RunUntil(() => Rules.TeamPlayers.Count == 1);
        _network.Freeze(stuck);

        var guest = _network.Join(RemoteMatch.PortOf(_server));
        _network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true });
        var fighter = AtServer(guest);
        while (!Rules.RoundInProgress)
        {
            _server.Do(fighter.Vitals.Suicide);
            _network.Step();
        }

        _network.Run(0.2f);
        Assert.Equal((false, true), (Rules.TeamPlayers[0].JoinedTeam, fighter.Vitals.IsAlive));
    }

    void Serve(string mode) => _server = _network.Serve(mode: mode);

    TestGame Join(float delay)
    {
        var guest = _network.Join(_network.AddRelay(RemoteMatch.PortOf(_server), delay, loss: 0).Port);
        _network.EnterPlay(guest);
        return guest;
    }

    PlayerTeamController AtServer(TestGame guest) =>
        RemoteMatch.TwinAt<PlayerTeamController>(_server, RemoteMatch.FighterOf(guest)!);

    void Put(TestGame guest, Vector3 place)
    {
        _network.RunUntil(() => Rules is { RoundInProgress: true } and not YardModeManager { Phase: not GamePhase.Attack }, seconds: 60);
        guest.Do(() => RemoteMatch.FighterOf(guest)!.Respawn(place, default));
        _network.Run(0.5f);
    }

    static void LayMine(PlayerTeamController victim, int team, Vector3 place) =>
        NetworkManager.Spawn(victim.SceneObject.Need<PlayerMinesController>()._mineTemplate, new Pose(place, Quaternion.Identity))
            .Need<Mine>().Initialize(team, attachedToWall: false, Vector3.Up);

    static void ShootAt(PlayerTeamController shooter, Vector3 point) => shooter.SceneObject.Need<PlayerShootingController>()
        .Shoot(shooter.WeaponController.GetBulletExitPosition(), point, Vector2.Zero, playAnimation: true, incrementShotsInSerie: true);
}
