namespace Zarvel.Game.Progression;

/// <summary>Keeps which rewards of the fame track the player has taken. Taking one spends no fame.</summary>
public sealed class FameTimelineManager(FameTimelineDataSO timeline, LocalDataStatisticsUpdater statistics, UserRepresentation user)
    : IInitialize
{
    public const string FameTimeLineUnlockedItemsSaveKey = "FameTimeLineUnlockedItems";

    List<int> _unlockedItems = [];

    public delegate void OnItemUnlocked(int itemIndex, FameTimelineReward reward);

    /// <summary>Raised once for each item, after it is saved as taken.</summary>
    public event OnItemUnlocked? OnRewardUnlockedEvent;

    /// <summary>By rising fame. An item's index is its position here.</summary>
    public IReadOnlyList<FameTimelineItem> TimelineItemsOrdered { get; } = [.. timeline.TimelineItems.OrderBy(item => item.FameNeeded)];

    public void Initialize() => _unlockedItems = SavesManager.TryLoad<List<int>>(FameTimeLineUnlockedItemsSaveKey) ?? [];

    public int GetFame() => user.IsSet ? statistics.GetStats(user.User.Id).Fame : 0;

    public bool ItemUnlocked(int itemIndex) => ExpectItem(itemIndex) && _unlockedItems.Contains(itemIndex);

    public bool HasEnoughFameToUnlockItem(int itemIndex) =>
        ExpectItem(itemIndex) && GetFame() >= TimelineItemsOrdered[itemIndex].FameNeeded;

    public bool CanUnlock(int itemIndex) => HasEnoughFameToUnlockItem(itemIndex) && !ItemUnlocked(itemIndex);

    public int GetItemsEligibleForUnlockCount() => Enumerable.Range(0, TimelineItemsOrdered.Count).Count(CanUnlock);

    public bool TryToUnlockItem(int itemIndex)
    {
        if (!ExpectItem(itemIndex))
            return false;

        if (!CanUnlock(itemIndex))
        {
            Log.Error(ItemUnlocked(itemIndex) ? $"Item on index {itemIndex} is already unlocked" : "Not enough fame to unlock item");
            return false;
        }

        _unlockedItems.Add(itemIndex);
        SavesManager.Save(_unlockedItems, FameTimeLineUnlockedItemsSaveKey);
        OnRewardUnlockedEvent?.Invoke(itemIndex, TimelineItemsOrdered[itemIndex].Reward);
        return true;
    }

    bool ExpectItem(int itemIndex)
    {
        var exists = itemIndex >= 0 && itemIndex < TimelineItemsOrdered.Count;
        if (!exists)
            Log.Error($"Invalid item index: {itemIndex}");
        return exists;
    }
}
