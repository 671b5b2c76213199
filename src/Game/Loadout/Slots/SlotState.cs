namespace Zarvel.Game.Loadout;

/// <summary>Whether an equipment slot may be used.</summary>
public enum SlotState
{
    Available,
    Unavailable,
}
