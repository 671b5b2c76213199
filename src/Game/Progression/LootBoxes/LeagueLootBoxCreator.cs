namespace Zarvel.Game.Progression;

/// <summary>Not built yet: the loot boxes that matches and league places earn. None is given.</summary>
public sealed class LeagueLootBoxCreator
{
    public void RequestLootBox(int matchNumber)
    {
    }

    public void RequestRewardForLeague(LeagueType leagueType, int subleagueIndex, PlayerRankingData rank)
    {
    }
}
