namespace Zarvel.Game.Competition;

/// <summary>Keeps one leaderboard among the preferences.</summary>
public sealed class LocalRankingResolver : IInitialize
{
    const string LeaderBoardPrefsKey = "LeaderBoard";

    public LeaderBoard LastLeadeBoard { get; private set; } = new();
    public LeaderBoard CurrentLeaderBoard { get; set; } = new();

    public void Initialize()
    {
        Log.Info("Initialize");
        LastLeadeBoard = GetLastLeaderBoard();
    }

    public LeaderBoard GetLastLeaderBoard() =>
        Preferences.GetJson<LeaderBoard>(LeaderBoardPrefsKey) is { Entries: not null } saved ? saved : new();

    public void SaveLeaderBoard() => Preferences.Set(LeaderBoardPrefsKey, Json.Write(CurrentLeaderBoard));

    /// <summary>The device has no source that could be newer than what it holds.</summary>
    public void UpdateLeaderBoard()
    {
    }
}

/// <summary>Players by fame.</summary>
public sealed class LeaderBoard
{
    public List<LeaderBoardUserEntry> Entries = [];
}

/// <summary>One player's line of a leaderboard.</summary>
public sealed class LeaderBoardUserEntry
{
    public string? Id;
    public int Fame;
    public int Rank;
    public int LastRank;
}
