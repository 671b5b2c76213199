namespace Zarvel.Game.Combat;

/// <summary>All weapons. A weapon's place in the list is its identity on the wire, so every peer must hold the same list.</summary>
public sealed record WeaponsListSO : InventorySO
{
    /// <summary>Which entry of the list stands for an empty hand.</summary>
    public WeaponSettingsSO.WeaponType EmptyHand { get; init; }

    public WeaponSettingsSO[] WeaponsTppMode { get; init; } = [];

    public WeaponSettingsSO[] Weapons => WeaponsTppMode;

    public WeaponSettingsSO? NoWeaponSettings => GetWeaponSO(EmptyHand);

    public WeaponSettingsSO? GetWeaponSO(WeaponSettingsSO.WeaponType type) => Weapons.ElementAtOrDefault(GetIndexOfWeaponSo(type));

    /// <summary>The weapon's index, or -1 when the list lacks it.</summary>
    public int GetIndexOfWeaponSo(WeaponSettingsSO.WeaponType type) => Weapons.IndexWith(type, weapon => weapon.Weapon);

    public override InventoryItem? PrepairInventoryItem(string itemID) =>
        Array.Find(Weapons, weapon => weapon.Weapon.ToString() == itemID) is { } found
            ? new WeaponItem(ItemState.Owned, found.Weapon, found.SlotType)
            : null;
}
