namespace Zarvel.Game.Core;

/// <summary>What opened the shop.</summary>
public enum ShopOwner
{
    Respawn,
    Break,
}

/// <summary>Request from the shop UI to buy an item.</summary>
public readonly record struct LocalBuyItemRequestEvent(ItemType ItemType, string ItemId, int Amount);

public readonly record struct LocalCloseShopEvent;

public readonly record struct LocalMoneyUpdatedEvent(int Money);

/// <summary>Open the in-match shop (who opens it).</summary>
public readonly record struct LocalOpenShopEvent
{
    public ShopOwner ShopOwner { get; init; }
}

public readonly record struct ServerBuyGrenadeRequestEvent(int GreandeIndex);

public readonly record struct ServerPlayerAddMoneyEvent(PlayerTeamController Controller, int Money);

/// <summary>Server: money is added to a player.</summary>
public readonly record struct AddMoneyEvent(int Money, uint MappedId);

/// <summary>Server: so much of what a player has earned is now coins on his device.</summary>
public readonly record struct CoinsPaidEvent(int ForCoins, uint MappedNetId);

public readonly record struct BlockShopAccessEvent;

public readonly record struct FailedToBuyItemEvent(string ItemName, int MoneyToSpend);

public readonly record struct ItemBoughtEvent(ItemType ItemType, string ItemId);

public readonly record struct MoneySpendEvent;

public readonly record struct MoneyUpdatedEvent(int CurrentMoney);

public readonly record struct ShopClosedEvent;

public readonly record struct ShopOpendEvent;

/// <summary>The shop list was swiped left or right.</summary>
public readonly record struct ShopSwipeEvent(int HorizontalDirection);

public readonly record struct SpendMoneyEvent(uint MappedNetId, int Money);

/// <summary>Allow access to the shop again.</summary>
public readonly record struct UnlockShopAccessEvent;

public readonly record struct UpdateShopPricesEvent(IReadOnlyDictionary<string, ShopManager.ShopItem> ShopItems);
