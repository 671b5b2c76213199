namespace Zarvel.Game.Progression;

/// <summary>How far the player has come with one hero. Level 0 is locked.</summary>
public struct HeroEntry
{
    public string HeroId;
    public int Level;
    public int CardsEarned;
    public int CardsSpent;

    public readonly int Cards => CardsEarned - CardsSpent;

    public readonly bool IsUnlocked => Level > 0;
}

/// <summary>The saved progress of all heroes that have any.</summary>
public sealed class HeroesData
{
    public List<HeroEntry> Entries = [];

    /// <summary>A hero without progress gets a fresh entry, which is not added.</summary>
    public HeroEntry Get(string heroId) => Entries.Find(entry => entry.HeroId == heroId) with { HeroId = heroId };
}

/// <summary>Keeps the heroes' progress in its save file.</summary>
public sealed class HeroesDataService() : SavedRecord<HeroesData>(HeroesDataKey)
{
    public const string HeroesDataKey = "HeroesData";

    public HeroesData HeroesData => Data;

    public void Update(HeroEntry entry) => Modify(data =>
    {
        data.Entries.RemoveAll(old => old.HeroId == entry.HeroId);
        data.Entries.Add(entry);
    });
}
