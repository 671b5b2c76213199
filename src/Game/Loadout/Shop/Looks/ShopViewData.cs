namespace Zarvel.Game.Loadout;

/// <summary>How an item looks in the shop, or a slot beside it.</summary>
public enum ShopViewState
{
    Locked,
    Unlocked,
    Selected,
    Owned,
    Equipped,
    NotEnough,
}

/// <summary>One item in a snapshot of the shop.</summary>
public readonly record struct ShopViewItemData(ShopViewState RecordedState);

/// <summary>The looks of all items at one opening of the shop, and what came of that opening.</summary>
public sealed class ShopViewData
{
    public Dictionary<string, ShopViewItemData> ShopItemViewData { get; init; } = [];
    public int BoughtItemCount { get; set; }
    public bool ShownReminder { get; set; }

    /// <summary>The looks alone.</summary>
    public static ShopViewData Copy(ShopViewData view) => new() { ShopItemViewData = new(view.ShopItemViewData) };

    public ShopViewState? LookOf(string itemId) => ShopItemViewData.TryGetValue(itemId, out var item) ? item.RecordedState : null;

    public override string ToString() =>
        "ShopViewData : \n" + string.Concat(ShopItemViewData.Select(item => $" {item.Key}: {item.Value.RecordedState} \n"));
}

/// <summary>Marks an object that shows the shop's looks.</summary>
public sealed class ShopViewController : Component;
