namespace Zarvel.Game.Loadout;

/// <summary>The two places in which a fighter carries a weapon.</summary>
public enum WeaponSlotType
{
    Primary,
    Secondary,
}
