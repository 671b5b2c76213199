namespace Zarvel.Game.Core;

/// <summary>Lets app-wide services reach the screen stack of the current scene.</summary>
public sealed class ActivityManagerProxy
{
    readonly List<ActivityManager> _activityManagers = new(2);

    /// <summary>The first that is registered: scenes that were added beside the main one come after it.</summary>
    public ActivityManager ActivityManager => _activityManagers[0];

    public void Add(ActivityManager activityManager) => _activityManagers.Add(activityManager);

    public void Remove(ActivityManager activityManager) => _activityManagers.Remove(activityManager);
}
