namespace Zarvel.Game.Progression;

/// <summary>How much a loot box holds. Stored as its number, so a new one goes to the end.</summary>
public enum LootBoxRarity { Bronze, Silver, Gold }
