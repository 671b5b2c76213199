namespace Zarvel.Game.Loadout;

/// <summary>Not built yet: the perks that the player has bought with fame. He has bought none.</summary>
public class PerkUnlockManager
{
    public bool IsUnlocked(Perk perk) => false;
}
