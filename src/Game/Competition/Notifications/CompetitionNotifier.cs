namespace Zarvel.Game.Competition;

/// <summary>Reminds a player who has left the game of a date in his league or tournament.</summary>
public abstract class CompetitionNotifier(string channel) : NotificatorBase, IInitialize
{
    public void Initialize() => _notificationManager.RegisterNotifier(this);

    protected CustomNotificationBase? Remind(NotificationSettings settings, DateTime atUtc) =>
        _notificationCreator.CreateNotification(settings.NotificationModel with
        {
            NotificationChannel = channel,
            ChannelDescription = $"{channel} Information",
            FireDate = atUtc.ToLocalTime(),
        });
}

/// <summary>For developers: schedules whatever it was handed.</summary>
public sealed class TestNotifier : NotificatorBase
{
    public CustomNotificationBase? CustomNotification { get; set; }

    public override CustomNotificationBase? PrepareNotification() => CustomNotification;
}
