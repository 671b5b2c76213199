namespace Zarvel.Game.Tests;

/// <summary>A short match of fighters who do nothing by themselves, and the events that tell its course.</summary>
public sealed class MatchCourseTests : IDisposable
{
    const float Frame = 1f / 45;

    static readonly YardModeSettingsSO Short = Values.Named<YardModeSettingsSO>("Yard") with
    {
        IntroductionTime = 1,
        WarmUpTime = 2,
        RoundTime = 10,
        GameTime = 25,
        ShortestRound = 4.2f,
        RoundSummaryTime = 1,
        ScoreReplayTime = 3,
        OverTimeViewTime = 2,
        MaxScore = 2,
    };

    readonly List<(double Time, string What)> _course = [];
    readonly TestMatch _match;
    readonly PlayerTeamController[] _blue;
    readonly PlayerTeamController[] _red;

    public MatchCourseTests()
    {
        _match = new TestMatch(new MatchPlan { Bots = false, Settings = Short, BeforeStart = _ => Listen() });
        _blue = [_match.Player, .. Dummies(3, team: 1)];
        _red = [.. Dummies(4, team: 2)];
    }

    YardModePointsManager Mode => _match.Mode;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Equal_teams_reach_sudden_death_and_the_last_kill_ends_the_match()
    {
        RunToSuddenDeath();
        _match.Run(1);
        Kill(_red);
        RunToSummary();

        AssertCourse(
            (0, "Introduction"),
            (1, "reset"), (0, "round 1"), (0, "Warmup"),
            (2, "Attack"),
            (10, "round 1 won by 0: TimeEnd"), (0, "RoundSummary"), (0, "round 2"),
            (1, "Warmup"),
            (2.1f, "Attack"),
            (10, "round 2 won by 0: TimeEnd"), (0, "RoundSummary"), (0, "round 3"),
            (1, "Warmup"),
            (2.1f, "Attack"),
            (5, "round 3 won by 0: TimeEnd, overtime next"),
            (2, "round 4 in overtime"), (0, "Warmup"), (0, "overtime"),
            (2, "Attack"),
            (1, "round 4 won by 1: WholeTeamEliminated"), (0, "reset"), (0, "game won by 1"), (0, "MatchEnd"), (0, "1:0"),
            (4, "end sequence"));
    }

    [Fact]
    public void A_push_to_the_end_scores_and_the_second_wins_at_once()
    {
        _match.RunUntil(GamePhase.Attack);
        _match.Run(1);
        _course.Clear();
        Kill(_red[..1]);
        Score();
        _match.RunUntil(GamePhase.Warmup);
        _match.Step(2);
        Assert.All(Mode.YardZonesOnly, zone => Assert.Equal(Ownership.Neutral, zone.Ownership));
        Assert.True(_red[0].Vitals is { IsAlive: true } vitals && vitals.CurrentHealth == vitals.MaxHealth);

        _match.RunUntil(GamePhase.Attack);
        Score();
        RunToSummary();
        AssertCourse(
            (0, "round 1 won by 1: Score"), (0, "reset"),
            (3, "round 2"), (0, "Warmup"),
            (2, "Attack"),
            (0.5f, "round 2 won by 1: Score"), (0, "reset"), (0, "game won by 1"), (0, "MatchEnd"), (0, "2:0"),
            (4, "end sequence"));
    }

    [Fact]
    public void A_lead_when_the_time_is_over_ends_the_match_without_delay()
    {
        _match.RunUntil(GamePhase.Attack);
        Score();
        RunToSummary();

        _course.RemoveRange(0, _course.Count - 6);
        AssertCourse(
            (0, "round 4 won by 0: TimeEnd"), (0, "reset"), (0, "game won by 1"), (0, "MatchEnd"), (0, "1:0"), (0, "end sequence"));
    }

    [Fact]
    public void The_last_seconds_belong_to_the_round_that_is_running()
    {
        _match.RunUntil(() => Mode is { CurrentRound: 3, Phase: GamePhase.Attack });
        Mode.SkipRoundTime();
        _course.Clear();
        RunToSuddenDeath();

        AssertCourse(
            (0, "round 3 won by 0: TimeEnd, overtime next"), (2, "round 4 in overtime"), (0, "Warmup"), (0, "overtime"), (2, "Attack"));
    }

    [Fact]
    public void A_point_that_leaves_no_time_for_two_rounds_is_followed_by_one_that_lasts_to_the_end()
    {
        _match.RunUntil(() => Mode is { CurrentRound: 2, GameTime: < 13 });
        Score();
        _match.RunUntil(GamePhase.Warmup);

        Assert.InRange(Mode.GameTime, 10, 13);
        Assert.Equal(Mode.GameTime, Mode.RoundTimer);
    }

    [Fact]
    public void A_lead_taken_in_the_last_seconds_ends_the_match()
    {
        _match.RunUntil(GamePhase.Attack);
        Mode.SkipGameTime();
        _course.Clear();
        Score();
        RunToSummary();

        AssertCourse(
            (0, "round 1 won by 1: Score"), (0, "reset"), (0, "game won by 1"), (0, "MatchEnd"), (0, "1:0"), (4, "end sequence"));
    }

    [Fact]
    public void Drawing_level_in_the_last_seconds_leads_to_sudden_death()
    {
        _match.RunUntil(GamePhase.Attack);
        Score();
        _match.RunUntil(GamePhase.Warmup);
        _match.RunUntil(GamePhase.Attack);
        Mode.SkipGameTime();
        _course.Clear();
        _red[1].Respawn(Mode.YardZonesOnly[0].PlayerSpawnPoints[0].SceneObject.Position, Vector3.Zero);
        RunToSuddenDeath();

        AssertCourse(
            (0, "round 2 won by 2: Score"), (0, "reset"), (3, "round 3 in overtime"), (0, "Warmup"), (0, "overtime"), (2, "Attack"));
    }

    [Fact]
    public void Who_joins_and_is_killed_before_he_is_placed_comes_back_at_once()
    {
        _match.RunUntil(GamePhase.Attack);
        NetworkManager.Despawn(_red[0].SceneObject);
        _match.Step(2);
        var newcomer = _match.SpawnIdleBot(team: 2);
        newcomer.Kill();
        Assert.False(newcomer.Vitals.IsAlive);
        _match.Step(2);

        Assert.True(newcomer.Vitals.IsAlive);
        Assert.Empty(_match.Errors);
    }

    /// <summary>After a round whose time ran out the teams face each other at the line, and whoever still shops sees nothing of it.</summary>
    [Fact]
    public void Nobody_falls_in_a_warm_up_or_it_could_decide_the_sudden_death()
    {
        _match.RunUntil(() => Mode is { OverTimer: true, Phase: GamePhase.Warmup }, 60);
        _match.Run(0.5f);
        Kill(_red);
        RunToSuddenDeath();

        Assert.All(_red, fighter => Assert.True(fighter.Vitals.IsAlive));
    }

    [Fact]
    public void Shots_in_a_warm_up_are_no_misses()
    {
        var me = _match.Player.Identity;
        _match.RunUntil(GamePhase.Warmup);
        Post(new ServerWeaponShootEvent(me, default));
        _match.RunUntil(GamePhase.Attack);
        Post(new ServerWeaponShootEvent(me, default));
        _red[0].TakeHit(1, DamageSource.Weapon, from: _match.Player);

        Assert.Equal(100, _match.Get<KillSystemManager>().Ledgers.Single(ledger => ledger.Identity == me).Data.Stats.Accuracy);
    }

    [Fact]
    public void Deaths_before_and_after_the_sudden_death_decide_nothing()
    {
        _match.RunUntil(() => Mode.OverTimer, 60);
        Kill(_blue);
        RunToSuddenDeath();
        Score();
        Kill(_red);
        RunToSummary();

        Assert.Equal(["1:0"], _course.Select(entry => entry.What).Where(what => what.Length == 3));
    }

    /// <summary>
    /// Fighters and owners by fight zone, from team 1's end; then where each team respawns, by its index in the whole line.
    /// </summary>
    [Theory]
    [InlineData("0200000", "0001000", "1102222", 1, 5)]
    [InlineData("0000001", "0000001", "1111110", 5, 8)]
    [InlineData("0030000", "0010000", "1112222", 2, 5)]
    [InlineData("0020000", "0020000", "1102222", 1, 5)]
    [InlineData("0100010", "0001000", "1110002", 2, 8)]
    [InlineData("0000000", "0000000", "0000000", 0, 8)]
    public void Zones_go_to_who_has_more_fighters_at_or_beyond_them(string blue, string red, string owners, int blueRespawn, int redRespawn)
    {
        _match.RunUntil(GamePhase.Attack);
        Mode.MockUpPlayers = true;
        foreach (var (i, zone) in Mode.YardZonesOnly.Index())
            zone.UpdatePlayersPosition(blue[i] - '0', red[i] - '0');
        Post(new YardZoneEvaluateZoneReqeustEvent());

        Assert.Equal(owners, string.Concat(Mode.YardZonesOnly.Select(zone => (int)zone.Ownership)));
        Assert.Same(Mode.YardZones[blueRespawn], Mode.GetLastRespawnTeamZone(Ownership.Team1));
        Assert.Same(Mode.YardZones[redRespawn], Mode.GetLastRespawnTeamZone(Ownership.Team2));
    }

    IEnumerable<PlayerTeamController> Dummies(int count, int team) => Enumerable.Range(0, count).Select(_ => _match.SpawnIdleBot(team));

    void RunToSuddenDeath() => _match.RunUntil(() => Mode is { OverTimer: true, RoundInProgress: true, Phase: GamePhase.Attack }, 60);

    void RunToSummary()
    {
        _match.RunUntil(() => Scenes.Active.Path == "Scenes/Ending", 60);
        Assert.Empty(_match.Errors);
    }

    void Score()
    {
        _blue[1].Respawn(Mode.YardZonesOnly[^1].PlayerSpawnPoints[0].SceneObject.Position, Vector3.Zero);
        _match.RunUntil(() => !Mode.RoundInProgress, 0.6f);
    }

    static void Kill(PlayerTeamController[] fighters)
    {
        foreach (var fighter in fighters)
            fighter.Kill();
    }

    /// <summary>Each entry with the real seconds since the one before.</summary>
    void AssertCourse(params (float After, string What)[] expected)
    {
        Assert.Equal(expected.Select(entry => entry.What), _course.Select(entry => entry.What));
        for (var i = 1; i < expected.Length; i++)
        {
            var after = _course[i].Time - _course[i - 1].Time;
            Assert.True(Math.Abs(after - expected[i].After) < 2.5f * Frame, $"{expected[i].What} came after {after:0.00} s");
        }
    }

    void Listen()
    {
        var phase = GamePhase.Default;

        // A host hears each change of phase twice, once for each of its sides.
        Hear<GamePhaseChangedEvent>(e => e.GamePhase == phase ? null : (phase = e.GamePhase).ToString());
        Hear<ResetRoundEvent>(_ => "reset");
        Hear<RoundStartedEvent>(e => $"round {e.Round}{(e.OverTime ? " in overtime" : "")}");
        Hear<RoundEndedEvent>(e =>
            $"round {e.Round} won by {e.WinnerTeamId}: {e.RoundEndReason}{(e.NextRoundIsOvertime ? ", overtime next" : "")}");
        Hear<OverTimeStartedEvent>(_ => "overtime");
        Hear<GameEndedEvent>(e => $"game won by {e.WinnerTeamId}");
        Hear<ServerMatchEndedEvent>(e => $"{e.TeamBlueZones}:{e.TeamRedZones}");
        Hear<ShowMatchEndSequenceEvent>(_ => "end sequence");
    }

    void Hear<T>(Func<T, string?> tell) => _ = new EventLog<T>(e =>
    {
        if (tell(e) is { } what)
            _course.Add((Time.RealNow, what));
    });
}
