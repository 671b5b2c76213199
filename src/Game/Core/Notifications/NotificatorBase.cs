/*
 * Gives reminders a common path: NotificationManager asks ShouldPrepareNotification, then calls
 * Notify, which has the subclass build the notification and passes it to the device manager unless
 * it is null.
 */
namespace Zarvel.Game.Core;

/// <summary>Builds one reminder whenever the app goes to the background.</summary>
public abstract class NotificatorBase
{
    [Inject] protected INotificationCreator _notificationCreator = null!;
    [Inject] protected NotificationManager _notificationManager = null!;

    public abstract CustomNotificationBase? PrepareNotification();

    public virtual void Notify()
    {
        if (PrepareNotification() is { } notification)
            NotificationDeviceManager.ScheduleNotification(notification);
    }

    public virtual bool ShouldPrepareNotification() => true;
}
