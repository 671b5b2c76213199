namespace Zarvel.Game.Loadout;

/// <summary>The kind of an inventory item.</summary>
public enum ItemType
{
    Weapon,
    Armor,
    Granade,
    Ammo,
    Perk,
}
