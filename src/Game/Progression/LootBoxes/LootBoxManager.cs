namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the loot boxes that wait to be opened. None is kept.</summary>
public sealed class LootBoxManager
{
    public void AddLootBox(string lootBox)
    {
    }
}
