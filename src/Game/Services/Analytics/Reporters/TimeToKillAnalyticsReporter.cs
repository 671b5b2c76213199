/*
 * Keeps a tracker for each enemy the local player has seen, with one clock since first sight and
 * one for the current time in hiding. Visibility updates and kills lead to Refresh, which starts
 * trackers and notes who is visible, while Tick advances the clocks and drops expired trackers.
 * When the local player kills someone, the victim's clock is reported and the remaining ones start
 * again from zero. Removed trackers go back to a pool, so no reference to one may be kept after
 * Remove.
 */
namespace Zarvel.Game.Services;

/// <summary>After how many seconds an enemy is no longer timed: in all, and out of sight.</summary>
public sealed record AnalyticsSettingsSO
{
    public required float MaxTimeToTrack { get; init; }
    public required float MaxTimeToWait { get; init; }
}

/// <summary>Times the local player from seeing an enemy to killing him.</summary>
public sealed class TimeToKillAnalyticsReporter : LocalPlayerReporter, ITick
{
    [Inject] readonly AnalyticsSettingsSO _settings = null!;

    readonly List<KillActivityTracker> _trackedPlayer = [];

    // Enemies come into sight and leave it many times a second.
    readonly Stack<KillActivityTracker> _pool = [];

    [Subscribe]
    public void OnLocalVisibilityTrackerUpdatedEvent(LocalVisibilityTrackerUpdatedEvent e) => Refresh();

    public void Tick()
    {
        if (PlayerViewVisibility is null)
            return;

        foreach (var tracker in _trackedPlayer)
        {
            // An expired tracker stands still, as does that of a dead enemy.
            if (tracker is { IsValid: true, TeamController.Vitals.IsAlive: true })
                tracker.Advance(Time.Delta, _settings);
        }

        RemoveInvalidTrackers(PlayerViewVisibility);
    }

    [Subscribe]
    public void OnPlayerKilledEvent(PlayerKilledEvent e)
    {
        // Found before anything is reset or removed, as the report below needs his clock.
        var victim = _trackedPlayer.FirstWith(e.VictimNetId, static tracker => tracker.Target.MappedNetId);
        if (IsLocalAgainst(e.KillerNetId, e.VictimNetId))
        {
            if (victim is not null)
                Analytics.Event(AnalyticsEvent.TimeToKill, "Time", victim.VisibleTimer);
            // This zeroes the victim's clock too, so it has to follow the report.
            _trackedPlayer.ForEach(tracker => tracker.ResetTimers());
        }

        if (victim is not null)
            Remove(victim);
        Refresh();
    }

    void Refresh()
    {
        // The view is set after LocalPlayer, so once it exists the player does too, which the
        // null-forgiving operators below rely on.
        if (PlayerViewVisibility is null)
            return;

        RemoveInvalidTrackers(PlayerViewVisibility);
        for (var i = 0; i < PlayerViewVisibility.Targets.Count; i++)
        {
            var target = PlayerViewVisibility.Targets[i];
            // A tracked enemy only has his visibility updated, so his clock runs on through short
            // gaps; a new tracker needs both fighters alive.
            if (TrackerOf(target) is { } tracker)
                tracker.See(target.IsVisible);
            else if (InSight(target) && LocalPlayer!.Vitals.IsAlive)
                StartTracking(target.PlayerTeamController);
        }
    }

    void RemoveInvalidTrackers(VisibilityTracker view)
    {
        // When the local player is dead, all tracking ends, whatever state the trackers are in.
        while (!LocalPlayer!.Vitals.IsAlive && _trackedPlayer.Count > 0)
            Remove(_trackedPlayer[^1]);

        for (var i = 0; i < view.Targets.Count; i++)
        {
            // An expired tracker stays while its enemy is in sight, or Refresh would at once start
            // a new one from zero. A hidden enemy keeps his while it is valid: with a
            // MaxTimeToWait of 2, hiding for 1.5 seconds changes nothing, but after 2 the next
            // sighting starts afresh.
            if (!InSight(view.Targets[i]) && TrackerOf(view.Targets[i]) is { IsValid: false } tracker)
                Remove(tracker);
        }
    }

    void StartTracking(PlayerTeamController enemy)
    {
        var tracker = _pool.TryPop(out var spare) ? spare : new();
        tracker.Start(enemy);
        _trackedPlayer.Add(tracker);
    }

    void Remove(KillActivityTracker tracker)
    {
        // It must leave the list before Clear, because lookups read the TeamController of listed
        // trackers and Target would fail on null.
        _trackedPlayer.Remove(tracker);
        tracker.Clear();
        _pool.Push(tracker);
    }

    KillActivityTracker? TrackerOf(VisibilityTracker.VisionTarget target) =>
        _trackedPlayer.FirstWith(target.PlayerTeamController, static tracker => tracker.TeamController);

    static bool InSight(VisibilityTracker.VisionTarget target) => target.IsVisible && target.PlayerVitals.IsAlive;

    sealed class KillActivityTracker
    {
        public PlayerTeamController TeamController { get; private set; } = null!;
        public PlayerRuntimeIdentity Target => TeamController.Identity;
        public bool IsVisible { get; private set; }
        public bool IsValid { get; private set; }

        /// <summary>Since he was first seen, also the seconds in which he hid.</summary>
        public float VisibleTimer { get; private set; }

        public float NonVisibleTimer { get; private set; }

        public void Start(PlayerTeamController enemy)
        {
            (TeamController, IsVisible, IsValid) = (enemy, true, true);
            // A tracker from the pool still carries the times of its last enemy.
            ResetTimers();
        }

        public void See(bool visible)
        {
            // Only the change from hidden to visible clears this clock, so it measures one
            // unbroken absence. Seen for 2 seconds, hidden for 1 and seen for 1 more gives a
            // VisibleTimer of 4 and a NonVisibleTimer of 0.
            if (visible && !IsVisible)
                NonVisibleTimer = 0;
            IsVisible = visible;
        }

        public void Advance(float seconds, AnalyticsSettingsSO limits)
        {
            VisibleTimer += seconds;
            if (!IsVisible)
                NonVisibleTimer += seconds;
            // Both limits are exclusive: reaching either one ends the tracking.
            IsValid = VisibleTimer < limits.MaxTimeToTrack && NonVisibleTimer < limits.MaxTimeToWait;
        }

        public void ResetTimers() => VisibleTimer = NonVisibleTimer = 0;

        public void Clear() => TeamController = null!;
    }
}
