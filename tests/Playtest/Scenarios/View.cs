namespace Zarvel.Playtest;

/// <summary>How calm the player's camera is among the covers of all arenas, and how well it keeps his fighter in the picture.</summary>
sealed class View : Scenario
{
    const float SecondsAnArena = 120;
    const float LongestMatchSeconds = 1200;
    const float TurnSeconds = 0.2f;
    const float HandSeconds = 0.06f;

    static readonly string[] Keys = ["W", "W", "A", "S", "D", "Space", "Q", "E", "V", "MouseLeft", "MouseRight"];

    static StandIn.Skill Fighter => StandIn.Skill.ByName["decent"];

    public override string Name => "view";

    public override string Summary =>
        "the camera's jumps and lost frames for players who run, slide, hit random keys and fight [--matches 1 an arena]; " +
        "or pictures of a fight [--window] [--arena NAME] [--seconds 60] [--every MILLISECONDS]";

    public override void Play(Trial trial)
    {
        if (trial.Flag("--window"))
        {
            ShowFight(trial);
            return;
        }

        ExpectCalm(trial, "running", Measure(trial, "running", match => Forward(match, new Dice(trial.Seed), slides: false)));
        Measure(trial, "sliding", match => Forward(match, new Dice(trial.Seed), slides: true));
        ExpectCalm(trial, "hitting random keys", Measure(trial, "randomKeys", match => AtRandom(match, new Dice(trial.Seed))), mostHidden: 1);

        var fighting = MeasureFights(trial);
        ExpectCalm(trial, "fighting", fighting);
        trial.Expect(fighting.PercentOfPicturesWithOutside <= 0.1, "anything outside the arena in at most 0.1 % of a fight's pictures");
        trial.Expect(fighting.PercentOfDeathsSeen >= 95, "the death camera shows the body after 95 % of deaths");
    }

    static void ExpectCalm(Trial trial, string name, ViewWatch watch, double mostHidden = 0.5)
    {
        trial.Expect(watch.LeapsAMinute <= 1, $"at most one leap a minute while {name}");
        trial.Expect(watch.PercentOutOfPicture <= 0.5, $"the fighter out of the picture at most 0.5 % of the time while {name}");
        trial.Expect(watch.PercentOfPicturesHidden <= mostHidden, $"much hidden in at most {mostHidden} % of the pictures while {name}");
    }

    static ViewWatch Measure(Trial trial, string name, Func<TestMatch, Action> player)
    {
        var watch = new ViewWatch();
        foreach (var arena in Arena.All)
        {
            var plan = new MatchPlan { Arena = arena.Name, Bots = false, Settings = TestMatch.Quick };
            using var match = new TestMatch(plan, trial.Seed, trial.Watch);
            new Pilot(match).WaitForTheFight();
            match.Mode.Enabled = false;
            Array.ForEach(Scenes.Live<YardZone>().ToArray(), zone => zone.Enabled = false);
            var playFrame = player(match);
            for (var frame = 0; frame < SecondsAnArena * match.App.Rate; frame++)
            {
                playFrame();
                watch.Look(match.Player);
            }
        }

        return Report(trial, name, watch);
    }

    static ViewWatch MeasureFights(Trial trial)
    {
        var watch = new ViewWatch();
        for (var i = 0; i < trial.Number("--matches", 1) * Arena.All.Count; i++)
        {
            var plan = new MatchPlan { Arena = Arena.All[i % Arena.All.Count].Name, Team = 1 + i / Arena.All.Count % 2 };
            using var match = new TestMatch(plan, trial.Seed + i, trial.Watch);
            var record = new MatchRecord(match.Mode, match.Get<TeamManager>());
            var player = new StandIn(match, Fighter);

            // He takes several frames over a screen, and each of them counts.
            void Look() => watch.Look(match.Player);
            Camera.Updated += Look;
            while (record.Result is null && Time.RealNow < LongestMatchSeconds)
                player.Step();
            Camera.Updated -= Look;
        }

        return Report(trial, "fighting", watch);
    }

    static void ShowFight(Trial trial)
    {
        using var match = new TestMatch(new MatchPlan { Arena = trial.Option("--arena") ?? "Fernglass" }, trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(match.App);
        var player = new StandIn(match, Fighter);
        while (match.Mode.Phase != GamePhase.Attack)
            player.Step();

        var (start, every) = (Time.RealNow, trial.Number("--every", 1500) / 1000f);
        for (var picture = 1; picture * every <= trial.Number("--seconds", 60); picture++)
        {
            while (Time.RealNow < start + picture * every)
                player.Step();
            window.Show(trial.PicturePath($"view-{picture:000}"));
            Trial.Progress($"{picture:000}  {Camera.Main!.Driver?.SceneObject.Name}{(ViewWatch.IsCutting(Camera.Main) ? ", cut" : "")}");
        }
    }

    static ViewWatch Report(Trial trial, string name, ViewWatch watch)
    {
        trial.Figure(name, watch.Figures);
        trial.Expect(watch.FramesInWalls == 0, $"no camera in a wall while {name}, but it was for {watch.FramesInWalls} frames");
        return watch;
    }

    /// <summary>Up and down the arena, with the eyes on the way a few steps ahead.</summary>
    static Action Forward(TestMatch match, Dice dice, bool slides)
    {
        var pilot = new Pilot(match);
        var (goal, yaw, turning) = (pilot.Position, 0f, 0f);
        List<Vector3> way = [];
        return () =>
        {
            if (MaldrekUtilities.ZeroYDistance(goal, pilot.Position) < 2 || Time.Frame % 600 == 0)
                goal = NavMeshPathfinding.SamplePosition(new(dice.Range(-8f, 8), 0, pilot.Position.Z < 0 ? 30 : -30));

            Navigation.Path(pilot.Position, goal, way);
            var corner = way.Skip(1).FirstOrDefault(corner => MaldrekUtilities.ZeroYDistance(corner, pilot.Position) > 1, goal);
            var off = Maths.DeltaAngle(yaw, pilot.Sliding ? yaw : (corner - pilot.Position).Yaw);
            turning = float.Lerp(turning, off / TurnSeconds, Time.Delta / HandSeconds);
            yaw += turning * Time.Delta;
            pilot.Look(yaw);
            Controls.Set("W", !pilot.Sliding);
            Controls.Set("Space", slides && Time.Frame % 90 < 2);
            match.Step();
        };
    }

    static Action AtRandom(TestMatch match, Dice dice)
    {
        var mouse = 0f;
        return () =>
        {
            if (Time.Frame % 12 == 0)
            {
                Controls.Set(dice.Pick(Keys), dice.Value < 0.45f);
                mouse = dice.Value < 0.5f ? 0 : dice.Range(-4f, 4);
            }

            Controls.Add("MouseX", mouse / Aiming.DegreesForAxes(match).X);
            match.Step();
        };
    }
}
