namespace Zarvel.Game.Menus;

/// <summary>Gives one loot box, once, to a player who has played before this version first showed its menu.</summary>
public sealed class AppVersionTransitionRewards : Component
{
    const string AppVersionTransitionRewardsAddedSaveKey = "AppVersionTransitionRewardsAdded";

    public required LootBoxSO _lootBox;

    [Inject] IMatchHistory _matchHistory = null!;
    [Inject] LootBoxManager _lootBoxManager = null!;

    protected override void OnCreated()
    {
        if (Preferences.IsMarked(AppVersionTransitionRewardsAddedSaveKey))
            return;

        Preferences.Mark(AppVersionTransitionRewardsAddedSaveKey);
        if (_matchHistory.State.TotalAttempts == 0)
            return;

        Log.Info("LootBox added for user transitioning from older app version");
        _lootBoxManager.AddLootBox(_lootBox.LootBoxData);
    }
}
