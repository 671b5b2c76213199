namespace Zarvel.Game.Profile;

/// <summary>Tells whether the player has climbed since he last looked.</summary>
public sealed class UserRankUpTracker(UserRankHistoryDataProvider rankUpProvider)
{
    public PlayerRankingData? LastPlayerRankingData => rankUpProvider.Data.LastSeenPlayerRankingData;
    public LeagueType LastKnownLeague => rankUpProvider.Data.LastKnownLeague;
    public int LastKnownSubleagueLeague => rankUpProvider.Data.LastKnownSubleagueLeague;

    public void SetLastKnownLeague(LeagueType league, int subLeagueIndex) => rankUpProvider.Modify(data =>
    {
        data.LastKnownLeague = league;
        data.LastKnownSubleagueLeague = subLeagueIndex;
    });

    public void SetLastKnownPlayerRank(PlayerRankingData row) =>
        rankUpProvider.Modify(data => data.LastSeenPlayerRankingData = row.DeepCopy());

    public void SetFirsTimeRankUp(bool status) => rankUpProvider.Modify(data => data.FistTimeRankUp = status);

    /// <summary>A better place counts only within the same table.</summary>
    public bool DidRankUp(PlayerRankingData row, LeagueType league, int subLeagueIndex) =>
        LastPlayerRankingData is { } last && row.Ranking.Rank < last.Ranking.Rank && !DidChangeLeague(league, subLeagueIndex);

    public bool DidChangeLeague(LeagueType league, int subLeagueIndex) =>
        league != LastKnownLeague || subLeagueIndex != LastKnownSubleagueLeague;
}
