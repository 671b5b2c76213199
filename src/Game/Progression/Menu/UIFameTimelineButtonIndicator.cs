namespace Zarvel.Game.Progression;

/// <summary>Counts the rewards on the fame track that the player has reached and not claimed.</summary>
public sealed class UIFameTimelineButtonIndicator : UIButtonIndicator
{
    [Inject] FameTimelineManager _fameTimeline = null!;
    [Inject] LocalDataStatisticsUpdater _statistics = null!;

    protected override int Count => _fameTimeline.GetItemsEligibleForUnlockCount();

    protected override void OnCreated()
    {
        _fameTimeline.OnRewardUnlockedEvent += OnRewardUnlocked;
        _statistics.OnStatsUpdatedEvent += Refresh;
    }

    protected override void OnDestroyed()
    {
        _fameTimeline.OnRewardUnlockedEvent -= OnRewardUnlocked;
        _statistics.OnStatsUpdatedEvent -= Refresh;
    }

    void OnRewardUnlocked(int itemIndex, FameTimelineReward reward) => Refresh();
}
