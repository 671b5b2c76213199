/*
 * Turns cards and coins into hero levels, kept as one entry per hero in the saved record. An entry
 * is a struct, so each change copies it, alters the copy and hands it to Update, which replaces
 * the old one. CanUpgrade and Upgrade price the next level from the same table, and the events are
 * raised after the entry is stored.
 */
namespace Zarvel.Game.Progression;

/// <summary>Collects hero cards and trades them, with coins, for levels. The first level unlocks a hero.</summary>
public sealed class HeroUpgradeSystem(HeroList heroList, HeroesDataService heroes, LevelUpCostsSO costs, UserDataService userData)
    : IInitialize
{
    /// <summary>The hero's id, the level before and the level after.</summary>
    public event Action<string, int, int>? OnHeroLevelUp;

    /// <summary>The hero's id, his unspent cards before and after.</summary>
    public event Action<string, int, int>? OnHeroCardsChange;

    public void Initialize() => UnlockDefaultHeroes();

    public void UnlockDefaultHeroes()
    {
        // Only heroes still at level 0 are touched, so running this again never lowers a level.
        foreach (var hero in heroList.Heroes.Where(hero => hero.UnlockedByDefault && !IsUnlocked(hero.Id)))
            heroes.Update(Get(hero.Id) with { Level = 1 });
    }

    public HeroEntry Get(string heroId) => heroes.HeroesData.Get(heroId);

    public bool IsUnlocked(string heroId) => Get(heroId).IsUnlocked;

    public int GetLevelFor(string heroId) => Get(heroId).Level;

    public void AddCards(int cards, string heroId)
    {
        // Zero cards cause neither a write nor an event.
        if (cards == 0)
            return;

        var entry = Get(heroId);
        heroes.Update(entry with { CardsEarned = entry.CardsEarned + cards });
        OnHeroCardsChange?.Invoke(heroId, entry.Cards, entry.Cards + cards);
    }

    /// <summary>It knows no highest level; the screens do.</summary>
    public bool CanUpgrade(string heroId)
    {
        var entry = Get(heroId);
        // The price is that of the level to be reached: a locked hero at level 0 asks for level 1,
        // the first row.
        var cost = costs.GetLevelCost(entry.Level + 1);
        return userData.Coins >= cost.Coins && entry.Cards >= cost.RequiredCards;
    }

    public void Upgrade(string heroId)
    {
        if (!CanUpgrade(heroId))
            return;

        // This copy keeps the old values for the events. With 25 cards earned, 5 spent and a price
        // of 15, CardsSpent becomes 20 and the card event reports 20, then 5.
        var entry = Get(heroId);
        var cost = costs.GetLevelCost(entry.Level + 1);
        heroes.Update(entry with { Level = entry.Level + 1, CardsSpent = entry.CardsSpent + cost.RequiredCards });
        userData.SpendCoins(cost.Coins);
        OnHeroLevelUp?.Invoke(heroId, entry.Level, entry.Level + 1);
        OnHeroCardsChange?.Invoke(heroId, entry.Cards, entry.Cards - cost.RequiredCards);
    }

    public void DebugReset(string heroId)
    {
        if (!Device.DevelopmentBuild)
            return;

        // Without an entry the hero counts as locked with no cards; the call below lifts him back
        // to level 1 if he is a default hero.
        heroes.Modify(data => data.Entries.RemoveAll(entry => entry.HeroId == heroId));
        UnlockDefaultHeroes();
    }
}
