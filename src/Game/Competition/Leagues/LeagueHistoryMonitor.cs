/*
 * Listens to LeagueManager and, at each notice, compares the player's table with the one
 * remembered from the notice before. A move closes the old table's entry with his last known place
 * and opens one for the new table. Entries are saved through LeagueHistoryDataService, and the
 * latest ones also stay in two properties until Consume is called.
 */
namespace Zarvel.Game.Competition;

/// <summary>Writes down each table that the player enters, and the place with which he leaves it.</summary>
public sealed class LeagueHistoryMonitor(LeagueManager leagueManager, LeagueHistoryDataService leagueHistoryDataService)
    : IInitialize, IDisposable
{
    /// <summary>
    /// Lies below 1, which lets IsHistoryAvailableToChange replace it with a real place later.
    /// </summary>
    const int OpenPlace = -1;

    UserLeague? _lastUserLeague;
    int _currentPlace;

    public event Action? OnChanged;

    public LeagueHistory? LastAddedHistoryData { get; private set; }
    public LeagueHistory? LastChangedHistoryData { get; private set; }

    List<LeagueHistory> History => leagueHistoryDataService.LeaguesHistoryData.LeagueHistory;

    public void Initialize()
    {
        leagueManager.OnChanged += UpdateHistory;
        UpdateHistory();
    }

    public void Dispose() => leagueManager.OnChanged -= UpdateHistory;

    /// <summary>Forgets the last two entries, once the menu has shown the move.</summary>
    public void Consume() => LastAddedHistoryData = LastChangedHistoryData = null;

    void UpdateHistory()
    {
        if (leagueManager.UserLeagueData is not { } current)
            return;

        // Must come before the assignments below, because _currentPlace still holds the place in
        // the table that was left.
        if (_lastUserLeague is not null)
            RecordMove(_lastUserLeague, current);
        _lastUserLeague = current;
        // A missing row gives 0, which like an open place can still be replaced.
        _currentPlace = leagueManager.UserRow?.Ranking.Rank ?? 0;
        InitFirstHistory(current);
        OnChanged?.Invoke();
    }

    void RecordMove(UserLeague last, UserLeague current)
    {
        var changedLeague = current.CurrentLeague.LeagueType != last.CurrentLeague.LeagueType;
        // Within a league only a step up counts: table 0 to 1 is a move, 1 to 0 is not. A change
        // of league counts in either direction.
        var moved = changedLeague || current.UserSubLeagueIndex > last.UserSubLeagueIndex;
        // With no league above, there may be no move to close the entry, so staying put also
        // writes the place.
        var staysInLastLeague = current.UserSubLeagueIndex == last.UserSubLeagueIndex && current.NextLeague is null;

        var left = Entry(last, _currentPlace);
        if ((moved || staysInLastLeague) && IsHistoryAvailableToChange(left))
            CreateHistory(LastChangedHistoryData = left);

        var entered = Entry(current, OpenPlace);
        if (moved && IsHistoryAvailableToChange(entered))
            CreateHistory(LastAddedHistoryData = entered);
    }

    void InitFirstHistory(UserLeague current)
    {
        if (History.Count == 0)
            CreateHistory(LastChangedHistoryData = Entry(current, OpenPlace));
    }

    /// <summary>A recorded place is never overwritten, and an open entry is not opened again.</summary>
    bool IsHistoryAvailableToChange(LeagueHistory entry) =>
        History.Find(entry.IsSameTable) is not { } stored || (stored.Place < 1 && stored.Place != entry.Place);

    void CreateHistory(LeagueHistory entry) => leagueHistoryDataService.Modify(data =>
    {
        // Removing first keeps one entry for each table and puts the newest at the end.
        data.LeagueHistory.RemoveAll(entry.IsSameTable);
        data.LeagueHistory.Add(entry);
    });

    static LeagueHistory Entry(UserLeague position, int place) =>
        new() { League = position.CurrentLeague.LeagueType, SubLeagueIndex = position.UserSubLeagueIndex, Place = place };
}
