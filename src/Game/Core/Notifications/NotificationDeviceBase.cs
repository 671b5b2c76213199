/*
 * Carries notifications to the platform's service: callers hold only the base type, and the
 * Android device registers a notification's channel before sending on it, with cancelling and the
 * opened-from-notification check passed straight through to the SDK.
 */
namespace Zarvel.Game.Core;

/// <summary>One platform's way of scheduling notifications.</summary>
public abstract class NotificationDeviceBase
{
    public abstract void ScheduleNotification(CustomNotificationBase? notification);

    public abstract void CancelNotifications();

    public abstract bool HasRecentNotification();
}

/// <summary>Sends each notification on a channel, which it registers first.</summary>
public sealed class AndroidNotifactionDevice(INotificationSdk platform) : NotificationDeviceBase
{
    public override void ScheduleNotification(CustomNotificationBase? notification)
    {
        // Null, which the mock creator returns, fails this pattern too, so it is dropped silently
        // like a notification of another type.
        if (notification is not CustomAndroidNotification android)
            return;

        platform.RegisterChannel(android.NotificationChannel, android.ChannelDescription, android.Importance);
        platform.Send(android.NotificationChannel, android);
        Log.Info($"Notification scheduled {android}");
    }

    public override void CancelNotifications() => platform.CancelAll();

    public override bool HasRecentNotification() => platform.OpenedFromNotification;
}
