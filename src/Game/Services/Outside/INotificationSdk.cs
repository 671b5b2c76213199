/*
 * Describes how local notifications are sent, and offers an implementation that only collects them
 * in a list for inspection.
 */
namespace Zarvel.Game.Services;

/// <summary>The platform's local notifications.</summary>
public interface INotificationSdk
{
    bool OpenedFromNotification { get; }

    void RegisterChannel(string id, string description, NotificationImportance importance);
    void Send(string channel, CustomNotificationBase notification);
    void CancelAll();
}

/// <summary>Keeps what is scheduled, and shows nothing.</summary>
public sealed class OfflineNotifications : INotificationSdk
{
    /// <summary>
    /// Entries stay in the order they were sent until CancelAll empties the list; their fire date
    /// removes none, and the channel is not kept.
    /// </summary>
    public List<CustomNotificationBase> Scheduled { get; } = [];
    public bool OpenedFromNotification => false;

    public void RegisterChannel(string id, string description, NotificationImportance importance) { }
    public void Send(string channel, CustomNotificationBase notification) => Scheduled.Add(notification);
    public void CancelAll() => Scheduled.Clear();
}
