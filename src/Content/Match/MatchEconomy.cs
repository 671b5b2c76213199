namespace Zarvel.Content;

/// <summary>The shop and the accounts of a match.</summary>
public static class MatchEconomy
{
    public static SceneObject Create() => new("Economy")
    {
        new ShopManager { ShopItems = Values.Get<ItemCost>() },
        new SafeManager { InventorySettings = Values.Get<PlayerInventorySO>() },
    };
}
