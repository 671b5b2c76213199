namespace Zarvel.Content;

/// <summary>The services and settings that live as long as the program.</summary>
public sealed class ProjectInstaller : Installer
{
    public override void InstallBindings()
    {
        InstallProfile();
        InstallHeroes();
        InstallClient();
        InstallSettingsAsset();
    }

    void InstallProfile()
    {
    }

    void InstallHeroes()
    {
    }

    void InstallClient()
    {
        InstallNotifications();
        InstallScreens();
        InstallStatistics();
        InstallNetwork();
        InstallOutsideServices();
        InstallLeagueDependencies();
        InstallAds();
    }

    void InstallNotifications()
    {
    }

    void InstallScreens()
    {
        Context.Bind<ActivityManagerProxy>();
        Context.Bind<UIToastMessage>().ToTemplate(Toast.Template);
    }

    void InstallStatistics()
    {
    }

    void InstallNetwork()
    {
    }

    void InstallOutsideServices()
    {
    }

    void InstallOfflineClient()
    {
    }

    void InstallOnlineClient()
    {
    }

    void InstallLeagueDependencies()
    {
    }

    void InstallAds()
    {
    }

    void InstallSettingsAsset()
    {
        Context.BindValues<FrameRateSettingsSO>();
        Context.BindValues<QualitySettingsSO>();
    }
}
