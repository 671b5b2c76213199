/*
 * Holds the registered notificators and follows the app's pause state. When the app is paused, it
 * cancels what is scheduled and lets each willing notificator schedule its reminder again. On
 * resume and at its own start it only cancels, so reminders stand only while the app is away.
 */
namespace Zarvel.Game.Core;

/// <summary>Schedules the reminders when the app goes to the background, and takes them back when it returns.</summary>
public sealed class NotificationManager : Component
{
    public const string AuthorizationRequestedKey = "AuthorizationRequestedKey";

    readonly List<NotificatorBase> _notifier = [];

    public bool AuthorizationRequested => Preferences.IsMarked(AuthorizationRequestedKey);

    public void RegisterNotifier(NotificatorBase notifier)
    {
        if (_notifier.Contains(notifier))
            Log.Warning("You are adding the same notifier. Failed", this);
        else
            _notifier.Add(notifier);
    }

    public void UnRegisterNotifier(NotificatorBase notifier) => _notifier.Remove(notifier);

    public void Reschedule()
    {
        // Cancelling first keeps repeated pauses from piling up copies of the same reminders.
        CancelNotifications();
        // A notifier must not register or unregister anybody from here, because changing the list
        // during this loop throws.
        foreach (var notifier in _notifier)
        {
            if (notifier.ShouldPrepareNotification())
                notifier.Notify();
        }
    }

    public void CancelNotifications() => NotificationDeviceManager.CancelNotifications();

    /// <summary>Only remembers the request: the platform asks for no permission.</summary>
    public void RequestAuthorization()
    {
        if (!AuthorizationRequested)
            Preferences.Mark(AuthorizationRequestedKey);
    }

    protected override void OnCreated() => App.Current.PausedChanged += OnApplicationPause;

    protected override void OnStarted() => CancelNotifications();

    protected override void OnDestroyed() => App.Current.PausedChanged -= OnApplicationPause;

    void OnApplicationPause(bool paused) => Log.Guard(paused ? Reschedule : CancelNotifications, this);
}
