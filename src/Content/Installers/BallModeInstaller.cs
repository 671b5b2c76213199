namespace Zarvel.Content;

/// <summary>What a match with a ball has besides the services of a yard.</summary>
public sealed class BallModeInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<BallModeManager>().ToScene();
        Context.Bind<BallManager>().ToScene();
        Context.Bind<BallOwnershipTracker>().WithInterfaces();
        Context.Bind<BallModeUtilities>().ToNewObject();
    }
}
