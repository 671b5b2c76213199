namespace Zarvel.Game.Profile;

/// <summary>What the player has earned, spent and unlocked. A list that is absent counts as empty.</summary>
public sealed class UserData
{
    public int CoinsEarned;
    public int CoinsSpent;
    public int FameSpent;
    public List<Perk>? UnlockedPerks;
    public List<GrenadeType>? UnlockedGrenades;
    public List<UnlockedWeapon>? UnlockedWeapons;
    public List<string>? MostUsedHeroes;
}
