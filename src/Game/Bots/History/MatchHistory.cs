/*
 * Reads the stored state on first use, then changes that cached copy and writes the whole of it
 * back after each addition. Both Add methods work on the same State, so a later change to the
 * stored text by other code goes unseen and is overwritten by the next Save.
 */
namespace Zarvel.Game.Bots;

/// <summary>The match history of a player's device, kept in the preferences.</summary>
public sealed class MatchHistory : IMatchHistory
{
    public const string MatchHistoryStateKey = "MatchHistoryStateKey";
    public const int MathHistorySize = 4;

    public MatchHistoryState State => field ??= Load();

    public void AddAttempt(int attempt)
    {
        State.TotalAttempts += attempt;
        Save();
    }

    public void AddMatchResults(int points, int opponentPoints)
    {
        var entry = new HistoryEntry { UtcDateTime = App.Current.UtcNow, Points = points, OpponentPoints = opponentPoints };
        // The new entry goes in front and the list is cut to four, so a fifth result drops the
        // oldest.
        State.Entries = [.. State.Entries.Prepend(entry).Take(MathHistorySize)];
        if (entry.Won)
            State.TotalWon++;
        else
            State.TotalLost++;
        Save();
    }

    static MatchHistoryState Load() => Preferences.GetJson<MatchHistoryState>(MatchHistoryStateKey) ?? new MatchHistoryState();

    void Save()
    {
        Preferences.Set(MatchHistoryStateKey, Json.WriteWithDerived(State));
        Preferences.Flush();
    }
}
