namespace Zarvel.Game.Services;

/// <summary>
/// The SDKs of outside services. Each starts as an offline stand-in; a build that ships a real one sets it before the game begins.
/// </summary>
public sealed class OutsideServices
{
    readonly LocalMatch _servedMatch = new();

    public static OutsideServices Current => App.Current.One<OutsideServices>();

    public IDevToDevSdk DevToDev { get; set; } = new OfflineDevToDev();
    public ICloudSdk Cloud { get; set; } = new OfflineCloud();
    public IFirebaseSdk Firebase { get; set; } = new OfflineFirebase();
    public ISmartLookSdk SmartLook { get; set; } = new OfflineSmartLook();
    public IFacebookSdk Facebook { get; set; } = new OfflineFacebook();
    public IAdSdk Ads { get; set; } = new OfflineAds();
    public INotificationSdk Notifications { get; set; } = new OfflineNotifications();
    public IBackend Backend { get; set; } = new LocalBackend();
    public IServerAgent Agent { get => field ??= new LocalAgent(_servedMatch); set; }
    public IServerBackend ServerBackend { get => field ??= new LocalServerBackend(_servedMatch); set; }
}
