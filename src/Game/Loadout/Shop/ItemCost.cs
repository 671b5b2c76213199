namespace Zarvel.Game.Loadout;

/// <summary>The price list of the in-match shop.</summary>
public sealed record ItemCost : GoogleSheetSettingsObject
{
    public IReadOnlyList<ShopManager.ShopItem> Items { get; init; } = [];
}
