namespace Zarvel.Playtest;

/// <summary>Saves a picture of each state of the match display, and looks for text that does not fit.</summary>
sealed class HudPictures : Scenario
{
    public override string Name => "hud";

    public override string Summary => "a picture of each state of the match display [--team 2] [--mode NAME]";

    public override void Play(Trial trial)
    {
        var team = trial.Number("--team", 1);
        if (ModeParts.Named(trial.Mode) is YardParts and not BallParts)
        {
            using var yard = new HudTour(team, trial.Seed, trial.WatchInWindow, trial.Mode);
            Picture(trial, yard, yard.Stations());
            return;
        }

        using var tour = new ModeTour(trial.Mode, team, trial.Seed, trial.WatchInWindow);
        Picture(trial, tour, tour.Stations());
    }

    static void Picture(Trial trial, TestMatch match, IEnumerable<string> stations)
    {
        using var window = trial.OpenWindow(match.App, "Medium");
        foreach (var station in stations)
        {
            window.Show(trial.PicturePath(trial.Mode == ModeParts.Usual ? $"hud-{station}" : $"hud-{trial.Mode}-{station}"));
            LayoutFaults.Find().ForEach(trial.Fail);
        }
    }
}
