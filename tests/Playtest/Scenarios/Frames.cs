using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>
/// Measures how fast pictures come while the player runs and shoots through a real match of eight, with its whole HUD,
/// and for what he waits in a fight in which he scores and falls.
/// </summary>
sealed class Frames : Scenario
{
    /// <summary>Not measured: shaders are compiled and code is optimised in it.</summary>
    const float SettlingSeconds = 5.5f;

    /// <summary>Shorter than a match.</summary>
    const float MostFightSeconds = 280;

    public override string Name => "frames";

    public override string Summary =>
        "pictures a second in a match, played in real time, and the longest waits of a fight [--seconds 20] [--arena NAME] [--team 1|2]";

    public override void Play(Trial trial)
    {
        var plan = new MatchPlan
        {
            Arena = trial.Option("--arena") ?? "Saltcrane",
            Team = trial.Number("--team", 1),
            Settings = TestMatch.Quick with { IntroductionTime = 3, WarmUpTime = 2 },
        };
        TimeRun(trial, plan);
        TimeFight(trial, plan);
    }

    static void TimeRun(Trial trial, MatchPlan plan)
    {
        using var match = new TestMatch(plan, trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(match.App);
        window.Advance();
        trial.Figure("secondsToFirstFrame", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);

        Watch(window, 2);
        var shop = Longest(window, until: () => match.Get<ActivityManager>().HasActivity());
        match.Tap("Escape");
        match.RunUntil(GamePhase.Attack);

        // A death would bring the hero selection back, and with it an end to the running.
        match.Player.Vitals.ServerSetInvicibility(true);
        var runner = new Runner(match);
        window.Stepping += runner.Steer;
        Watch(window, SettlingSeconds);
        window.Show(trial.PicturePath($"frames-{window.QualityName}"));
        window.Advance();

        var meter = new Meter();
        var milliseconds = Watch(window, trial.Number("--seconds", 20));
        trial.Figure("cpuMillisecondsPerPicture", meter.CpuSeconds * 1000 / milliseconds.Count);

        milliseconds.Sort();
        trial.Figure("quality", window.QualityName);
        trial.Figure("framesPerSecond", milliseconds.Count * 1000 / milliseconds.Sum());
        trial.Figure("millisecondsBest", milliseconds[0]);
        trial.Figure("millisecondsMedian", milliseconds[milliseconds.Count / 2]);
        trial.Figure("milliseconds99", milliseconds[milliseconds.Count * 99 / 100]);
        trial.Figure("residentMegabytes", Environment.WorkingSet / (1024 * 1024));

        window.Stepping -= runner.Steer;
        Controls.Set("W", false);
        match.RunUntil(() => match.Mode is { RoundInProgress: true, Phase: GamePhase.Attack });
        var states = new EventLog<CanvasStateChangedEvent>();
        match.TakeTheLastZone();
        var replay = Longest(window, until: () => states.Exists(e => e.State == CanvasManager.CanvasState.RoundEndedReplay));
        trial.Figure("millisecondsShop", shop);
        trial.Figure("millisecondsReplay", replay);
        trial.Figure("millisecondsWorst", Math.Max(shop, replay));
    }

    /// <summary>In a small window, since software takes longer for a large picture than a disk for a file.</summary>
    static void TimeFight(Trial trial, MatchPlan plan)
    {
        using var match = new TimedMatch(plan, trial);
        var player = new StandIn(match, StandIn.Skill.ByName["decent"]);
        var tally = match.Get<KillDeathRatioTracker>();

        // Code is compiled on its first use, which the released program has behind it.
        PlayUntil(kills: 1, deaths: 1);
        using var window = new GameWindow(match.App, new WindowSetup { Width = 480, Height = 270, Quality = "Low", Unthrottled = true });
        window.Show(trial.PicturePath("frames-fight"));
        match.TimeIn(window);
        PlayUntil(tally.TotalKills + 3, tally.TotalDeaths + 2);
        trial.Figure("longestInFight", match.Longest);

        void PlayUntil(int kills, int deaths)
        {
            while (tally.TotalKills < kills || tally.TotalDeaths < deaths)
            {
                if (Time.RealNow > MostFightSeconds)
                    throw new TimeoutException("The player does not score and fall.");
                player.Step();
            }
        }
    }

    /// <summary>The milliseconds of the longest picture until something has opened, and in the second after.</summary>
    static double Longest(GameWindow window, Func<bool> until)
    {
        const int MostSeconds = 20;
        var longest = 0.0;
        for (var second = 0; !until(); second++)
            longest = second < MostSeconds ? Math.Max(longest, Watch(window, 1).Max()) : throw new TimeoutException("It did not open.");
        return Math.Max(longest, Watch(window, 1).Max());
    }

    /// <summary>Plays for some seconds, and tells how long each picture took.</summary>
    static List<double> Watch(GameWindow window, float seconds)
    {
        var milliseconds = new List<double>(capacity: 8192);
        var clock = Stopwatch.StartNew();
        for (var before = 0.0; before < seconds * 1000; before += milliseconds[^1])
        {
            window.Advance();
            milliseconds.Add(clock.Elapsed.TotalMilliseconds - before);
        }

        return milliseconds;
    }

    /// <summary>Runs up and down the yard by key and mouse, and fires a burst now and then.</summary>
    sealed class Runner(TestMatch match)
    {
        const float PixelsPerDegree = 1.2f;

        readonly List<Vector3> _corners = [];
        Vector3 _end = Arena.MiddleOf(match.Player.TeamId == 1 ? Arena.ZoneCount - 2 : 1);

        public void Steer()
        {
            var position = match.Player.SceneObject.Position;
            if (MathF.Abs(_end.Z - position.Z) < 4)
                _end = Arena.Turned(_end);

            var goal = _end;
            Navigation.Path(position, goal, _corners);
            for (var i = _corners.Count - 1; i >= 0; i--)
                goal = Vector3.Distance(_corners[i], position) > 0.6f ? _corners[i] : goal;

            Controls.MoveMouse(new(Maths.DeltaAngle(Camera.Main!.SceneObject.Angles.Y, (goal - position).Yaw) * PixelsPerDegree, 0));
            Controls.Set("W", true);
            Controls.Set("MouseLeft", Time.Now % 4 < 1);
        }
    }
}
