namespace Zarvel.Game.Loadout;

/// <summary>The price list of the in-match shop.</summary>
public sealed record ItemCost : GoogleSheetSettingsObject
{
    [GoogleSheetListObject(nameof(ShopManager.ShopItem.NameId))]
    public IReadOnlyList<ShopManager.ShopItem> Items { get; set; } = [];

    /// <summary>The tab's rows are an item's id and its price. An item without a row keeps its price.</summary>
    public override void RefreshData(IReadOnlyDictionary<string, string[]> newData) => Items =
    [
        .. Items.Select(item => newData.TryGetValue(item.NameId, out var cells) ? item with { Price = PriceIn(cells[0], item) } : item),
    ];

    int PriceIn(string cell, ShopManager.ShopItem item)
    {
        if (!int.TryParse(cell, out var price))
            Log.Error(Cells.Refusal(TabName, item.NameId, cell, typeof(int)));
        return price;
    }
}
