namespace Zarvel.Game.Profile;

/// <summary>What the player was last shown of his league rank.</summary>
public sealed class UserRankHistoryData
{
    public bool FistTimeRankUp;
    public PlayerRankingData? LastSeenPlayerRankingData;
    public LeagueType LastKnownLeague;
    public int LastKnownSubleagueLeague;
}
