/*
 * Most tests here give a bot in a `BotYard` a small tree and check what its tasks do to the world
 * or to the tree's variables. They place the fighters with `Put`, hand over the tree with `Order`,
 * set `Zone` after that because `Order` clears it, run the game and then read variables or
 * components. The others check the ground of the arenas and play whole matches, where the bots
 * keep their own trees.
 */
namespace Zarvel.Game.Tests;

public sealed class BotTaskTests
{
    /// <summary>The line is written from the bot's own end: Own, Neutral or Enemy for each of the seven fight zones.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Zone_queries_count_from_the_bots_own_end(int team)
    {
        (string Line, string Task, int Step)[] cases =
        [
            ("OONNEEE", "LookForNextYardZone", 2),
            ("OOOOOOO", "LookForNextYardZone", 6),
            ("OONNEEE", "LookForSecondOrNextYardZone", 3),
            ("OONEEEE", "LookForSecondOrNextYardZone", 2),
            ("OOEEEEE", "LookForSecondOrNextYardZone", 2),
            ("OOOOOON", "LookForSecondOrNextYardZone", 6),
            ("OONOEEE", "LookForLastTeamZone", 3),
            ("NNNNEEE", "LookForLastTeamZone", 0),
            ("NNNNEEE", "GetLastYardZone", -1),
            ("OOONEEE", "LookForSafeTeamYardZone", 2),
        ];
        using var yard = new BotYard(team);
        // Listing the zones from the bot's own side lets the same cases serve both teams.
        List<YardZone> zones = [.. team == 1 ? yard.Mode.ZonesFromTeam1Side(false) : yard.Mode.ZonesFromTeam2Side(false)];

        // A disabled mode does not judge the zones anew.
        yard.Mode.Enabled = false;
        yard.Mode.StopRoutines();
        // Steps are indexes into `zones`. With OONNEEE the next zone is 2, the first one not
        // owned, and the second is 3, as it is neutral too; with OONEEEE the enemy holds 3, so the
        // answer stays 2.
        foreach (var (line, task, step) in cases)
        {
            foreach (var (zone, owner) in zones.Zip(line))
                zone.ChangeOwnership(owner switch { 'O' => yard.Ally.Team, 'E' => yard.Enemy.Team, _ => Ownership.Neutral });

            // `Order` sets `Zone` to null, so the answer of an earlier case cannot pass for this
            // one.
            var answer = BotYard.Order(yard.Ally, $"{task} $Zone").Variable<SceneObject?>("Zone");
            yard.Step();
            // A null answer matches no zone and gives -1, which the `GetLastYardZone` case
            // expects. Line and task stand on both sides only so that a failure names its case.
            Assert.Equal((line, task, step), (line, task, zones.FindIndex(zone => zone.SceneObject == answer.Value)));
        }
    }

    /// <summary>The bot stands in the middle zone, 4, of the nine that the bases belong to.</summary>
    [Fact]
    public void The_zone_between_is_rounded_towards_the_target()
    {
        using var yard = new BotYard();
        var zones = yard.Mode.YardZones;
        BotYard.Put(yard.Ally, zones[4].SceneObject.Position);
        // From zone 4, a target one zone away is itself the answer, and one two or three zones
        // away gives a step of two: 2 gives 2, 7 gives 6 and 1 gives 2.
        foreach (var (target, between) in new[] { (4, 4), (5, 5), (7, 6), (3, 3), (2, 2), (1, 2) })
        {
            var zone = BotYard.Order(yard.Ally, "GetZoneBetween $Zone $Zone").Variable<SceneObject?>("Zone");
            // The same variable is input and output here, so it must hold the target before the
            // step and holds the answer after it.
            zone.Value = zones[target].SceneObject;
            yard.Step();
            Assert.Same(zones[between].SceneObject, zone.Value);
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1.2f, true)]
    [InlineData(6, false)]
    public void A_grenade_is_lobbed_over_a_low_cover_and_not_thrown_at_a_wall(float obstacleHeight, bool thrown)
    {
        using var yard = new BotYard();
        var (here, there) = (new Vector3(-6, 0, -43), new Vector3(6, 0, -43));
        BotYard.Put(yard.Ally, here);
        BotYard.Put(yard.Enemy, there);
        // The block stands at x 2, on the line between the fighters and four units before the
        // enemy. The extra 0.01 keeps the case of height 0 from asking for a block with no height.
        FiringRange.Block(there - Vector3.UnitX * 4 - FiringRange.Origin, new Vector3(0.5f, obstacleHeight + 0.01f, 3), GameLayers.Cover);
        yard.Run(0.3f);
        var before = (Thrower: Life(yard.Ally), Target: Life(yard.Enemy));

        // The first task writes `Spot` and the second reads it, so the sequence throws only once
        // an aim has been found.
        var runner = BotYard.Order(yard.Ally, "Sequence\n  AimGrenade $Zone $Spot 0 High BotVisionSense._visibilityLayerMask\n"
            + "  ThrowGrenadeAtTarget $Spot Explosion High");
        runner.Set<SceneObject?>("Zone", yard.Enemy.SceneObject);
        // The log has to exist before the run in which the grenade goes off.
        var blasts = new EventLog<ServerGrenadeExplosionEvent>();
        yard.Run(4);

        // A throw means exactly one explosion that costs the enemy more than 50 of health and
        // armour together. The thrower must lose nothing in either case.
        Assert.Equal((thrown, thrown, before.Thrower), (blasts.Count == 1, Life(yard.Enemy) < before.Target - 50, Life(yard.Ally)));

        static float Life(PlayerTeamController fighter) => fighter.Vitals.CurrentHealth + fighter.Vitals.CurrentArmor;
    }

    [Fact]
    public void A_spot_is_taken_for_all_but_the_one_who_reserved_it_or_stands_there()
    {
        using var yard = new BotYard();
        var reservations = yard.Get<SpaceReservation>();
        var (bot, other) = (yard.Ally.SceneObject, yard.Enemy.SceneObject);
        var (first, second) = (new Vector3(0, 0, 3), new Vector3(0, 0, 6));

        reservations.Occupy(first, bot.Id);
        Assert.True(reservations.IsOccupiedByPlayerOrPawn(first, other.Id));
        Assert.False(reservations.IsOccupiedByPlayerOrPawn(first, bot.Id));

        // A second reservation under the same id gives up the first, so `first` is free for the
        // other again.
        reservations.Occupy(second, bot.Id);
        Assert.False(reservations.IsOccupiedByPlayerOrPawn(first, other.Id));
        // Nobody reserved this place: standing there is enough to take it for others, though not
        // for the bot itself.
        Assert.True(reservations.IsOccupiedByPlayerOrPawn(bot.Position, other.Id));
        Assert.False(reservations.IsOccupiedByPlayerOrPawn(bot.Position, bot.Id));
    }

    [Fact]
    public void An_aborted_walk_leaves_the_bot_standing_and_an_aborted_burst_still_ends()
    {
        using var yard = new BotYard();
        var shooting = yard.Ally.SceneObject.Need<BotPlayerShootingController>();
        var runner = BotYard.Order(yard.Ally, "Parallel\n  MoveToPosition 0,0,20\n  ShootAtTarget $Zone");
        runner.Set<SceneObject?>("Zone", yard.Enemy.SceneObject);
        var start = yard.Ally.SceneObject.Position;
        yard.Run(0.5f);
        Assert.True(shooting.Aiming);
        // Proves that the walk was under way; without it, the check for standing still at the end
        // would also pass for a bot that never moved.
        Assert.True(Vector3.Distance(start, yard.Ally.SceneObject.Position) > 0.3f);

        runner.Enabled = false;
        // Disabling the runner aborts both tasks, but the burst may need time to finish, so the
        // test waits for it before it looks at aiming and moving.
        yard.RunUntil(() => !shooting.Engaged, seconds: 8);
        Assert.False(shooting.Aiming);
        Assert.False(yard.Ally.SceneObject.Need<PlayerMovementController>().Moving);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_bot_that_steps_back_from_the_edge_of_its_cover_leans_out_of_that_corner(int side)
    {
        using var yard = new BotYard();
        var cover = new Vector3(1, 0, -41);
        FiringRange.Block(cover - FiringRange.Origin, new Vector3(0.6f, 3, 4), GameLayers.Cover);
        // With side 1 the bot is put at z -43 and the enemy at z -44, past the same end of the
        // cover; side -1 mirrors both to the other end.
        BotYard.Put(yard.Ally, cover - new Vector3(0.7f, 0, 2 * side));
        BotYard.Put(yard.Enemy, cover + new Vector3(7, 0, -3 * side));
        // Yaw 90 faces the character along +X, towards the cover. Its right is then -Z, so side 1
        // is the right-hand corner and -1 the left.
        yard.Ally.SceneObject.Need<PlayerCharacterContainer>(In.Children).Rotate(Quaternion.Euler(0, 90, 0));
        yard.Run(0.3f);

        BotYard.Order(yard.Ally, "Sequence\n  ChooseLeanOutSide $Zone\n  StartLeanOut").Set<SceneObject?>("Zone", yard.Enemy.SceneObject);
        yard.Run(1);
        Assert.Equal(side, yard.Ally.SceneObject.Need<PlayerLeanOutController>().CurrentLeanOut);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bot_sees_an_enemy_in_the_open_but_not_out_of_smoke(bool smoke)
    {
        using var yard = new BotYard();
        BotYard.Put(yard.Ally, new Vector3(-4, 0, -43));
        BotYard.Put(yard.Enemy, new Vector3(4, 0, -43));
        // The cloud of radius 3 is centred on the bot's place, and the enemy stands 8 units away,
        // well outside. It is added in both cases and only its active state differs.
        var cloud = new SceneObject { Layer = GameLayers.Smoke, Position = new Vector3(-4, 1, -43), Active = smoke };
        Scenes.Active.Add(cloud).Add(new Collider { Radius = 3, Trigger = true });
        yard.Run(0.5f);

        Assert.Equal(smoke ? [] : [yard.Enemy],
            yard.Ally.SceneObject.Need<BotVisionSense>().VisibleTargets().Select(target => target.PlayerTeamController));
    }

    /// <summary>Most tasks are in no tree of the yard, so no match would ever find a part that one of them cannot reach.</summary>
    [Fact]
    public void Every_task_runs_on_a_bot_with_its_fields_left_empty()
    {
        using var yard = new BotYard();
        // Tasks that run while `Zone` is null may report this error; the last assertion lets no
        // other pass.
        yard.Expect("No YardZone component");
        var types = typeof(BotController).Assembly.GetExportedTypes();
        // Tasks are found by reflection, so a new public one is covered without a change here,
        // provided that the tree reader knows it by its type name.
        foreach (var task in types.Where(type => type.IsSubclassOf(typeof(TreeTask)) && !type.IsAbstract))
        {
            BotYard.Order(yard.Ally, task.Name);
            yard.Run(0.3f);
        }

        Assert.All(yard.Errors, error => Assert.Contains("No YardZone component", error));
    }

    [Fact]
    public void Every_arena_is_one_piece_of_ground_with_its_spawn_points_on_it()
    {
        foreach (var arena in Arena.All)
        {
            var mesh = ArenaGround.MeshOf(arena);
            // More than one island would mean ground that cannot be reached on foot from the rest.
            // The name is in the tuple to tell which arena failed.
            Assert.Equal((arena.Name, 1), (arena.Name, mesh.IslandCount));
            // Spawn points are stored relative to the middle of their zone, so the two are added
            // before the search for ground within 0.1.
            Assert.All(arena.Zones.SelectMany(zone => zone.PlayerSpawnPoints, (zone, point) => zone.Middle + point.At),
                at => Assert.True(mesh.Nearest(at, 0.1f, out _)));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_ball_team_starts_with_a_hero_of_every_class(int seed)
    {
        using var match = new BotMatch(seed, mode: "Ball");
        match.RunUntil(() => match.Record.Fighting, seconds: 60);

        var heroes = match.Get<HeroList>();
        var teams = Scenes.FindAll<BotHeroClassController>()
            .ToLookup(bot => bot.Get<PlayerTeamController>()!.TeamId, bot => heroes.GetById(bot.SelectedHeroId)!.HeroType);
        // The lookup has one group for each team, so this demands exactly two teams with three
        // different hero types in each.
        Assert.Equal([3, 3], teams.Select(team => team.Distinct().Count()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Bots_add_the_classes_that_a_person_in_their_ball_team_does_not_play(int seed)
    {
        using var match = new TestMatch(MatchPlan.Of("Ball"), seed);
        match.RunUntil(GamePhase.Attack);

        var heroes = match.Get<HeroList>();
        // Only the player's own team is examined, since that is where the bots have to fit their
        // classes to a person's.
        var team = Scenes.FindAll<BaseHeroClassController>().Where(fighter => fighter.Get<PlayerTeamController>()!.TeamId == match.Player.TeamId);
        Assert.Equal(3, team.Select(fighter => heroes.GetById(fighter.ShownHeroId)!.HeroType).Distinct().Count());
    }

    [Fact]
    public void Eight_bots_play_a_match_worth_watching()
    {
        using var match = new BotMatch(seed: 2);
        // Created before the match runs, so that throws from its whole length can be counted.
        var armsSwung = new EventLog<GrenadeThrowAnimationEvent>();
        match.RunUntil(() => match.Record.Result is not null, seconds: 900);

        Assert.Empty(match.Record.Shortcomings());
        Assert.Empty(match.Errors);
        // These are lower bounds for the match that seed 2 produces; a change in bot behaviour can
        // move the numbers without any task failing.
        Assert.True(match.Record is { Kills: > 20, Grenades: > 2 });
        Assert.NotEmpty(armsSwung);
    }
}
