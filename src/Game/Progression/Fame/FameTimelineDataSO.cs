namespace Zarvel.Game.Progression;

/// <summary>The rewards along the fame track. They are saved by their position, so add new ones only at the high end.</summary>
public sealed record FameTimelineDataSO
{
    /// <summary>The fame shown on the question mark that closes the track.</summary>
    public int EmptyItemFame { get; init; } = 250_000;

    public required IReadOnlyList<FameTimelineItem> TimelineItems { get; init; }
}

/// <summary>One reward and the fame at which it stands.</summary>
public sealed record FameTimelineItem(int FameNeeded, FameTimelineReward Reward);

/// <summary>What an item of the fame track pays: any of these, or several.</summary>
public sealed record FameTimelineReward(int Coins = 0, LootBoxSO? LootBox = null, SkinLoot? Skin = null, HeroLoot? HeroLoot = null);
