namespace Zarvel.Game.Loadout;

/// <summary>A feat, and what it pays.</summary>
public record AchievementBase
{
    public Achievements Achievement { get; init; }
    public required int MoneyReward { get; init; }
    public required int FameReward { get; init; }
}
