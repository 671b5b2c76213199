namespace Zarvel.Game.Bots;

/// <summary>The totals of all matches, and the last few results.</summary>
public sealed class MatchHistoryState
{
    public int TotalAttempts { get; set; }
    public int TotalWon { get; set; }

    /// <summary>Draws included.</summary>
    public int TotalLost { get; set; }

    /// <summary>The newest first. A stored text may lack the list, or hold gaps.</summary>
    public List<HistoryEntry> Entries { get; set => field = [.. value?.OfType<HistoryEntry>() ?? []]; } = [];

    public int TotalMatches => TotalWon + TotalLost;
}
