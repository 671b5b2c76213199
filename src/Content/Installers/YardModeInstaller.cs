namespace Zarvel.Content;

/// <summary>What a match on a line of zones has besides the services of every match.</summary>
public sealed class YardModeInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<YardModeManager>().ToScene();
        Context.Bind<YardModePointsManager>().ToScene();
        if (!Device.IsDedicatedServer)
            Context.Bind<YardZoneOffsideLinesController>().ToScene();
    }
}
