namespace Zarvel.Game.Progression;

/// <summary>Adds and consumes the player's loot boxes, and announces both. Others pay what a consumed box holds.</summary>
public sealed class LootBoxManager
{
    readonly LootBoxDataProvider _boxes;

    public LootBoxManager(LootBoxDataProvider boxes)
    {
        _boxes = boxes;
        Log.Info("LootBoxManager created");
    }

    public delegate void LootBoxConsumedDelegate(LootBox lootBox, bool rewardedAdWatched);

    public event Action<LootBox>? OnLootBoxAdded;

    /// <summary>Raised when the box has left the list and before that is saved.</summary>
    public event LootBoxConsumedDelegate? OnLootBoxConsumed;

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<LootBox> LootBoxes => _boxes.LootBoxData.LootBoxes;

    public bool LootBoxesAvailable => LootBoxes.Count > 0;

    public void AddLootBox(LootBox lootBox)
    {
        _boxes.Modify(data =>
        {
            data.LootBoxes.Add(lootBox);
            Log.Info($"Added LootBox:\n{lootBox}");
        });
        OnLootBoxAdded?.Invoke(lootBox);
    }

    /// <summary>Pays once for each call, so hand in only a box of the list.</summary>
    public void ConsumeLootBox(LootBox lootBox, bool rewardedAdWatched) => _boxes.Modify(data =>
    {
        data.LootBoxes.Remove(lootBox);
        Log.Info($"LootBox Consumed: {lootBox}");

        // A handler that failed before the save would leave the box on disk, to be paid again at every start.
        foreach (var handler in Delegate.EnumerateInvocationList(OnLootBoxConsumed))
            Log.Guard(() => handler(lootBox, rewardedAdWatched), handler.Target);
    });

    public void ConsumeLootBox(int index, bool rewardedAdWatched)
    {
        if (LootBoxes.ElementAtOrDefault(index) is { } lootBox)
            ConsumeLootBox(lootBox, rewardedAdWatched);
    }

    public void ConsumeOldestLootBox() => ConsumeLootBox(0, rewardedAdWatched: false);

    public override string ToString() =>
        $"LootBoxData : {LootBoxes.Count} \n" + string.Concat(LootBoxes.Select(box => $"   LootBox {box} : {box}"));
}
