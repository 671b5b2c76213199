using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>Saves a picture of every screen in the table, and looks for text that does not fit.</summary>
sealed class ScreenPictures : Scenario
{
    /// <summary>Not only the first: a screen fades in, and gets its portraits over several pictures.</summary>
    const int PicturesTimed = 24;

    public override string Name => "screens";

    public override string Summary => "a picture of every screen, with data that stretches it [--only PART-OF-A-NAME]";

    public override void Play(Trial trial)
    {
        var only = trial.Option("--only") ?? "";
        var screens = 0;
        (double Milliseconds, string? Screen) worst = default;
        foreach (var home in Screens.All.Where(screen => screen.Name.Contains(only)).Select(screen => screen.Home).Distinct())
        {
            using var tour = new ScreenTour(home, trial.WatchInWindow);
            using var window = trial.OpenWindow(tour.Game.App);

            // The home's own first pictures are no screen's doing.
            for (var second = 0; second < 3; second++, tour.Game.Run(1))
                window.Show(trial.PicturePath($"screen-home-{home}"));
            foreach (var station in tour.Stations(only, TimeFirstPictures))
            {
                window.Show(trial.PicturePath($"screen-{station}"));
                LayoutFaults.Find().ForEach(trial.Fail);
                screens++;
            }

            void TimeFirstPictures(Stopwatch clock)
            {
                for (var picture = 0; picture < PicturesTimed; picture++, clock.Restart())
                {
                    tour.Game.Step();
                    window.Show();
                    if (clock.Elapsed.TotalMilliseconds > worst.Milliseconds)
                        worst = (clock.Elapsed.TotalMilliseconds, tour.Game.Get<ActivityManager>().GetTop()?.SceneObject.Name);
                }
            }
        }

        trial.Expect(screens > 0, $"a screen whose name holds \"{only}\"");
        trial.Figure("screens", screens);
        trial.Figure("millisecondsWorst", worst.Milliseconds);
        trial.Figure("worstScreen", worst.Screen);
    }
}
