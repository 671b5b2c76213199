namespace Zarvel.Game.Loadout;

/// <summary>A slot for a weapon: the primary one takes any, the secondary one only side arms unless it is forced.</summary>
public sealed class WeaponSlot(SlotState state, WeaponSlotType slotType = WeaponSlotType.Primary) : EquippmentSlot(state)
{
    public WeaponSlotType WeaponSlotType { get; private set; } = slotType;

    public void SetState(WeaponSlotType weaponSlotType) => WeaponSlotType = weaponSlotType;

    public bool Fits(WeaponItem weapon) => WeaponSlotType == WeaponSlotType.Primary || WeaponSlotType == weapon.WeaponSlotType;

    public override bool Equip(InventoryItem item, bool forceEquip)
    {
        if (item is not WeaponItem weapon)
        {
            Log.Error($"You are trying to Equip {item.GetType().Name} in Weapon Slot. Thi is not allowed!");
            return false;
        }

        if (forceEquip || Fits(weapon))
            return base.Equip(item, forceEquip);

        Log.Error($"You are trying to Equip {weapon.WeaponType} into {WeaponSlotType} Slot!This is not Allowed!");
        return false;
    }
}
