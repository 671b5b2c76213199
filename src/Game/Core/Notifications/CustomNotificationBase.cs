namespace Zarvel.Game.Core;

/// <summary>A reminder as it is handed to the device.</summary>
public abstract class CustomNotificationBase(NotificationData data)
{
    /// <summary>What begins each line of the text for the log.</summary>
    protected const string Line = "\n            ";

    public string NotificationTitle { get; } = data.NotificationTitle;
    public string NotificationMessage { get; } = data.NotificationMessage;
    public string SmallIcon { get; } = data.SmallIcon;
    public string LargeIcon { get; } = data.LargeIcon;
    public DateTime FireDate { get; } = data.FireDate;
    public bool Repeat { get; init; }
    public TimeSpan RepeatTime { get; } = data.RepeatTime;

    public override string ToString() =>
        $"{Line}NotificationTitle: {NotificationTitle}{Line}NotificationMessage: {NotificationMessage}{Line}FireDate: {FireDate}";
}

/// <summary>A reminder with the channel and importance that Android wants.</summary>
public sealed class CustomAndroidNotification(NotificationData data) : CustomNotificationBase(data)
{
    public string NotificationChannel { get; init; } = "";
    public string ChannelDescription { get; init; } = "Generic notifications";
    public NotificationImportance Importance { get; init; }

    public override string ToString() =>
        $"{base.ToString()}{Line}NotificationChannel:{NotificationChannel}{Line}" +
        $"ChannelDescription:{ChannelDescription}{Line}Importance: {Importance}";
}

/// <summary>A reminder in the form that iOS wants.</summary>
public sealed class CustomIOSNotification(NotificationData data) : CustomNotificationBase(data)
{
    public string Subtitle { get; init; } = "";
    public bool ShowDuringGamePlay { get; init; }

    public override string ToString() =>
        $"{base.ToString()}\n{Line}Repeat:{Repeat}{Line}Subtitle: {Subtitle}{Line}ShowDuringGamePlay: {ShowDuringGamePlay}";
}
