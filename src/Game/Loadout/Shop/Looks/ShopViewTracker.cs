namespace Zarvel.Game.Loadout;

/// <summary>When the shop points out what the player can afford.</summary>
public sealed record ShopReminderSO
{
    public required int ShopHistoryTrackerMaxCount { get; init; }
    public bool ShouldRemindOnlyOnWarmup { get; init; }

    /// <summary>For so many openings in a row an item must have been too dear.</summary>
    public required int HowManyTimesLockedViewHasToBeShownToAnimate { get; init; }

    /// <summary>Also points out everything to a player who keeps opening the shop and hardly buys.</summary>
    public bool RemindWhenNotActive { get; init; }

    public required int MinimumBoughtItemsToTrigger { get; init; }
    public required int ReminderNonActiveShopCount { get; init; }
}

/// <summary>Remembers the last few openings of the shop, and tells from them what the player should be reminded of.</summary>
public sealed class ShopViewTracker(ShopReminderSO settings)
{
    public ShopReminderSO Settings => settings;

    /// <summary>What was shown at each opening, oldest first; the last one is the present opening.</summary>
    public List<ShopViewData> ShopItemViewData { get; } = [];

    public int OpenShopCount => ShopItemViewData.Count;

    public void AddHistoryUpdateState(ShopViewData view)
    {
        if (ShopItemViewData.Count >= Math.Max(Settings.ShopHistoryTrackerMaxCount, 1))
            ShopItemViewData.RemoveAt(0);
        ShopItemViewData.Add(view);
    }

    public void AddBuyAction()
    {
        if (ShopItemViewData is [.., var latest])
            latest.BoughtItemCount++;
    }

    public void ReminderShown()
    {
        if (ShopItemViewData is [.., var latest])
            latest.ShownReminder = true;
        if (Settings.RemindWhenNotActive)
            ShopItemViewData.Clear();
    }

    public bool ShouldRemindWhenNonActive() =>
        ShopItemViewData.Count >= Settings.ReminderNonActiveShopCount
        && ShopItemViewData.Sum(view => view.BoughtItemCount) <= Settings.MinimumBoughtItemsToTrigger
        && ShopItemViewData.Any(view => view.ShopItemViewData.ContainsValue(new(ShopViewState.Unlocked)))
        && ShopItemViewData is not [.., { ShownReminder: true }, _];

    /// <summary>For an item that is affordable now; <paramref name="idle"/> is asked once for a whole page.</summary>
    public bool ShouldRemindOf(string itemId, bool idle) =>
        (idle && Settings.RemindWhenNotActive) || TimesTooDear(itemId) >= Settings.HowManyTimesLockedViewHasToBeShownToAnimate;

    public void DebugData() =>
        Log.Info($"Shop tracker: {ShopItemViewData.Count} \n {string.Concat(ShopItemViewData.Select(view => $"=============== \n{view}"))}");

    int TimesTooDear(string itemId) => ShopItemViewData.SkipLast(1).Reverse()
        .Select(view => view.LookOf(itemId)).OfType<ShopViewState>()
        .TakeWhile(look => look == ShopViewState.NotEnough).Count();
}
