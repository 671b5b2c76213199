namespace Zarvel.Game.Core;

public readonly record struct InventoryRemoveItemRequestEvent(InventoryItem ItemToRemove);

public readonly record struct SlotActionRequestEvent(ItemType ItemType, int SlotIndex);

public readonly record struct LocalAddArmorEvent(int Amount);

/// <summary>The local inventory asks to drop its items as a chest.</summary>
public readonly record struct LocalDropChestRequestEvent(PlayerTeamController Owner, IReadOnlyList<ItemData> Items);

/// <summary>Request from the shop UI to drop an item.</summary>
public readonly record struct LocalDropRequestEvent(string Item);

public readonly record struct LocalEquipItemRequestEvent(ItemType ItemType, string ItemId, int Amount);

/// <summary>Request to refill the local weapon's ammunition.</summary>
public readonly record struct LocalRefillAmmoRequestEvent;

public readonly record struct LocalRemoveFromTheBoxRequestEvent(ItemType ItemType, string ItemId, int Amount);

public readonly record struct LocalRemoveFromToSwitchItemRequestEvent(ItemType ItemType, string ItemId, int Amount);

/// <summary>Request to mark an item to be switched in a slot.</summary>
public readonly record struct LocalSetToSwitchItemRequestEvent(ItemType ItemType, string ItemId, int Amount);

public readonly record struct LocalUnEquippRequestEvent(Perk PerkToUnEquipp);

public readonly record struct ServerDropRequestEvent(PlayerTeamController Owner, Vector3 Position, ItemData[] Items);

public readonly record struct ClearInventoryEvent;

public readonly record struct EconomyInventoryUpdatedEvent(Inventory Inventory);

public readonly record struct InventorySlotEquippedEvent(EquippmentSlot Slot);

public readonly record struct InventorySlotUnEquippedEvent(EquippmentSlot Slot);

public readonly record struct InventorySlotUpdatedEvent(EquippmentSlot Slot);

/// <summary>The in-match inventory changed.</summary>
public readonly record struct InventoryUpdatedEvent(
    int Money,
    IReadOnlyDictionary<ItemType, SlotManager> SlotManagers,
    IReadOnlyList<InventoryItem> OwnedItems);

/// <summary>The grenades that the player carries, by type and amount.</summary>
public readonly record struct SetEquippedGrenades(IReadOnlyList<GrenadeData> GrenadeData);

/// <summary>The indexes of the weapons that the local player carries.</summary>
public readonly record struct SetEquippedWeaponsEvent(IReadOnlyList<int> WeaponsIndexes);
