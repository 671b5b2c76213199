namespace Zarvel.Game.Core;

/// <summary>Turns a reminder's description into one platform's notification, or into none.</summary>
public interface INotificationCreator
{
    CustomNotificationBase? CreateNotification(NotificationData data);
}

public sealed class AndroidNotificationCreator : INotificationCreator
{
    public CustomNotificationBase CreateNotification(NotificationData data) => new CustomAndroidNotification(data)
    {
        NotificationChannel = data.NotificationChannel,
        ChannelDescription = data.ChannelDescription,
        Importance = data.Importance,
    };
}

public sealed class IOSNotificationCreator : INotificationCreator
{
    public CustomNotificationBase CreateNotification(NotificationData data) => new CustomIOSNotification(data);
}

public sealed class NotificationCreatorMock : INotificationCreator
{
    public CustomNotificationBase? CreateNotification(NotificationData data) => null;
}
