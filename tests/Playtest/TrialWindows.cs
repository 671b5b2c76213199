namespace Zarvel.Playtest;

/// <summary>For scenarios that are looked at.</summary>
static class TrialWindows
{
    /// <summary>Like <see cref="Trial.Watch"/>, for an app that gets a window.</summary>
    public static AppSetup WatchInWindow(this Trial trial, AppSetup setup) => trial.Watch(setup) with { HasWindow = true };

    /// <summary>Opens the window in the size and quality of the command line.</summary>
    public static GameWindow OpenWindow(this Trial trial, App app, string quality = "Medium") =>
        new(app, new WindowSetup
        {
            Width = trial.Size.Width,
            Height = trial.Size.Height,
            Quality = trial.Quality ?? quality,
            Unthrottled = true,
        });
}
