namespace Zarvel.Game.Profile;

/// <summary>Keeps the rank that the player saw last on disk.</summary>
public sealed class UserRankHistoryDataProvider() : SavedRecord<UserRankHistoryData>(UserDataKey)
{
    public const string UserDataKey = "UserRankHistoryData";
}
