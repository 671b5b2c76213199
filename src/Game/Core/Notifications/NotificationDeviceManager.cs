namespace Zarvel.Game.Core;

/// <summary>The way to the device's notifications. Its first use cancels whatever an earlier run left scheduled.</summary>
public static class NotificationDeviceManager
{
    static Holder State => App.Current.One<Holder>();

    public static NotificationDeviceBase Initialize()
    {
        if (State.MainNotifier is null)
        {
            State.MainNotifier = new AndroidNotifactionDevice(OutsideServices.Current.Notifications);
            CancelNotifications();
        }

        return State.MainNotifier;
    }

    public static void ScheduleNotification(CustomNotificationBase? notification) => Initialize().ScheduleNotification(notification);

    /// <summary>Whether the app was opened from one of its notifications.</summary>
    public static bool HasRecentNotification() => Initialize().HasRecentNotification();

    public static void CancelNotifications() => State.MainNotifier?.CancelNotifications();

    sealed class Holder
    {
        public NotificationDeviceBase? MainNotifier { get; set; }
    }
}
