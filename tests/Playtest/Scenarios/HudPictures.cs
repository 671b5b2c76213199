namespace Zarvel.Playtest;

/// <summary>Saves a picture of each state of the match display, and looks for text that does not fit.</summary>
sealed class HudPictures : Scenario
{
    public override string Name => "hud";

    public override string Summary => "a picture of each state of the match display [--team 2]";

    public override void Play(Trial trial)
    {
        using var tour = new HudTour(trial.Number("--team", 1), trial.Seed, trial.WatchInWindow);
        using var window = trial.OpenWindow(tour.App, "Medium");
        foreach (var station in tour.Stations())
        {
            window.Show(trial.PicturePath($"hud-{station}"));
            LayoutFaults.Find().ForEach(trial.Fail);
        }
    }
}
