namespace Zarvel.Game.Services;

/// <summary>The console's page for the base room's totems, whose films start by themselves.</summary>
public sealed class DebugConsoleLeagueDisplayManager : DebugConsolePage
{
    [Category("League Display")] public void NextTimeline() => Log.Info("The totems have no film to step through.");
}
