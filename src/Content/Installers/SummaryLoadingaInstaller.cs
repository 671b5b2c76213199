namespace Zarvel.Content;

/// <summary>Tells the transit to the summary which match it comes from.</summary>
public sealed class SummaryLoadingaInstaller : Installer
{
    [Inject] readonly GameLauncher? _gameLauncher = null;

    public override void InstallBindings()
    {
        if (_gameLauncher?.LastLaunchedGame is { } launched)
            Context.Bind<GameLaunchSettings>().To(launched);
    }
}
