/*
 * Keeps each player's statistics and name in two dictionaries under the player's id. Every request
 * passes through Answer, which hands either the error or the request's work to the main thread.
 * The dictionaries are read and written only when that work runs, so a refused request changes
 * nothing.
 */
namespace Zarvel.Game.Competition;

/// <summary>Stands in for the backend's statistics, in memory. It answers in the next frame, and can be told to fail.</summary>
public sealed class LocalProfileBackend(UserRepresentation userRepresentation) : IProfileBackend
{
    readonly Dictionary<string, IReadOnlyList<Statistic>> _statistics = [];
    readonly Dictionary<string, string> _names = [];

    public bool Failing { get; set; }

    string PlayerId => userRepresentation.User.Id!;

    public void GetLeaderboardAroundPlayer(
        LeaderboardRequest request, Action<IReadOnlyList<LeaderboardEntry>> onSuccess, Action<BackendError> onError) =>
        Answer(onError, () =>
    {
        List<LeaderboardEntry> board = [.. _statistics.Keys.OrderByDescending(Value).Select(Entry)];
        var own = board.FindIndex(entry => entry.PlayFabId == request.PlayFabId);
        // Puts the player in the middle where it can: at position 5 with three results it skips 4
        // and returns 4, 5 and 6. At position 0 the negative skip counts as none, giving 0, 1 and
        // 2.
        onSuccess(own < 0 ? [] : [.. board.Skip(own - request.MaxResultsCount / 2).Take(request.MaxResultsCount)]);

        // A player without this statistic counts as 0, since the default Statistic has that value.
        int Value(string id) => _statistics[id].FirstOrDefault(statistic => statistic.Name == request.StatisticName).Value;

        LeaderboardEntry Entry(string id, int position) =>
            new(id, request.ShowDisplayName ? _names.GetValueOrDefault(id) : null, position, Value(id), _statistics[id]);
    });

    public void GetPlayerStatistics(
        IReadOnlyList<string> names, Action<IReadOnlyList<Statistic>> onSuccess, Action<BackendError> onError) =>
        Answer(onError, () =>
            onSuccess([.. _statistics.GetValueOrDefault(PlayerId, []).Where(statistic => names.Contains(statistic.Name))]));

    public void UpdateDisplayName(string displayName, Action<string> onSuccess, Action<BackendError> onError) =>
        Answer(onError, () => onSuccess(_names[PlayerId] = displayName));

    public void UpdatePlayerStatistics(
        string playerId, IReadOnlyList<Statistic> statistics, Action onSuccess, Action<BackendError> onError) =>
        Answer(onError, () =>
        {
            // Replaces the player's whole list, so a statistic left out of the update is gone.
            _statistics[playerId] = statistics;
            onSuccess();
        });

    /// <summary>
    /// Failing is read when the request is made, not when it is answered.
    /// </summary>
    void Answer(Action<BackendError> onError, Action succeed) =>
        App.Current.RunOnMainThread(Failing ? () => onError(new BackendError("The backend refused the request.")) : succeed);
}
