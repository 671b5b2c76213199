namespace Zarvel.Playtest;

/// <summary>Plays matches of eight bots from the host's start to the summary scene, as fast as the machine allows.</summary>
sealed class WholeMatch : Scenario
{
    const float LongestMatchSeconds = 1200;

    /// <summary>The first seconds of the attack, in which everything happens for the first time, are not yet the steady state.</summary>
    const float SettlingSeconds = 30;

    /// <summary>With fewer matches neither the sides' shares nor the growth of memory say anything.</summary>
    const int FewestToCompare = 20;
    const int MemoryBaseline = 10;
    const double MemoryTolerance = 1.1;

    /// <summary>
    /// Bots think and walk in the first two; they see in the last, which also moves grenades and tests triggers.
    /// The grenades that they throw and the weapons that they buy are made there too, and count as their garbage.
    /// </summary>
    static readonly Stage[] Minds = [Stage.Trees, Stage.Agents, Stage.Physics];

    /// <summary>Throws, purchases and lists that grow for the first time stay well below this.</summary>
    const double MostPercentOfFramesWithGarbage = 1.5;

    public override string Name => "match";

    public override string Summary =>
        "eight bots from host start to summary, headless [--matches N with consecutive seeds] [--arena NAME] [--mode NAME] [--stages]";

    public override void Play(Trial trial)
    {
        List<Outcome> outcomes = [];
        for (var i = 0; i < trial.Number("--matches", 1); i++)
        {
            var outcome = PlayOne(trial, trial.Seed + i);
            outcomes.Add(outcome with { Megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6 });
            Trial.Progress(outcomes[^1].ToString());
        }

        ReportTotals(trial, outcomes);
        if (outcomes is [var only])
            ReportResult(trial, only);
        else
            ReportSeries(trial, outcomes);
    }

    static Outcome PlayOne(Trial trial, int seed)
    {
        var cpu = Environment.CpuUsage.TotalTime;
        using var match = new BotMatch(seed, trial.Option("--arena"), trial.Watch, trial.Mode);
        var record = match.Record;
        match.RunUntil(() => record.Fighting, seconds: 60);
        match.Run(SettlingSeconds);

        var (steady, stages) = (new Meter(), new StageMeter());
        match.RunUntil(() => record.Result is not null, LongestMatchSeconds);
        var (bytes, mindMilliseconds, mindBytes) = (steady.BytesPerFrame, stages.MillisecondsAFrame(Minds), stages.BytesAFrame(Minds));
        var littered = stages.PercentOfFramesWithGarbage(Minds);
        trial.Expect(littered <= MostPercentOfFramesWithGarbage, $"the minds make no steady garbage (seed {seed}: {littered:0.0} %)");
        if (trial.Flag("--stages"))
            Trial.Progress(stages.ToString());

        var (result, ending, seconds) = (record.Result!.Value, record.Ending, Time.RealNow);
        PlayOut(match);

        foreach (var shortcoming in record.Shortcomings())
            trial.Fail($"Seed {seed}: {shortcoming}");
        var cpuSeconds = (Environment.CpuUsage.TotalTime - cpu).TotalSeconds;
        return new Outcome(
            seed, match.Arena.Name, result, ending,
            Time.RealNow, cpuSeconds, Time.Frame, bytes, mindMilliseconds, mindBytes, littered,
            record.Shots, record.Hits, record.Kills, record.Deaths, record.Grenades, record.ZoneChanges, record.Purchases,
            record.LongestStand.Seconds, seconds, record.Objectives, record.Catches, record.LongestLooseBall, record.LongestTrespass);
    }

    /// <summary>A yard leads to the summary; the other modes start anew, or leave for the menu.</summary>
    static void PlayOut(BotMatch match)
    {
        var summary = match.Get<ScenesSO>().Default.Summary;
        if (match.Rules.EndsWithSummary)
            match.RunUntil(() => Scenes.Active.Path == summary, seconds: 60);
        else
            match.RunUntil(() => match.Record.Fighting || Scenes.Active.Path == ScenePaths.Client, seconds: 60);
        match.Run(1);
    }

    static void ReportTotals(Trial trial, List<Outcome> all)
    {
        trial.Figure("mode", trial.Mode);
        trial.Figure("objectives", all.Sum(one => one.Objectives));
        trial.Figure("secondsAGame", new[] { all.Min(Seconds), all.Average(Seconds), all.Max(Seconds) }.Select(seconds => (int)seconds));
        trial.Figure("simulatedSeconds", all.Sum(one => one.SimulatedSeconds));
        trial.Figure("cpuSeconds", all.Sum(one => one.CpuSeconds));
        trial.Figure("simulatedPerCpuSecond", all.Sum(one => one.SimulatedSeconds) / all.Sum(one => one.CpuSeconds));
        trial.Figure("frames", all.Sum(one => one.Frames));
        trial.Figure("bytesPerFrame", all.Average(one => one.BytesPerFrame));
        trial.Figure("mindMillisecondsPerFrame", all.Average(one => one.MindMilliseconds));
        trial.Figure("mindBytesPerFrame", all.Average(one => one.MindBytes));
        trial.Figure("mindPercentOfFramesWithGarbage", all.Average(one => one.MindGarbagePercent));
        trial.Figure("shots", all.Sum(one => one.Shots));
        trial.Figure("hits", all.Sum(one => one.Hits));
        trial.Figure("kills", all.Sum(one => one.Kills));
        trial.Figure("deaths", all.Sum(one => one.Deaths));
        trial.Figure("grenades", all.Sum(one => one.Grenades));
        trial.Figure("zoneChanges", all.Sum(one => one.ZoneChanges));
        trial.Figure("purchases", all.Sum(one => one.Purchases));
        trial.Figure("longestStandSeconds", all.Max(one => one.LongestStand));
        trial.Figure("longestTrespassSeconds", all.Max(one => one.LongestTrespass));
        trial.Figure("points", new[] { all.Sum(one => one.Result.TeamBlueZones), all.Sum(one => one.Result.TeamRedZones) });
        if (all.Sum(one => one.Catches) is > 0 and var catches)
        {
            trial.Figure("catches", catches);
            trial.Figure("longestLooseBallSeconds", all.Max(one => one.LongestLooseBall));
            trial.Expect(all.Count < FewestToCompare || all.Average(one => one.Objectives) >= 1, "a goal a match on average");
        }

        static double Seconds(Outcome one) => one.GameSeconds;
    }

    static void ReportResult(Trial trial, Outcome only)
    {
        trial.Figure("ending", only.Ending.ToString());
        trial.Figure("winner", only.Result.WinnerTeamId);
    }

    static void ReportSeries(Trial trial, List<Outcome> all)
    {
        var firstTeam = all.Count(one => one.Result.WinnerTeamId == 1);
        var (early, last) = (all[Math.Min(MemoryBaseline, all.Count) - 1].Megabytes, all[^1].Megabytes);
        trial.Figure("matches", all.Count);
        trial.Figure("wins", new[] { firstTeam, all.Count - firstTeam });
        trial.Figure("endings", all.CountBy(one => one.Ending.ToString()).ToDictionary());
        trial.Figure("megabytesAfterTenth", early);
        trial.Figure("megabytesAfterLast", last);
        if (all.Count < FewestToCompare)
            return;

        trial.Expect(100 * firstTeam >= 30 * all.Count && 100 * firstTeam <= 70 * all.Count,
            "each side wins between 30 and 70 % of the matches");
        trial.Expect(last <= early * MemoryTolerance, "memory after the last match is that after the tenth");
    }

    /// <summary>Only numbers, so that it keeps nothing of its match alive.</summary>
    sealed record Outcome(
        int Seed, string Arena, ServerMatchEndedEvent Result, RoundEndReason Ending,
        double SimulatedSeconds, double CpuSeconds, int Frames, double BytesPerFrame, double MindMilliseconds, double MindBytes,
        double MindGarbagePercent,
        int Shots, int Hits, int Kills, int Deaths, int Grenades, int ZoneChanges, int Purchases,
        float LongestStand, double GameSeconds, int Objectives, int Catches, float LongestLooseBall, float LongestTrespass,
        double Megabytes = 0)
    {
        public override string ToString() =>
            $"seed {Seed,3} {Arena,-10} {Result.TeamBlueZones}:{Result.TeamRedZones} {Ending,-19} "
            + $"{SimulatedSeconds,4:0} s in {CpuSeconds:0.00}, "
            + $"{Objectives} objectives, {Kills} kills, {Hits} of {Shots} hit, {Grenades} grenades, {Purchases} weapons, "
            + $"stood {LongestStand:0.0} s, {Megabytes:0.0} MB";
    }
}
