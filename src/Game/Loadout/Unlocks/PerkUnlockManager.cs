namespace Zarvel.Game.Loadout;

/// <summary>The perks that the player has bought with fame, kept in his profile.</summary>
public sealed class PerkUnlockManager(UserDataService userDataService, PerkManagerSO perkManagerSO)
{
    static readonly Perk[] AlwaysUnlocked = [Perk.Eco];

    public bool IsUnlocked(Perk perk) => AlwaysUnlocked.Contains(perk) || userDataService.UserData.UnlockedPerks?.Contains(perk) == true;

    /// <summary>Spends without asking: the caller checks that the perk is locked and that the fame is there.</summary>
    public void Unlock(Perk perkType, int fameCost)
    {
        userDataService.Modify(data =>
        {
            data.FameSpent += fameCost;
            (data.UnlockedPerks ??= []).Add(perkType);
        });
        Analytics.Event(AnalyticsEvent.PerkUnlock, "PerkType", perkType.ToString());
    }

    public void UnlockAll() => userDataService.Modify(data => data.UnlockedPerks = [.. perkManagerSO.Perks.Select(perk => perk.PerkType)]);

    /// <summary>The fame that they cost stays spent.</summary>
    public void ClearUnlocked() => userDataService.Modify(data => data.UnlockedPerks?.Clear());

    public int GetPerksWeCanAffordCount(int availableFame) =>
        perkManagerSO.Perks.Count(perk => !IsUnlocked(perk.PerkType) && !perk.ComingSoon && perk.UnlockFameCost <= availableFame);
}
