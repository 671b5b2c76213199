namespace Zarvel.Game.Competition;

/// <summary>The online service's statistics and names. Each call answers once, on the main thread, through one of its callbacks.</summary>
public interface IProfileBackend
{
    void GetLeaderboardAroundPlayer(
        LeaderboardRequest request, Action<IReadOnlyList<LeaderboardEntry>> onSuccess, Action<BackendError> onError);

    /// <summary>Of the player who is logged in.</summary>
    void GetPlayerStatistics(IReadOnlyList<string> names, Action<IReadOnlyList<Statistic>> onSuccess, Action<BackendError> onError);

    /// <summary>Answers with the name that the player has now.</summary>
    void UpdateDisplayName(string displayName, Action<string> onSuccess, Action<BackendError> onError);

    /// <summary>Only a server may call it.</summary>
    void UpdatePlayerStatistics(string playerId, IReadOnlyList<Statistic> statistics, Action onSuccess, Action<BackendError> onError);
}

/// <summary>A named number that the backend keeps for a player.</summary>
public readonly record struct Statistic(string Name, int Value);

/// <summary>Asks for the places around one player, by one statistic.</summary>
public sealed record LeaderboardRequest(string PlayFabId, string StatisticName, int MaxResultsCount, bool ShowDisplayName);

/// <param name="Position">0 is first.</param>
public sealed record LeaderboardEntry(
    string PlayFabId, string? DisplayName, int Position, int StatValue, IReadOnlyList<Statistic> Statistics);
