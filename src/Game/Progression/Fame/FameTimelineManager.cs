namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the track of rewards that fame unlocks. Nothing on it is ever ready to claim.</summary>
public sealed class FameTimelineManager
{
    /// <summary>With the index of the item that was claimed.</summary>
    public event Action<int>? OnRewardUnlockedEvent
    {
        add { }
        remove { }
    }

    public int GetItemsEligibleForUnlockCount() => 0;
}
