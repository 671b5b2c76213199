namespace Zarvel.Game.Loadout;

/// <summary>The armour on sale; the names are the items' ids.</summary>
public enum ArmorType
{
    armor1,
    armor2,
}
