/*
 * Adds the loot box that belongs to a chosen match number, uses up the oldest box, and logs boxes
 * and blueprints. The creator turns the number into a reward, and the manager takes it in.
 */
namespace Zarvel.Game.Services;

/// <summary>The console's page that hands out the box of any match.</summary>
public sealed class DebugConsoleLootBoxOptions : DebugConsolePage
{
    const string Boxes = "LootBoxes";

    [Inject] BluePrintTracker _bluePrintTracker = null!;
    [Inject] LootBoxManager _lootBoxManager = null!;
    [Inject] LeagueLootBoxCreator _lootBoxCreator = null!;

    /// <summary>The number of the match whose box is added.</summary>
    [Category(Boxes)] public int LootBoxIndex { get; set; } = 1;

    [Category(Boxes)]
    public void AddLootBox()
    {
        // A number without a reward gives null, which fails the pattern, so nothing is added and
        // only the log tells of it.
        if (_lootBoxCreator.GetBluePrintReward(LootBoxIndex) is { } box)
            _lootBoxManager.AddLootBox(box);
        else
            Log.Info($"Match {LootBoxIndex} brings no box.");
    }

    [Category(Boxes)]
    public void ConsumeOldestLootBox()
    {
        // With no box at hand the button does nothing.
        if (_lootBoxManager.LootBoxesAvailable)
            _lootBoxManager.ConsumeOldestLootBox();
    }

    [Category(Boxes)] public void DebugLootBox() => Log.Info(_lootBoxManager.ToString());
    [Category(Boxes)] public void DebugBluePrints() => Log.Info(_bluePrintTracker.ToString());
}
