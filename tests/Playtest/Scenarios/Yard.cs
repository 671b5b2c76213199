using System.Runtime;

namespace Zarvel.Playtest;

/// <summary>What moving, posing and replicating eight fighters costs, in a real hosted match in which nobody thinks or shoots.</summary>
sealed class Yard : Scenario
{
    const float Seconds = 60;
    const float SettlingSeconds = 10;

    public override string Name => "yard";

    public override string Summary =>
        "headless: eight fighters run, crouch and meet walls and each other for 60 s [--stages]";

    public override void Play(Trial trial)
    {
        using var match = new TestMatch(new MatchPlan { Settings = TestMatch.Quick }, trial.Seed, trial.Watch);
        var runners = YardRunner.TakeOver(match);
        var stages = trial.Flag("--stages") ? new StageMeter() : null;
        var whole = new Meter();
        match.Run(SettlingSeconds);
        var steady = new Meter();
        match.Run(Seconds - SettlingSeconds);
        var bytesPerFrame = steady.BytesPerFrame;

        whole.Report(trial);
        if (stages is not null)
            Trial.Progress(stages.ToString());
        trial.Figure("bytesPerFrame", bytesPerFrame);
        trial.Figure("unitsRun", runners.Sum(runner => runner.UnitsRun));
        trial.Figure("framesCrouched", runners.Sum(runner => runner.FramesCrouched));
        trial.Figure("framesAtWalls", runners.Sum(runner => runner.FramesAtWalls));
        trial.Figure("framesAtFighters", runners.Sum(runner => runner.FramesAtFighters));
        trial.Expect(runners.Count == 8, "eight fighters");
        var allRanWell = runners.All(runner => runner is { UnitsRun: > 60, FramesAtWalls: > 0, Strayed: false });
        trial.Expect(allRanWell, "all run, meet walls and stay out of them");
        trial.Expect(runners.Any(runner => runner.FramesCrouched > 0), "some crouch");
        trial.Expect(runners.Any(runner => runner.FramesAtFighters > 0), "some meet each other");

        var compiling = new Meter();
        RunUntilCompiled(match);
        trial.Figure("simulatedSecondsUntilCompiled", Seconds + compiling.SimulatedSeconds);
        var compiled = new Meter();
        match.Run(Seconds);
        trial.Figure("cpuSecondsOnceCompiled", compiled.CpuSeconds);
    }

    /// <summary>The first minute also pays for the runtime, which compiles hot code again in the background.</summary>
    static void RunUntilCompiled(TestMatch match)
    {
        for (var (round, quiet) = (0, 0); round < 60 && quiet < 3; round++)
        {
            var compiled = JitInfo.GetCompiledMethodCount();
            match.Run(30);
            quiet = JitInfo.GetCompiledMethodCount() - compiled < 5 ? quiet + 1 : 0;
        }
    }
}
