namespace Zarvel.Content;

/// <summary>What the onboarding yard has besides the services of every match.</summary>
public sealed class OnboardingCoreInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<YardModeManager>().ToScene();
        Context.Bind<YardZoneOffsideLinesController>().ToScene();
    }
}
