namespace Zarvel.Game.Core;

/// <summary>How much a reminder may interrupt the player.</summary>
public enum NotificationImportance { None, Low = 2, Default, High }

/// <summary>A reminder as a notificator describes it, for any platform.</summary>
public sealed record NotificationData
{
    const string Unset = "Default";

    public string NotificationChannel { get; init; } = Unset;
    public string NotificationId { get; init; } = Unset;
    public string ChannelDescription { get; init; } = Unset;
    public string NotificationTitle { get; init; } = Unset;
    public string Subtitle { get; init; } = Unset;
    public string NotificationMessage { get; init; } = Unset;
    public string SmallIcon { get; init; } = Unset;
    public string LargeIcon { get; init; } = Unset;
    public bool Repeat { get; init; }
    public bool ShowDuringGamePlay { get; init; }
    public NotificationImportance Importance { get; init; }

    /// <summary>In local time.</summary>
    public DateTime FireDate { get; init; }

    public TimeSpan RepeatTime { get; init; }
}
