namespace Zarvel.Content;

/// <summary>The services and settings of every match.</summary>
public sealed class GameplayInstaller : Installer
{
    public override void InstallBindings()
    {
        InstallSettingsAssets();
        InstallManagers();
        InstallUI();
        InstallClient();
    }

    void InstallSettingsAssets()
    {
        InstallMovementSettings();
        InstallCombatSettings();
        InstallBotSettings();
    }

    void InstallMovementSettings()
    {
    }

    void InstallCombatSettings()
    {
    }

    void InstallBotSettings()
    {
    }

    void InstallManagers()
    {
        Context.Bind<DebugOptionsManager>();
    }

    void InstallUI()
    {
    }

    void InstallClient()
    {
    }
}
