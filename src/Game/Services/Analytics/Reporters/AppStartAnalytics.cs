namespace Zarvel.Game.Services;

/// <summary>Reports that the game was opened, and whether a reminder did it.</summary>
public sealed class AppStartAnalytics : IInitialize
{
    public void Initialize()
    {
        Analytics.Event(AnalyticsEvent.AppStart);
        if (NotificationDeviceManager.HasRecentNotification())
            Analytics.Event(AnalyticsEvent.AppLaunchedFromLocalNotification);
    }
}
