namespace Zarvel.Game.Progression;

/// <summary>Not built yet: what a match has earned, kept until the rewards screen has shown it. Nothing is kept.</summary>
public sealed class MatchRewardsTracker
{
    public bool HasRewards() => false;

    public void AddEarnedCoins(int coins)
    {
    }
}
