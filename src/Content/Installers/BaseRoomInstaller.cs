namespace Zarvel.Content;

/// <summary>The services of the menu's base room.</summary>
public sealed class BaseRoomInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<LeagueAnimationDataService>();
        Context.BindPage<DebugConsoleLeagueDisplayManager>();
    }
}
