/*
 * Sends two kinds of reminder on demand: a made-up league transfer notice with a chosen delay, and
 * the notice for the end of a sub-league. The first is built from the injected settings and goes
 * through the test notifier, the second through its own notifier.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that schedules reminders without the game being left.</summary>
public sealed class DebugConsoleNotificationOptions : DebugConsolePage
{
    const string Notifications = "Notifacations";

    [Inject] LeagueEndOfSubLeagueNotifier _endOfSubLeagueNotifier = null!;
    [Inject] TestNotifier _testNotifier = null!;
    [Inject] INotificationCreator _notificationCreator = null!;
    [Inject("NotificationLeagueTransfer")] NotificationSettings _leagueTransferSettings = null!;

    /// <summary>
    /// The delay counts from the press of the button; at 0, the starting value, the fire date is
    /// that very moment.
    /// </summary>
    [Category(Notifications)] public double SecondsToFireNotification { get; set; }

    [Category(Notifications)]
    public void FakeLeagueTransferNotification()
    {
        // The with expression changes a copy, so the shared settings keep their own channel and
        // date.
        _testNotifier.CustomNotification = _notificationCreator.CreateNotification(_leagueTransferSettings.NotificationModel with
        {
            NotificationChannel = "FakeNotification",
            ChannelDescription = "FakeNotification Description",
            FireDate = App.Current.UtcNow.AddSeconds(SecondsToFireNotification).ToLocalTime(),
        });
        _testNotifier.Notify();
    }

    [Category(Notifications)] public void LeagueTransferNotification() => _endOfSubLeagueNotifier.Notify();
}
