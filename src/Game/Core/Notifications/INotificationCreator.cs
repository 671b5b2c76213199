namespace Zarvel.Game.Core;

/// <summary>Turns a reminder's description into one platform's notification, or into none.</summary>
public interface INotificationCreator
{
    CustomNotificationBase? CreateNotification(NotificationData data);
}

/// <summary>Makes reminders for Android.</summary>
public sealed class AndroidNotificationCreator : INotificationCreator
{
    public CustomNotificationBase CreateNotification(NotificationData data) => new CustomAndroidNotification(data)
    {
        NotificationChannel = data.NotificationChannel,
        ChannelDescription = data.ChannelDescription,
        Importance = data.Importance,
    };
}

/// <summary>Makes reminders for iOS.</summary>
public sealed class IOSNotificationCreator : INotificationCreator
{
    public CustomNotificationBase CreateNotification(NotificationData data) => new CustomIOSNotification(data);
}

/// <summary>For platforms without reminders: it makes none.</summary>
public sealed class NotificationCreatorMock : INotificationCreator
{
    public CustomNotificationBase? CreateNotification(NotificationData data) => null;
}
