namespace Zarvel.Content;

/// <summary>The services of the summary scene.</summary>
public sealed class SummaryInstaller : Installer
{
    public override void InstallBindings() => Context.Bind<SummaryManager>().ToScene().WithInterfaces();
}
