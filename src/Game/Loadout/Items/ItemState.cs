namespace Zarvel.Game.Loadout;

/// <summary>Where an item is.</summary>
public enum ItemState
{
    NotOwned,
    Owned,
    Equipped,

    /// <summary>Bought while alive, and waiting for a slot.</summary>
    InTheBox,

    /// <summary>Equipped, but marked to give way to another item.</summary>
    SetToSwitch,
    InTheChest,
}
