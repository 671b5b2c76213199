namespace Zarvel.Playtest;

/// <summary>How calm the player's camera is among the covers of all arenas, and how well it keeps his fighter in the picture.</summary>
sealed class View : Scenario
{
    const float SecondsAnArena = 120;
    const float TurnSeconds = 0.2f;
    const float HandSeconds = 0.06f;

    static readonly string[] Keys = ["W", "W", "A", "S", "D", "Space", "Q", "E", "V", "MouseLeft", "MouseRight"];

    public override string Name => "view";

    public override string Summary => "headless: the camera's jumps and lost frames for a player who runs, one who slides, and random keys";

    public override void Play(Trial trial)
    {
        Measure(trial, "running", match => Forward(match, new Dice(trial.Seed), slides: false));
        Measure(trial, "sliding", match => Forward(match, new Dice(trial.Seed), slides: true));
        Measure(trial, "randomKeys", match => AtRandom(match, new Dice(trial.Seed)));
    }

    static void Measure(Trial trial, string name, Func<TestMatch, Action> player)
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

        trial.Figure(name, watch.Figures);
        trial.Expect(watch.FramesInWalls == 0, $"no camera in a wall while {name}, but it was for {watch.FramesInWalls} frames");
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
