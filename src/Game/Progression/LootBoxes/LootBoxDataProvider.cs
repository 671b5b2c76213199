namespace Zarvel.Game.Progression;

/// <summary>The unopened boxes, oldest first.</summary>
public sealed class LootBoxData
{
    public List<LootBox> LootBoxes = [];
}

/// <summary>Keeps the unopened boxes in their save file.</summary>
public sealed class LootBoxDataProvider() : SavedRecord<LootBoxData>(LootBoxDataKey)
{
    public const string LootBoxDataKey = "LootBoxPrintData";

    public LootBoxData LootBoxData => Data;
}
