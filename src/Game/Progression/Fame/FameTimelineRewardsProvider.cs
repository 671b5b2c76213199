namespace Zarvel.Game.Progression;

/// <summary>Pays the rewards that the player takes from the fame track.</summary>
public sealed class FameTimelineRewardsProvider(
    FameTimelineManager timeline,
    LootBoxManager lootBoxes,
    UserDataService userData,
    HeroSkinsManager skins,
    HeroUpgradeSystem heroes) : IInitialize, IDisposable
{
    public void Initialize()
    {
        timeline.OnRewardUnlockedEvent += OnRewardUnlocked;

        // A look may have joined a reward after he took it, and stands nowhere else.
        foreach (var (index, item) in timeline.TimelineItemsOrdered.Index())
        {
            if (timeline.ItemUnlocked(index))
                PayLook(item.Reward);
        }
    }

    public void Dispose() => timeline.OnRewardUnlockedEvent -= OnRewardUnlocked;

    void OnRewardUnlocked(int itemIndex, FameTimelineReward reward)
    {
        if (reward.LootBox is { } box)
            lootBoxes.AddLootBox(box.LootBoxData);
        if (reward.Coins > 0)
            userData.EarnCoins(reward.Coins);
        PayLook(reward);
        if (reward.HeroLoot is { Amount: > 0 } cards)
            heroes.AddCards(cards.Amount, cards.HeroId);
    }

    void PayLook(FameTimelineReward reward)
    {
        if (reward.Skin is { SkinIdentifier.SkinId.Length: > 0 } skin)
            skin.PayOut(skins);
    }
}
