namespace Zarvel.Game.Loadout;

/// <summary>An item that waits in the box, and the slot whose item it is meant to replace.</summary>
public readonly record struct BoxData(int PreferredSlotIndex, InventoryItem Item);
