namespace Zarvel.Game.Loadout;

/// <summary>An owned weapon.</summary>
public sealed class WeaponItem(ItemState state, WeaponSettingsSO.WeaponType weaponType, WeaponSlotType slotType)
    : InventoryItem(weaponType.ToString(), state)
{
    public WeaponSettingsSO.WeaponType WeaponType => weaponType;

    public WeaponSlotType WeaponSlotType => slotType;
}
