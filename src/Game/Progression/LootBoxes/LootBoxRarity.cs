namespace Zarvel.Game.Progression;

/// <summary>How much a loot box holds.</summary>
public enum LootBoxRarity { Bronze, Silver, Gold }
