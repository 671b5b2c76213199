namespace Zarvel.Game.Loadout;

/// <summary>A set of perks. Stored as its number, so a new one takes the next bit.</summary>
[Flags]
public enum Perk
{
    Combo = 1 << 1,
    Shield = 1 << 2,
    AdditionalGranadeSpace = 1 << 3,
    Primary = 1 << 4,
    ArmorRegeneration = 1 << 5,
    Eco = 1 << 6,
    Dodges = 1 << 7,
    Teleport = 1 << 8,
    ActiveArmor = 1 << 9,
    Sprint = 1 << 10,
    Mine = 1 << 11,
}

/// <summary>Asks a set of perks without the boxing that HasFlag does in code that is not optimised yet.</summary>
public static class PerkBits
{
    public static bool Has(this Perk perks, Perk wanted) => (perks & wanted) == wanted;
}
