namespace Zarvel.Game.Core;

/// <summary>Where a screen is in its life.</summary>
public enum ActivityState
{
    Created,
    Started,
    Resumed,
    Paused,
    Finished,
}
