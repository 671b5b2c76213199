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
    /// <summary>Oldest first; the last one is the present opening.</summary>
    readonly List<ShopViewData> _history = [];

    public int OpenShopCount => _history.Count;

    public void AddHistoryUpdateState(ShopViewData view)
    {
        if (_history.Count >= Math.Max(settings.ShopHistoryTrackerMaxCount, 1))
            _history.RemoveAt(0);
        _history.Add(view);
    }

    public void AddBuyAction()
    {
        if (_history is [.., var latest])
            latest.BoughtItemCount++;
    }

    public void ReminderShown()
    {
        if (_history is [.., var latest])
            latest.ShownReminder = true;
        if (settings.RemindWhenNotActive)
            _history.Clear();
    }

    public bool ShouldRemindWhenNonActive() =>
        _history.Count >= settings.ReminderNonActiveShopCount
        && _history.Sum(view => view.BoughtItemCount) <= settings.MinimumBoughtItemsToTrigger
        && _history.Any(view => view.ShopItemViewData.ContainsValue(new(ShopViewState.Unlocked)))
        && _history is not [.., { ShownReminder: true }, _];

    /// <summary>For an item that is affordable now; <paramref name="idle"/> is asked once for a whole page.</summary>
    public bool ShouldRemindOf(string itemId, bool idle) =>
        (idle && settings.RemindWhenNotActive) || TimesTooDear(itemId) >= settings.HowManyTimesLockedViewHasToBeShownToAnimate;

    public void DebugData() =>
        Log.Info($"Shop tracker: {_history.Count} \n {string.Concat(_history.Select(view => $"=============== \n{view}"))}");

    int TimesTooDear(string itemId) => _history.SkipLast(1).Reverse()
        .Select(view => view.LookOf(itemId)).OfType<ShopViewState>()
        .TakeWhile(look => look == ShopViewState.NotEnough).Count();
}
