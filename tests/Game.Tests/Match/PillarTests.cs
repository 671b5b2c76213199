namespace Zarvel.Game.Tests;

/// <summary>The three modes around pillars, among fighters who do nothing by themselves.</summary>
public sealed class PillarTests : IDisposable
{
    TestMatch _match = null!;
    List<PillarBase> _pillars = [];

    TerritoryModeManager Territory => (TerritoryModeManager)_match.Rules;
    string Owners => string.Concat(Territory.Zones.Select(zone => (int)zone.Ownership));

    public void Dispose() => _match.Dispose();

    [Theory]
    [InlineData("1", 7.5f)] // alone: twice as fast to the middle
    [InlineData("11", 3.75f)]
    [InlineData("112", 10)] // one for one, and slowly
    [InlineData("1x", 10)] // a fallen enemy does not push, but prevents the haste
    public void Fighters_turn_an_enemys_pillar(string fighters, float seconds)
    {
        Begin("Territory");
        var pillar = _pillars[3];
        var bots = fighters.Select(team => (Bot: _match.SpawnIdleBot(team == '1' ? 1 : 2), Dead: team == 'x')).ToList();
        _match.Run(0.5f);
        UnRegister(_match.Rules);
        foreach (var (index, (bot, dead)) in bots.Index())
        {
            bot.Respawn(pillar.SceneObject.Position + Vector3.Right * (index - 1), default);
            if (dead)
                bot.Kill();
        }

        var start = Time.Now;
        _match.RunUntil(() => pillar.Ownership == Ownership.Team1);
        Assert.Equal(seconds, Time.Now - start, 0.1f);
    }

    [Fact]
    public void A_pillar_left_alone_drifts_back_and_scores_again_only_at_its_bound()
    {
        Begin("Territory");
        var (pillar, enemy) = (_pillars[1], _match.SpawnIdleBot(2));
        _match.Run(0.5f);
        enemy.Respawn(pillar.SceneObject.Position, default);
        _match.RunUntil(() => pillar.Timer <= 3);
        enemy.Respawn(new(0, 0, 30), default);

        _match.Run(8.8f);
        Assert.InRange(pillar.Timer, 4.7f, 4.99f);
        Assert.Equal((20, 40), (_match.Rules.Team1Score, _match.Rules.Team2Score));
        _match.Run(0.5f);
        Assert.True(pillar.IsFullFor(Ownership.Team1));
    }

    [Fact]
    public void The_badge_of_a_pillar_behind_the_player_does_not_lie_on_his_back()
    {
        Begin("Domination");
        _match.Run(0.5f);
        new Pilot(_match).Place(new(-0.8f, 0, -4));
        _match.Run(1);

        var hips = Camera.Main!.ToScreen(_match.Player.At(BodyPart.BodyPartType.Hips)).XY;
        var badge = Scenes.FindAll<UIPillarMarker>().Single(marker => marker._behindArrow.Active)._badge.ScreenRect;
        Assert.InRange(MathF.Abs(badge.Centre.X - hips.X) - badge.Size.X / 2, 30, 200);
    }

    // For each zone: [ a closed barrier on team 1's side, + it heals, ] one on team 2's side. The end walls need none.
    [Theory]
    [InlineData("11022", "+ [  ] +")]
    [InlineData("11122", "+ [+ [ ] +")]
    [InlineData("11212", "+ [+]   [+")]
    public void Barriers_close_behind_each_teams_front(string owners, string layout)
    {
        Begin("Territory");
        Own(owners);
        _match.Run(Territory.TerritorySettings.BarrierTime);

        var zones = Territory.Zones.Select(zone => Mark(zone.Team1Barriers is [{ Closed: true }], "[") + Mark(zone.CanHeal, "+")
            + Mark(zone.Team2Barriers is [{ Closed: true }], "]"));
        Assert.Equal((owners, layout), (Owners, string.Join(' ', zones)));
        Assert.All(Scenes.FindAll<TerritoryBarrier>(), barrier =>
            Assert.Equal(barrier is { Closed: true, Ownership: Ownership.Team2 }, barrier.Blocks));

        static string Mark(bool holds, string mark) => holds ? mark : "";
    }

    [Theory]
    [InlineData("11122", 0, 700, 2)] // the score counts, whoever has more pillars
    [InlineData("11222", 700, 0, 1)]
    [InlineData("11222", 50, 0, 2)] // the time runs out
    [InlineData("11122", 0, 50, 1)]
    [InlineData("22222", 50, 0, 2)]
    public void A_territory_round_goes_to_the_team_that_has_earned_it(string owners, int score1, int score2, int winner)
    {
        Begin(new TerritoryParts { Settings = Values.Get<TerritoryModeSettingsSO>() with { RoundTime = 1, RoundOvertime = 1 } });
        var ends = new EventLog<RoundEndedEvent>();
        _match.Rules.AddTeam1Score(Math.Min(score1, 50));
        Own(owners);
        _match.Rules.AddTeam1Score(score1 - Math.Min(score1, 50));
        _match.Rules.AddTeam2Score(score2);
        _match.RunUntil(() => ends.Count > 0);

        var sent = RoundResults.DeserializeResults(RoundResults.SerializeResults(ends[0].RoundsResults));
        Assert.Equal([new TerritoryRoundResult(winner, score1, score2, owners.Count('1'), owners.Count('2'))], sent);
    }

    [Theory]
    [InlineData("Territory", true)]
    [InlineData("LimitedZone", true)]
    [InlineData("LimitedZone", false)]
    public void An_overtime_ends_with_a_teams_last_fighter_but_not_while_one_who_fell_before_it_is_on_his_way(string mode, bool falls)
    {
        Begin(mode == "Territory"
            ? new TerritoryParts { Settings = Values.Get<TerritoryModeSettingsSO>() with { RoundTime = 3 } }
            : new LimitedZoneParts { Settings = Values.Get<TerritoryLimitedZoneModeSettingsSO>() with { RoundTime = 3, WarmupTime = 1 } });
        var (first, last, ends) = (_match.SpawnIdleBot(2), _match.SpawnIdleBot(2), new EventLog<RoundEndedEvent>());
        _match.RunUntil(() => Territory.RoundTimer < 0.5f);
        first.Kill();
        _match.RunUntil(() => Territory.OverTimer);
        last.Kill();
        _match.RunUntil(() => first.Vitals.IsAlive);
        Assert.Empty(ends);

        if (falls)
            first.Kill();
        else
            NetworkManager.Despawn(first.SceneObject);
        _match.Step(3);
        Assert.Equal(1, Assert.Single(ends).RoundsResults[^1].WinnerTeamId);
        Assert.True(Scenes.Find<UIRoundEndReason>()!._redEliminated.SceneObject.ActiveInScene);
    }

    [Fact]
    public void The_war_zone_moves_towards_the_loser_until_one_team_holds_all_zones_but_one()
    {
        Begin(new LimitedZoneParts { Settings = Values.Get<TerritoryLimitedZoneModeSettingsSO>() with { TakeOverTime = 2 } });
        var (limited, enemy) = ((TerritoryLimitedZoneModeManager)_match.Rules, _match.SpawnIdleBot(2));
        List<string> course = [];
        var ends = new EventLog<ServerMatchEndedEvent>();
        foreach (var taker in (PlayerTeamController[])[_match.Player, enemy, enemy, enemy])
        {
            _match.RunUntil(() => limited.Phase == GamePhase.Attack);
            Assert.False(taker.Vitals.Invincible);
            taker.Respawn(limited.WarZone!.Pillar!.SceneObject.Position, default);
            _match.RunUntil(() => limited.Phase != GamePhase.Attack || ends.Count > 0);
            course.Add($"{Owners} {limited.Phase} {taker.Vitals.Invincible}");
        }

        Assert.Equal(["11102 Interlude True", "11022 Interlude True", "10222 Interlude True", "12222 Attack False"], course);
        Assert.Equal([new(2, 1, 4)], ends);
        var clocks = Scenes.Find<UIZonesPanel>()!;
        Assert.Equal(("0", "2"), (clocks._team1Timer.Text, clocks._team2Timer.Text));

        // Whoever falls now reads how it went, without a shop before it.
        _match.Player.Kill();
        var shop = new EventLog<LocalOpenShopEvent>();
        _match.RunUntil(() => Scenes.Active.Path == ScenePaths.ClientLoading, seconds: 6);
        Assert.Empty(shop);
    }

    [Fact]
    public void A_gate_holds_its_team_until_the_attack_and_the_enemy_always()
    {
        Begin("LimitedZone");
        var (limited, pilot) = ((TerritoryLimitedZoneModeManager)_match.Rules, new Pilot(_match));
        _match.Run(0.5f);
        _match.Tap("Escape");

        Assert.InRange(RunAtBorder(-15), -16, -15);
        _match.RunUntil(() => limited.Phase == GamePhase.Attack);
        Assert.True(RunAtBorder(-15) > -14.5f);
        Assert.InRange(RunAtBorder(15), 14, 15);

        float RunAtBorder(float z)
        {
            pilot.Place(new(z < 0 ? 7.5f : -7.5f, 0, z - 1.5f));
            pilot.Press(1.5f, "W");
            return pilot.Position.Z;
        }
    }

    [Theory]
    [InlineData(Ownership.Team1, true)]
    [InlineData(Ownership.Team2, false)]
    public void A_grenade_opens_its_own_teams_gate_with_nobody_near(Ownership team, bool opens)
    {
        Begin("LimitedZone");
        _match.RunUntil(() => ((TerritoryLimitedZoneModeManager)_match.Rules).Phase == GamePhase.Attack);
        _match.Player.Respawn(Vector3.Zero, default);
        var gate = Scenes.FindAll<TerritoryGate>().First(gate => gate.Owneship == team && !gate.Closed);
        var before = gate.SceneObject.Position + Vector3.Up - gate.SceneObject.Forward * 3;
        _match.Player.Get<Thrower>()!.SpawnAndThrowGrenade(before, default, gate.SceneObject.Forward * 9, 5, 0, 0);

        var framesOpen = 0;
        for (var frame = 0; frame < 60; frame++, _match.Step())
            framesOpen += gate.IsOpening ? 1 : 0;
        Assert.Equal(opens, framesOpen > 10);
    }

    [Fact]
    public void Who_falls_in_his_own_gate_does_not_hold_it_open_for_the_enemy()
    {
        Begin("LimitedZone");
        _match.RunUntil(() => ((TerritoryLimitedZoneModeManager)_match.Rules).Phase == GamePhase.Attack);
        var gate = Scenes.FindAll<TerritoryGate>().First(gate => gate.Owneship == Ownership.Team1 && !gate.Closed);
        _match.Player.Respawn(gate.SceneObject.Position, default);
        _match.Run(0.2f);
        Assert.True(gate.IsOpening);

        _match.Player.Kill();
        _match.Run(0.2f);
        Assert.False(gate.IsOpening);
    }

    [Theory]
    [InlineData("Territory", 1)]
    [InlineData("Territory", 2)]
    [InlineData("Domination", 2)]
    public void Without_a_hero_selection_a_person_plays_sees_who_won_plays_the_next_game_shops_when_he_falls_and_can_leave(string mode, int team)
    {
        Begin(ModeParts.Named(mode), team);
        var enemy = _match.SpawnIdleBot(3 - team);
        AssertPlays();

        while (_match.Rules.GameInProgress)
        {
            _match.RunUntil(() => _match.Rules.RoundInProgress);
            _match.Rules.AddTeam2Score(1000);
        }

        var banner = Scenes.Find<UIVictoryCanvas>()!;
        Assert.Equal((true, team == 2), (banner.IsShown, banner._victory.Active));

        _match.RunUntil(() => _match.Rules.RoundInProgress);
        Assert.False(banner.IsShown);
        AssertPlays();
        _match.Player.Kill();
        _match.RunUntil(() => Scenes.Find<UIShopManager>()!.IsLive && !_match.Player.Vitals.IsAlive);
        _match.RunUntil(() => _match.Player.Vitals.IsAlive);
        AssertPlays();
        Assert.Equal(PlayerTeamController.PlayerState.Alive, enemy.State);

        _match.Tap("Escape");
        Assert.NotNull(Scenes.Find<MatchMenuActivity>());
    }

    [Fact]
    public void A_pillar_scores_nothing_before_the_first_round()
    {
        List<int> scores = [];
        _match = new TestMatch(MatchPlan.Of("Territory") with
        {
            Bots = false,
            BeforeStart = _ => new EventLog<TeamScoreUpdatedEvent>(e => scores.Add(e.Team1Score + e.Team2Score)),
        });
        _match.RunUntil(() => _match.Rules.RoundInProgress);
        Assert.Equal(0, scores.DefaultIfEmpty().Max());
    }

    [Fact]
    public void Who_comes_back_or_falls_after_the_end_finds_the_result_and_no_shop()
    {
        Begin(new DominationParts { Settings = Values.Get<DominationSettingsSO>() with { RoundsCount = 1, TimeBetweenStartingRounds = 20 } });
        _match.Run(1);
        _match.Player.Kill();
        _match.Run(1);
        _match.Rules.AddTeam2Score(1000);

        _match.RunUntil(() => _match.Player.Vitals.IsAlive);
        _match.Run(0.5f);
        Assert.Equal((false, false), (_match.Rules.GameInProgress, _match.Get<ActivityManager>().HasActivity()));
        Assert.True(Scenes.Find<UIDominationEndPanel>()!._content.SceneObject.ActiveInScene);

        _match.Player.Kill();
        _match.Run(0.5f);
        Assert.True(Scenes.Find<UIDominationEndPanel>()!._content.SceneObject.ActiveInScene);
    }

    [Fact]
    public void A_domination_is_played_again_on_request_but_only_when_it_is_over()
    {
        Begin(new DominationParts { Settings = Values.Get<DominationSettingsSO>() with { RoundsCount = 1 } });
        Post(new RequestRestartGameEvent());
        _match.Run(1);
        Assert.True(_match.Rules.Exists());

        var ends = new EventLog<RoundEndedEvent>();
        _match.Rules.AddTeam1Score(40);
        _pillars.ForEach(pillar => pillar.ServerChangeOwnership(Ownership.Team2));
        Assert.Equal([new DominationRoundResult(2, 40, 0, 0, 3)], Assert.Single(ends).RoundsResults);
        _match.Run(0.5f);
        var panel = Scenes.Find<UIDominationEndPanel>()!;
        Assert.Equal("RED TEAM WON", panel._winnerLabel.Text);

        panel._restartButton.Click();
        _match.RunUntil(() => !_match.Rules.Exists() && Scenes.Find<GameModeBase>() is { RoundInProgress: true });
        Assert.True(LocalPlayerTeamController.LocalController!.JoinedTeam);
    }

    [Fact]
    public void A_domination_zone_paints_the_scenery_that_is_listed_with_it()
    {
        Begin("Domination");
        var (zone, arches) = (Scenes.Find<DominationZone>()!, Scenes.FindAll<DominationObject>());
        zone.BlueDominationObjects.Add(arches[0]);
        zone.RedDominationObjects.Add(arches[1]);
        zone.ServerTakeover(Ownership.Team2);

        Assert.Equal([arches[0].NeutralMaterials!, arches[1].RedMaterials!], arches.Select(arch => arch.MeshRenderer!.SharedMaterials));
    }

    void Begin(string mode) => Begin(ModeParts.Named(mode));

    void Begin(ModeParts parts, int team = 1)
    {
        _match = new TestMatch(MatchPlan.Of(((PillarParts)parts).Name) with { Parts = parts, Bots = false, Team = team });
        _pillars = Scenes.FindAll<PillarBase>();
        _match.RunUntil(() => _match.Rules.RoundInProgress);
    }

    /// <summary>A pillar with its timer at the middle keeps the owner that it is given.</summary>
    void Own(string owners)
    {
        foreach (var (pillar, owner) in _pillars.Zip(owners))
        {
            pillar.ServerResetTime();
            pillar.ServerChangeOwnership((Ownership)(owner - '0'));
        }

        _match.Run(0.2f);
    }

    void AssertPlays()
    {
        var (pilot, shots) = (new Pilot(_match), new EventLog<ServerWeaponShootEvent>());
        _match.Run(1);
        pilot.Place(new(-3, 0, -43), yaw: 90);
        pilot.Press(0.5f, "W");
        pilot.Press(0.5f, "MouseLeft");

        Assert.True(pilot.Position.X > -2);
        Assert.NotEmpty(shots);
    }
}
