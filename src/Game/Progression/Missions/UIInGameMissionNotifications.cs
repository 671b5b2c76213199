/*
 * Listens to the mission manager while enabled and turns each step of progress into a queue entry.
 * A single routine empties the queue: it takes the first entry, drives the popup through show,
 * grow and hide, pauses, and goes on until nothing waits. The field _queueRoutine tells whether
 * that routine is running, so a new entry starts one only when needed.
 */
namespace Zarvel.Game.Progression;

/// <summary>Shows the missions' steps forward during a match, one popup after the other.</summary>
public sealed class UIInGameMissionNotifications : Component
{
    const float SecondsBeforeFirst = 0.5f, SecondsBeforeProgress = 1, SecondsWithProgress = 2, SecondsToHide = 0.2f, SecondsBetween = 1;

    public required UIMissionNotification _popup;

    [Inject] IMissionManager _missionManager = null!;
    readonly List<MissionNotification> _queue = [];
    Routine? _queueRoutine;

    protected override void OnEnabled() => _missionManager.OnMissionProgress += MissionManager_OnMissionProgress;

    protected override void OnDisabled()
    {
        _missionManager.OnMissionProgress -= MissionManager_OnMissionProgress;
        // The queue is not cleared here. With the field null, the next step after enabling starts
        // a new routine, which also shows what was left waiting.
        _queueRoutine = null;
    }

    void MissionManager_OnMissionProgress(ActiveMission activeMission, int progressBefore) =>
        AddNotificationToQueue(new(activeMission.Mission, activeMission.CurrentProgress, progressBefore));

    /// <summary>Steps of a mission that waits already join its popup.</summary>
    void AddNotificationToQueue(MissionNotification notification)
    {
        // Only ProgressAfter is replaced, so the popup keeps its first starting point: a waiting
        // step from 2 to 3, followed by one from 3 to 4, becomes one popup from 2 to 4.
        var waiting = _queue.FindIndex(queued => ReferenceEquals(queued.Mission, notification.Mission));
        if (waiting >= 0)
            _queue[waiting] = _queue[waiting] with { ProgressAfter = notification.ProgressAfter };
        else
            _queue.Add(notification);

        _queueRoutine ??= Run(NotificationQueueRoutine());
    }

    IEnumerator<Wait> NotificationQueueRoutine()
    {
        yield return Wait.Seconds(SecondsBeforeFirst);
        while (_queue is [var next, ..])
        {
            // Taken out before it is shown, so a further step of the same mission during its popup
            // becomes a new entry instead of changing one already on display.
            _queue.RemoveAt(0);
            yield return Wait.For(Run(ShowNotification(next)));
            yield return Wait.Seconds(SecondsBetween);
        }

        // Without this the ??= in AddNotificationToQueue would never start another routine.
        _queueRoutine = null;
    }

    IEnumerator<Wait> ShowNotification(MissionNotification notification)
    {
        _popup.Show(notification.Mission, notification.ProgressBefore);
        yield return Wait.Seconds(SecondsBeforeProgress);
        _popup.AnimateProgress(notification.ProgressAfter);
        yield return Wait.Seconds(SecondsWithProgress);
        _popup.Hide(instant: false);
        yield return Wait.Seconds(SecondsToHide);
    }

    readonly record struct MissionNotification(Mission Mission, int ProgressAfter, int ProgressBefore);
}
