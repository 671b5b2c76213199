/*
 * Lends out scene objects instead of creating and destroying them. The static methods go through
 * the singleton's Instance; a spawn takes a clone from its template's pool and notes which pool it
 * came from, and a release uses that note to return it. Idle clones are inactive and sit under one
 * container. FrameStep counts down the timed releases and prints the counts when asked.
 */
namespace Zarvel.Game.Core;

/// <summary>The scene's reusable objects, one pool for each template. They are not injected.</summary>
public sealed class PoolManager : Singleton<PoolManager>, IFrameStep
{
    readonly Dictionary<Template, ObjectPool<SceneObject>> _templateLookup = [];
    /// <summary>
    /// Holds only clones that are in use: Spawn adds the entry and Release removes it, so a second
    /// release of the same clone finds no pool and is only logged.
    /// </summary>
    readonly Dictionary<SceneObject, ObjectPool<SceneObject>> _instanceLookup = [];
    readonly List<ScheduledReleases> _scheduledReleases = [];
    SceneObject _container = null!;
    bool _dirty;

    /// <summary>Logs every pool's counts after changes.</summary>
    public bool LogStatus { get; set; }

    public static void WarmPool(Template template, int size) => Instance.Warm(template, size);

    public static SceneObject SpawnObject(Template template) => SpawnObject(template, Vector3.Zero, Quaternion.Identity);

    public static SceneObject SpawnObject(Template template, Vector3 position, Quaternion rotation) =>
        Instance.Spawn(template, new(position, rotation));

    public static T SpawnObject<T>(Template<T> template, Vector3 position, Quaternion rotation) where T : class =>
        Instance.Spawn(template, new(position, rotation)).Need<T>(In.Children);

    public static void ReleaseObject(SceneObject clone) => Instance.Release(clone);

    /// <summary>Releases an instance after so many seconds of game time.</summary>
    public static void ScheduleRelease(SceneObject? clone, float timer) => Instance.Schedule(clone, timer);

    public void PrintStatus()
    {
        foreach (var (template, pool) in _templateLookup)
        {
            Log.Info($"Object Pool for Prefab: {template.Name} In Use: {pool.CountUsedItems} Total {pool.Count}");
        }
    }

    public void FrameStep()
    {
        // With logging off the flag stays set, so switching it on later prints at the next frame
        // step.
        if (LogStatus && _dirty)
        {
            PrintStatus();
            _dirty = false;
        }

        var seconds = Time.Delta;
        for (var i = 0; i < _scheduledReleases.Count; i++)
        {
            // The record is immutable, so the shortened timer is written back as a copy. With 0.05
            // seconds and steps of 0.02 it goes 0.03, 0.01, -0.01, and the third step releases.
            var entry = _scheduledReleases[i] = _scheduledReleases[i] with { Timer = _scheduledReleases[i].Timer - seconds };
            if (entry.Timer > 0 && entry.Instance.Exists())
                continue;

            // Removed before Release, which would otherwise find this entry and remove it itself.
            // Stepping back makes the loop visit the entry that moves into this index.
            _scheduledReleases.RemoveAt(i--);
            // A clone destroyed before its time is dropped without a word; the warning comes only
            // if its timer has run out in this same step.
            if (entry.Instance.Exists())
                Release(entry.Instance);
            else if (entry.Timer <= 0)
                Log.Warning($"Missing object in ScheduledReleases||_timer {entry.Timer}");
        }
    }

    /// <summary>
    /// Has to run before the first pool is warmed, since clones are created under this container.
    /// </summary>
    protected override void OnCreated() => _container = SceneObject.Scene.Add(new SceneObject("PoolContainer"));

    void Warm(Template template, int size)
    {
        // Warm a template before its first spawn: Spawn makes a missing pool itself, and a later
        // call then throws here.
        if (_templateLookup.ContainsKey(template))
            throw new InvalidOperationException($"Pool for prefab {template.Name} has already been created");

        // The pool keeps this function and calls it again whenever it runs out, so clones made
        // later start idle too.
        _templateLookup[template] = new(() => MakeIdle(template), size);
        _dirty = true;
    }

    SceneObject MakeIdle(Template template)
    {
        var clone = template.Create(_container);
        clone.Active = false;
        return clone;
    }

    SceneObject Spawn(Template template, Pose pose)
    {
        if (!_templateLookup.ContainsKey(template))
            Warm(template, 1);

        var pool = _templateLookup[template];
        var clone = pool.GetItem();
        _instanceLookup[clone] = pool;
        _dirty = true;
        // Placed while still inactive, so the clone does not show up at its previous user's
        // position.
        clone.Pose = pose;
        clone.Active = true;
        return clone;
    }

    void Release(SceneObject clone)
    {
        // A timer left running would take the instance away from its next user.
        if (IndexOfSchedule(clone) is >= 0 and var pending)
            _scheduledReleases.RemoveAt(pending);

        clone.Active = false;
        // The user may have moved the clone under another parent, so it goes back to the
        // container.
        clone.Parent = _container;
        if (_instanceLookup.Remove(clone, out var pool))
            pool.ReleaseItem(clone);
        else
            Log.Warning($"No pool contains the object: {clone.Name}");
        _dirty = true;
    }

    void Schedule(SceneObject? clone, float timer)
    {
        // A null or an already scheduled clone is only logged; in the second case the first timer
        // stays in force.
        if (clone is null)
            Log.Warning("You are trying to spawn null");
        else if (IndexOfSchedule(clone) >= 0)
            Log.Warning($"{clone.Name} already is scheduled to relase cant use it");
        else
            _scheduledReleases.Add(new(clone, timer));
    }

    int IndexOfSchedule(SceneObject clone)
    {
        for (var i = 0; i < _scheduledReleases.Count; i++)
        {
            if (_scheduledReleases[i].Instance == clone)
                return i;
        }
        return -1;
    }

    readonly record struct ScheduledReleases(SceneObject Instance, float Timer);
}
