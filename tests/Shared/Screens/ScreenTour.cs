using System.Diagnostics;

namespace Zarvel.Testing;

/// <summary>Opens the screens of one home in turn, each with its samples.</summary>
public sealed class ScreenTour(Home home, Func<AppSetup, AppSetup>? change = null) : IDisposable
{
    public TestGame Game { get; } = Enter(home, change);

    /// <summary>Stops at each screen when it has come in, and tells its name.</summary>
    /// <param name="only">Part of the names of the screens that are wanted.</param>
    /// <param name="opened">Runs in the very frame in which a screen was made, with a watch started just before. It may step.</param>
    public IEnumerable<string> Stations(string only = "", Action<Stopwatch>? opened = null)
    {
        var stack = Game.Get<ActivityManager>();
        foreach (var screen in Screens.All.Where(screen => screen.Home == home && screen.Name.Contains(only)))
        {
            foreach (var sample in ScreenSamples.All.Where(sample => sample.Path == screen.Path).DefaultIfEmpty(new(screen.Path)))
            {
                CloseAll(stack);
                sample.Prepare?.Invoke(Game);
                var watch = Stopwatch.StartNew();
                var activity = stack.Create(screen.Path);
                sample.Fill?.Invoke(activity.SceneObject);
                var entered = Time.RealNow + sample.Seconds;
                opened?.Invoke(watch);
                Game.Run((float)(entered - Time.RealNow));
                if (!stack.Contains(activity))
                    throw new InvalidOperationException($"{screen.Name} closed by itself: give it a row in {nameof(ScreenSamples)}.");
                yield return sample.Variant is null ? screen.Name : $"{screen.Name}-{sample.Variant}";
            }
        }
    }

    public void Dispose() => Game.Dispose();

    static TestGame Enter(Home home, Func<AppSetup, AppSetup>? change)
    {
        var endlessIntroduction = TestMatch.Quick with { IntroductionTime = 600 };
        if (home == Home.Match)
            return new TestMatch(new MatchPlan { Bots = false, Settings = endlessIntroduction }, change: change);

        var program = new TestProgram(change: change);
        program.RunToMenu();
        return program;
    }

    void CloseAll(ActivityManager stack)
    {
        while (stack.GetTop() is { } top)
        {
            top.Finish();
            Game.Run(0.6f);
        }
    }
}
